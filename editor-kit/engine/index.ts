/** The rendering engine as an object: loaded, driven, drawn on a canvas, and spoken to through the typed API. */
export { assertWebCodecs, supportsBrowser, supportsVideoDecode, supportsWebAssembly } from './browserSupport'
export type { CameraSettings, EngineCamera } from './canvas/EngineCamera'
export type { TrelvoCanvas } from './canvas/TrelvoCanvas'
export { normalizeBaseURL } from './configuration/addresses'
export {
  applyMigrationFallbacks,
  type ConfigMigration,
  collectMigrationWarnings,
  migrateConfiguration,
} from './configuration/ConfigMigration'
export { defaultLogger } from './configuration/defaultLogger'
export type { EngineConfig, EngineFeatureFlags, EngineOptions } from './configuration/EngineConfig'
export { engineRevision, makerAddresses } from './configuration/makerAddresses'
export type { ExportJob, FromWorker, ToWorker } from './export/messages'
export { draggedAssetType, readDraggedAsset } from './input/assetDragData'
export { holdCursor } from './input/holdCursor'
export type { EngineNotification, InternalAPI } from './internal/InternalAPI'
export type { LoadedElement } from './internal/InternalCommands'
export { prepareEngine } from './loading/loadEngine'
export {
  createDerivedObservable,
  createEmitter,
  createObservable,
  type EventSource,
  type Observable,
  type ReadableValue,
} from './observables'
export { drawPicture } from './pictures/drawPicture'
export type { Reaction } from './reactor/Reaction'
export { Reactor } from './reactor/Reactor'
export { sceneOf } from './sceneOf'
export { type AssetSourceOptions, type EnginePlugin, TrelvoEngine } from './TrelvoEngine'
