/** The typed API over a rendering engine: it checks what callers give, asks the engine once and frees what it gets. */

// Values that cross as they are. Where the API has a form of its own, the export below wins.
export type * from 'editor-kit/module'

export { ActionsAPI } from './actions/ActionsAPI'
export { AssetAPI } from './asset/AssetAPI'
export type * from './asset/AssetSource'
export { emptyAssetResult } from './asset/assetRecords'
export { CaptionPresetsAssetSource } from './asset/caption-presets/CaptionPresetsAssetSource'
export { joinUrlPath } from './asset/contentFile'
export { type Fetch, fetchFile } from './asset/fetchFile'
export {
  applyTemplateAsset,
  loadDefaultAssetSources,
  loadDemoAssetSources,
  loadLocalAssetSources,
} from './asset/localSources'
export type { BlockState } from './block/annotations'
export { BlockAPI } from './block/BlockAPI'
export type { AnimationOptions } from './block/compose/animation'
export type { DropShadowOptions } from './block/compose/dropShadow'
export type { FontSizeOptions } from './block/compose/fontSize'
export type { AddImageOptions, AddVideoOptions } from './block/compose/placeMedia'
export type { DominantColorOptions } from './block/export/exportBlock'
export {
  type ColorMask,
  type ColorMaskArguments,
  type ExportArguments,
  type ImageExportOptions,
  readColorMaskArguments,
  readExportArguments,
  toNativeExportOptions,
} from './block/export/imageOptions'
export {
  AudioCodec,
  type AudioExportOptions,
  audioExportOptions,
  readVideoExportArguments,
  toNativeAudioOptions,
  VideoBitratePreset,
  type VideoExportArguments,
  type VideoExportOptions,
  videoExportOptions,
} from './block/export/mediaOptions'
export type { GradientColorStop } from './block/properties'
export type { TextDecoration, TextRun } from './block/text'
export type { AudioFromVideoOptions, ImportedImageDefinition, SplitOptions } from './block/time'
export type { EngineFaces } from './EngineFaces'
export {
  EditorAPI,
  type EditorAPIOptions,
  type HistoryUpdate,
  type SafeAreaInsets,
} from './editor/EditorAPI'
export type { Logger, LogLevel } from './editor/Logger'
export type { ConstraintScope, MovementConstraint } from './editor/movementConstraints'
export type { SettingValue } from './editor/settings'
export type { AsyncURIResolver, URIResolver } from './editor/uriResolvers'
export { EventAPI } from './event/EventAPI'
export * from './frame/answers'
export * from './frame/callbacks'
export { checkArgument, type Schema } from './frame/checkArgument'
export * from './frame/EngineError'
export { contentHost, documentationHost, makerHost } from './frame/makerHosts'
export { checkEitherForm } from './frame/methods/legacyForms'
export * from './frame/methods/marks'
export * from './frame/operations'
export { tryOrUndefined } from './frame/tryOrUndefined'
export { type LateChanges, lateChangesOf } from './late-changes/LateChanges'
export { cropOf } from './late-changes/looks'
export { type DressedRun, dressedRuns, writeDressed } from './late-changes/textLooks'
export type { CreateSceneOptions } from './scene/createScene'
export type { LoadOptions } from './scene/loadOptions'
export { ColorRenderingIntent, CompressionFormat, CompressionLevel } from './scene/numbers'
export { SceneAPI } from './scene/SceneAPI'
export type { SaveSceneOptions } from './scene/saveOptions'
export { isSceneString } from './scene/sceneString'
export { resolvePadding, type ZoomOptions } from './scene/zoomOptions'
export { defaultShortcuts } from './shortcuts/defaultShortcuts'
export { focusedElement, isTextField, shortcutScopeAttribute } from './shortcuts/focus'
export { eventShortcutCombos, isSelectAll } from './shortcuts/keyCombo'
export { isMacPlatform } from './shortcuts/platform'
export { matchesPattern, type ShortcutContext, type ShortcutDefinition } from './shortcuts/ShortcutRule'
export { ShortcutsAPI } from './shortcuts/ShortcutsAPI'
export { builtinTypefaceSource } from './values/builtinTypefaceSource'
export * from './values/color'
export type { AnimationType } from './values/enumerations'
export type { Keyframe, KeyframeValue } from './values/keyframes'
export { type Animation, maxBlockId } from './values/schemas'
export * from './values/stagedResults'
export * from './values/units'
export { VariableAPI } from './variable/VariableAPI'
