/** The rendering engine as an object: loaded, driven, drawn on a canvas, and spoken to through the typed API. */
export type { EngineConfig, EngineFeatureFlags, EngineOptions } from './configuration/EngineConfig'
export { type EnginePlugin, TrelvoEngine } from './TrelvoEngine'
