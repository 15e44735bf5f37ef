import { engineVersion, type TrelvoEngine } from 'editor-kit/engine'
import { ExperimentalUserInterfaceAPI, FeatureAPI, UserInterfaceAPI, UtilsAPI } from 'editor-kit/ui/api'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { EditorConfiguration } from 'editor-kit/ui/stores'
import { I18nAPI, type TranslationTable } from 'editor-kit/ui/translations'
import type { EditorOptions } from './configuration/normalizeEditorConfig'
import { createEditor, type EditorInternals } from './creation/createEditor'
import { pendingStaticCalls, staticI18n, staticUI } from './creation/staticCalls'
import { EditorActionsAPI } from './EditorActionsAPI'
import { EditorShortcutsAPI } from './EditorShortcutsAPI'
import { routeInterfaceSettings } from './routeInterfaceSettings'

declare module 'editor-kit/ui/editor-context' {
  interface EditorObject {
    readonly shortcuts: EditorShortcutsAPI
  }
}

/** A whole design editor on an element of the page. */
export class TrelvoEditorSDK implements EditorObject {
  static readonly version = engineVersion
  static readonly pendingStaticCalls = pendingStaticCalls
  static readonly ui = staticUI
  static readonly i18n = staticI18n

  declare readonly version: string
  readonly engine: TrelvoEngine
  readonly ui: UserInterfaceAPI
  readonly feature: FeatureAPI
  readonly actions: EditorActionsAPI
  readonly shortcuts: EditorShortcutsAPI
  readonly i18n: I18nAPI
  readonly utils: UtilsAPI
  readonly config: EditorConfiguration
  readonly #internals: EditorInternals

  static create(container: string | Element, configuration: EditorOptions = {}): Promise<TrelvoEditorSDK> {
    return createEditor(container, configuration, (internals) => new TrelvoEditorSDK(internals))
  }

  private constructor(internals: EditorInternals) {
    const { facade, stores, config } = internals
    const { configurationStore, userInterfaceStore, featureStore, experimentalUserInterfaceStore } = stores
    this.#internals = internals
    this.engine = facade.engine
    routeInterfaceSettings(this.engine, configurationStore)
    this.config = config
    this.feature = new FeatureAPI(featureStore, this, config.logger)
    this.actions = new EditorActionsAPI(this.engine)
    this.shortcuts = new EditorShortcutsAPI(this)
    const experimental = new ExperimentalUserInterfaceAPI(experimentalUserInterfaceStore)
    this.ui = new UserInterfaceAPI(userInterfaceStore, configurationStore, experimental, this, config.logger)
    this.i18n = new I18nAPI(configurationStore, facade.i18n)
    this.utils = new UtilsAPI(this, facade, userInterfaceStore)
    Object.defineProperty(this, 'version', { value: engineVersion, enumerable: true })
  }

  get configuration(): EditorConfiguration {
    return this.#internals.facade.configuration
  }

  getBaseURL(): string {
    return this.#internals.baseURL
  }

  onReset(callback: (editor: EditorObject) => void): () => void {
    const { resetCallbacks } = this.#internals.stores.configurationStore
    resetCallbacks.add(callback)
    return () => resetCallbacks.delete(callback)
  }

  setTranslations(translations: Readonly<Record<string, TranslationTable>>): void {
    this.i18n.setTranslations(translations)
  }

  dispose(): void {
    this.#internals.dispose()
  }
}
