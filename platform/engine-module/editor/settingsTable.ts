/*
 * Holds the engine's settings by key, each with its type, its initial value and, for enums, its
 * options. Small makers build the entries, so that the type's name and the value's TypeScript type
 * agree. `Settings` falls back to `initial` for a key that was never set, and compares `type` when
 * callers name one. The types at the end are derived from the table, so a new entry is known to
 * the typed accessors, to the checks by name and to `findAllSettings` without further steps.
 */
import type { NativeColor, SettingType } from 'editor-kit/module'
import { rgba } from '../schema'

/**
 * `Value` stays unknown for those who have only a string as key, such as `Settings.describe`.
 */
export interface Setting<Value = unknown> {
  /**
   * Compared by name: asking for an 'Int' setting as 'Float' fails, although both are numbers.
   */
  readonly type: SettingType
  /**
   * `Settings.get` returns this very value as long as nothing else was set. A colour in it must
   * therefore not be changed in place, or the default changes with it.
   */
  readonly initial: Value
  /**
   * Only `choice` fills this in. For the other types `getSettingEnumOptions` answers with an empty
   * list.
   */
  readonly options?: readonly string[]
}

/**
 * The declared return type widens the value: without it the type of a setting could narrow to its
 * default, and `set` would refuse the opposite.
 */
const bool = (initial: boolean): Setting<boolean> => ({ type: 'Bool', initial })
/**
 * The number is taken as it is, without rounding, so a whole one has to be given.
 */
const int = (initial: number): Setting<number> => ({ type: 'Int', initial })
/**
 * Rounded to single precision: 0.15 becomes about 0.150000006, while 8 or 0.5 stay exact. Whoever
 * compares a default with a literal has to round the literal, too.
 */
const float = (initial: number): Setting<number> => ({ type: 'Float', initial: Math.fround(initial) })
/**
 * Free text without options, even where the default looks like one name out of several, as 'hover'
 * does.
 */
const text = (initial: string): Setting<string> => ({ type: 'String', initial })
const color = (initial: NativeColor): Setting<NativeColor> => ({ type: 'Color', initial })
/**
 * The `const` parameter keeps the names as literals, so the value's type is their union. `NoInfer`
 * makes the default follow the options instead of adding to them: `choice(['None', 'Rotate'],
 * 'Zoom')` doesn't compile.
 */
const choice = <const Name extends string>(options: readonly Name[], initial: NoInfer<Name>): Setting<Name> => ({
  type: 'Enum',
  options,
  initial,
})
/**
 * A function, so that each of its settings gets an entry and a list of its own.
 */
const visibility = () => choice(['auto', 'always', 'never'], 'auto')

/** Every setting that callers know. Some are only kept here: the interface reads them, or nothing does. */
export const settings = {
  basePath: text(''),
  showBuildVersion: bool(false),
  // Other servers mostly answer everybody, which browsers don't accept for requests with credentials.
  'web/fetchCredentials': text('same-origin'),
  maxConcurrentRequestsPerHost: int(6),
  /** How long an export waits for resources before it goes on without them. */
  exportPendingTimeoutSeconds: float(30),
  /** Of all pictures together. When more are in sight, they are shown a little less sharp. */
  maxDecodedPixels: int(128 * 1_048_576),
  defaultEmojiFontFileUri: text(''),
  forceSystemEmojis: bool(true),
  useSystemFontFallback: bool(false),
  'upload/supportedMimeTypes': text(''),

  'features/implicitUpdatesEnabled': bool(true),
  'features/singlePageModeEnabled': bool(false),
  'features/pageCarouselEnabled': bool(false),
  'features/fileSystemUsageEnabled': bool(false),
  'features/effectsEnabled': bool(true),
  'features/transformEditsRetainCoverMode': bool(false),
  'features/enforceAudioBeforeVideoBlocks': bool(false),

  'mouse/enableScroll': bool(true),
  'mouse/enableZoom': bool(true),
  'touch/singlePointPanning': bool(true),
  'touch/dragStartCanSelect': bool(true),
  'touch/pinchAction': choice(['None', 'Zoom', 'Scale', 'Auto'], 'Scale'),
  'touch/rotateAction': choice(['None', 'Rotate'], 'Rotate'),

  'controlGizmo/moveHandleVisibility': visibility(),
  'controlGizmo/resizeHandlesVisibility': visibility(),
  'controlGizmo/scaleHandlesVisibility': visibility(),
  'controlGizmo/rotateHandlesVisibility': visibility(),
  'controlGizmo/showCropHandles': bool(true),
  'controlGizmo/showCropScaleHandles': bool(true),
  /** Screen pixels. */
  'controlGizmo/blockScaleDownLimit': float(8),
  /** Screen pixels. */
  positionSnappingThreshold: float(4),
  /** Radians. */
  rotationSnappingThreshold: float(0.15),
  doubleClickSelectionMode: choice(['Direct', 'Hierarchical'], 'Direct'),
  doubleClickToCropEnabled: bool(true),

  'blockAnimations/enabled': bool(true),
  'playback/showAllBlocks': bool(false),
  'placeholderControls/showOverlay': bool(false),
  'placeholderControls/showButton': bool(false),
  alwaysHighlightPlaceholders: bool(false),
  renderTextCursorAndSelectionInEngine: bool(true),
  'colorMaskingSettings/secondPass': bool(false),
  'camera/clamping/overshootMode': choice(['Reverse', 'Center'], 'Reverse'),

  'page/allowMoveInteraction': bool(false),
  'page/allowResizeInteraction': bool(false),
  'page/allowRotateInteraction': bool(false),
  'page/allowCropInteraction': bool(false),
  'page/allowShapeChange': bool(false),
  'page/marqueeSelectOnBodyDrag': bool(true),
  'page/restrictPageSelectionToBorderAndTitle': bool(false),
  'page/selectWhenNoBlocksSelected': bool(false),
  'page/moveChildrenWhenCroppingFill': bool(false),
  'page/highlightWhenCropping': bool(false),
  'page/dimOutOfPageAreas': bool(false),
  'page/title/show': bool(false),
  'page/title/showOnSinglePage': bool(false),
  'page/title/showPageTitleTemplate': bool(false),
  'page/title/appendPageName': bool(false),
  'page/title/canEdit': bool(true),
  'page/title/separator': text('-'),
  'page/safetyRevealDuringTransform': bool(false),

  'grid/enabled': bool(false),
  'grid/snapEnabled': bool(false),
  'grid/spacingX': float(32),
  'grid/spacingY': float(32),

  'grid/color': color(rgba(0, 0, 0, 0.12)),
  clearColor: color(rgba(0, 0, 0, 0)),
  'page/title/color': color(rgba(0.4, 0.4, 0.4)),
  'page/marginFillColor': color(rgba(0.79, 0.12, 0.36, 0.1)),
  'page/safetyFillColor': color(rgba(0.13, 0.55, 0.82, 0.08)),
  'page/safetyFrameColor': color(rgba(0.13, 0.55, 0.82, 0.6)),
  highlightColor: color(rgba(0.2, 0.33, 1)),
  placeholderHighlightColor: color(rgba(0.77, 0.06, 1)),
  progressColor: color(rgba(1, 1, 1, 0.7)),
  errorStateColor: color(rgba(1, 1, 1, 0.7)),

  'dock/hideLabels': bool(false),
  'dock/iconSize': text(''),
  'colorPicker/colorMode': text('Any'),
  'timeline/trackVisibility': text('all'),
  'timeline/transitionControlVisibility': text('hover'),
}

export type SettingKey = keyof typeof settings
/**
 * Taken from the default's declared type: 'touch/rotateAction' gives 'None' | 'Rotate', and
 * 'grid/spacingX' gives number.
 */
export type SettingValue<Key extends SettingKey> = (typeof settings)[Key]['initial']
