import type { Logger } from 'editor-kit/api'
import type { TranslationTable } from 'editor-kit/ui/translations'
import type { EngineStore } from '../EngineStore'
import type { ConfigurationStore, ConfiguredSettings } from './ConfigurationStore'
import type { FormerElementOptions, FormerInterfaceOptions, HostCallbacks } from './formerOptions'

declare module 'editor-kit/ui/editor-context' {
  interface EditorObject {
    readonly config: EditorConfiguration
    readonly configuration: EditorConfiguration
  }
  interface EngineFacade {
    readonly configuration: EditorConfiguration
    readonly configurationStore: ConfigurationStore
    readonly engineStore: EngineStore
  }
}

type Settings = NonNullable<ConfiguredSettings['ui']>

export interface InterfaceOptions extends Omit<Settings, 'elements'>, FormerInterfaceOptions {
  /** Of the interface's own files; absolute, with a slash at the end. */
  readonly baseURL: string
  readonly stylesheets: { readonly disableShadowDOM?: boolean }
  readonly elements?: Settings['elements'] & FormerElementOptions
}

interface EditorFeatureFlags {
  /** Keeps the difference between scenes for print and for video that designs once had. */
  readonly useLegacySceneModeChecks?: boolean
  readonly usePageAsClip?: boolean
  /** New pages take the size of the last one. */
  readonly differentPageFormats?: boolean
  readonly archiveSceneEnabled?: boolean
  /** Offers exports of videos without asking whether the browser can write them. */
  readonly dangerouslyDisableVideoSupportCheck?: boolean
  /** Large uploads go to the web view's own file system, unless this is false. */
  readonly fileSystemUsageEnabled?: boolean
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
