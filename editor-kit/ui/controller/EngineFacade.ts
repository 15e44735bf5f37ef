import type { TrelvoCanvas, TrelvoEngine } from 'editor-kit/engine'
import type { EditorController, EditorObject } from 'editor-kit/ui/editor-context'
import type { ConfigurationStore, EditorConfiguration, EngineStore } from 'editor-kit/ui/stores'
import type { Translator } from 'editor-kit/ui/translations'
import { autorun } from 'mobx'

export interface ControllerParts {
  readonly configuration: EditorConfiguration
  readonly i18n: Translator
  readonly configurationStore: ConfigurationStore
  readonly engineStore: EngineStore
}

/** The editor's controller over its engine; see `EditorController`. */
export class EngineFacade implements Partial<EditorController> {
  trelvo?: EditorObject
  canvas: TrelvoCanvas | null = null
  readonly configuration: EditorConfiguration
  readonly configurationStore: ConfigurationStore
  readonly engineStore: EngineStore
  readonly i18n: Translator
  readonly log: EditorController['log']
  private readonly disposers: (() => void)[] = []

  constructor(
    readonly engine: TrelvoEngine,
    { configuration, i18n, configurationStore, engineStore }: ControllerParts,
  ) {
    this.configuration = configuration
    this.i18n = i18n
    this.configurationStore = configurationStore
    this.engineStore = engineStore
    this.log = configuration.logger
    this.disposers.push(autorun(() => void i18n.changeLanguage(configurationStore.locale)))
  }

  dispose(): void {
    for (const dispose of this.disposers.reverse()) dispose()
  }
}
