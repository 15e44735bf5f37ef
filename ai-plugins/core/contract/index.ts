/** What providers, plugins and the core tell each other. */
export type * from './AIAction'
export type * from './GenerationOutput'
export type * from './GenerationProvider'
export type * from './GenerationRun'
export type * from './InputPanel'
export * from './ids'
export type * from './PluginConfiguration'
export type * from './ProviderInitializationResult'
