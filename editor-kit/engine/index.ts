/** The rendering engine as an object: loaded, driven, drawn on a canvas, and spoken to through the typed API. */
export type { EngineConfig, EngineFeatureFlags, EngineOptions } from './configuration/EngineConfig'
export type { Reaction } from './reactor/Reaction'
export { Reactor } from './reactor/Reactor'
export { type EnginePlugin, TrelvoEngine } from './TrelvoEngine'
