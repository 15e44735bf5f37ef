import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'

export interface PropertyDefaultContext {
  readonly engine: TrelvoEngine
  readonly trelvo: EditorObject
  readonly locale: string
}

export interface PropertyConfiguration {
  /** What the control begins with: a value, or a function of a `PropertyDefaultContext` that gives it. */
  readonly default?: unknown
}

export interface ProviderConfiguration {
  /** By the ids of the properties. */
  readonly properties?: Readonly<Record<string, PropertyConfiguration>>
}

/** What the core reads of a plugin's configuration. A provider's own properties come before the plugin's. */
export interface PluginConfiguration extends ProviderConfiguration {
  readonly debug?: boolean
  readonly dryRun?: boolean
}
