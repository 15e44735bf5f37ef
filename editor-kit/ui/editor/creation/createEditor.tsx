import { engineVersion, makerAddresses, normalizeBaseURL, TrelvoEngine } from 'editor-kit/engine'
import { attachKeyboard } from 'editor-kit/ui/bare-canvas'
import { EngineFacade } from 'editor-kit/ui/controller'
import type { EditorController, EditorObject } from 'editor-kit/ui/editor-context'
import { EditorRoot, type EditorRootProps } from 'editor-kit/ui/root'
import {
  ConfigurationStore,
  type EditorConfiguration,
  type EditorStores,
  EngineStore,
  ExperimentalUserInterfaceStore,
  FeatureStore,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { createTranslator } from 'editor-kit/ui/translations'
import { createRoot } from 'react-dom/client'
import { type EditorOptions, normalizeEditorConfig } from '../configuration/normalizeEditorConfig'
import { applyThemeOnceReadable } from './applyThemeOnceReadable'
import { assertBrowser } from './assertBrowser'
import { mountEditorContainer } from './mountEditorContainer'
import { runStaticCalls } from './staticCalls'
import { Undoing } from './Undoing'
import { warnWithoutScene } from './warnWithoutScene'
import { watchContainerRemoval } from './watchContainerRemoval'

/** What the editor object is made of. */
export interface EditorInternals {
  readonly facade: EditorController
  readonly stores: EditorStores & { readonly featureStore: FeatureStore }
  readonly config: EditorConfiguration
  readonly baseURL: string
  /** The element around the whole interface. */
  readonly interfaceElement: HTMLElement
  disableNoSceneWarning(): void
  /** Takes the whole editor down. */
  dispose(): void
}

/** Builds an editor step by step. What fails shows its reason in the editor's place, until the host takes that away. */
export async function createEditor<Editor extends EditorObject>(
  container: string | Element,
  options: EditorOptions,
  construct: (internals: EditorInternals) => Editor,
): Promise<Editor> {
  assertBrowser(options)
  console.log(`[Trelvo] v${engineVersion}`)
  const baseURL = normalizeBaseURL(options.baseURL ?? makerAddresses.assets)
  const config = normalizeEditorConfig(options, baseURL)
  const place = mountEditorContainer(container, config)

  const stores = {
    engineStore: new EngineStore(),
    configurationStore: new ConfigurationStore(config),
    userInterfaceStore: new UserInterfaceStore(),
    experimentalUserInterfaceStore: new ExperimentalUserInterfaceStore(),
    featureStore: new FeatureStore(),
  }
  const i18n = await createTranslator()
  const root = createRoot(place.internalRenderTarget)
  const render = (state: Pick<EditorRootProps, 'trelvo' | 'facade' | 'initError'>) =>
    root.render(<EditorRoot {...stores} {...place} config={config} i18n={i18n} {...state} />)

  const undoing = new Undoing()
  try {
    runStaticCalls({ ...stores, i18n })
    render({})
    const engine = await TrelvoEngine.init({ ...options })
    undoing.add(() => engine.dispose())
    const facade = new EngineFacade(engine, { ...stores, configuration: config, i18n })
    undoing.add(() => facade.dispose())
    await applyThemeOnceReadable(engine, place.internalRenderTarget)
    undoing.add(attachKeyboard(engine, place.internalRenderTarget))
    const disableNoSceneWarning = warnWithoutScene(engine, config.logger)
    undoing.add(disableNoSceneWarning)
    const editor = construct({
      interfaceElement: place.internalRenderTarget,
      disableNoSceneWarning,
      facade,
      stores,
      config,
      baseURL,
      dispose() {
        root.unmount()
        undoing.run()
        place.remove()
      },
    })
    facade.trelvo = editor
    render({ trelvo: editor, facade })
    editor.i18n.setTranslations(config.i18n)
    return editor
  } catch (error) {
    undoing.run()
    render({ initError: error })
    watchContainerRemoval(place.publicStylingContainer, () => {
      root.unmount()
      place.remove()
    })
    throw error
  }
}
