import type { Logger } from 'editor-kit/api'
import type { TranslationTable } from 'editor-kit/ui/translations'
import type { EngineStore } from '../EngineStore'
import type { ConfigurationStore, ConfiguredSettings } from './ConfigurationStore'

declare module 'editor-kit/ui/editor-context' {
  interface EditorObject {
    readonly config: EditorConfiguration
    readonly configuration: EditorConfiguration
  }
  interface EditorController {
    readonly configuration: EditorConfiguration
    readonly configurationStore: ConfigurationStore
    readonly engineStore: EngineStore
  }
}

/** The interface's options. Folders above declare here, by merging, the ones that only they read. */
export interface InterfaceOptions extends NonNullable<ConfiguredSettings['ui']> {
  /** Of the interface's own files; absolute, with a slash at the end. */
  readonly baseURL: string
  readonly stylesheets: { readonly disableShadowDOM?: boolean }
}

export interface EditorFeatureFlags {
  /** Keeps the difference between scenes for print and for video that designs once had. */
  readonly useLegacySceneModeChecks?: boolean
  readonly usePageAsClip?: boolean
  /** New pages take the size of the last one. */
  readonly differentPageFormats?: boolean
  readonly archiveSceneEnabled?: boolean
}

/** What the host of an editor is asked and told. */
export interface HostCallbacks {
  readonly onUnsupportedBrowser?: () => void
}

/** An editor's configuration with its defaults in place. */
export interface EditorConfiguration extends ConfiguredSettings {
  readonly logger: Logger
  readonly locale: string
  readonly devMode: boolean
  readonly ui: InterfaceOptions
  readonly i18n: Readonly<Record<string, TranslationTable>>
  readonly a11y: { readonly headingsHierarchyStart: number }
  readonly callbacks: HostCallbacks
  readonly featureFlags?: EditorFeatureFlags
}
