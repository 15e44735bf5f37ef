/*
 * Declares how a block's state is read and written through string paths, with separate getters and
 * setters for the kinds of value. Some questions about a path, such as `getPropertyType`, need no
 * block, whereas reading a value takes both block and path. A generic caller can therefore look up
 * the type first and then choose the accessor. Keyframes hang on the same pair of block and path
 * and carry tagged values, so numbers, vectors and colours fit one list type.
 */
import type { Completion, NativeResult, NativeVector, OperationHandle } from './answers'
import type { MatteMode } from './names'
import type { BlockId, NativeColor, NativeGradientColorStop, PropertyType, RGBA, SourceSetEntry, Vec2 } from './values'

/** Properties by path. They and the dedicated operations read and write the same state. */
export interface PropertyOperations {
  findAllProperties(id: BlockId): NativeResult<NativeVector<string>>
  /**
   * Answers a plain boolean, so there is no failure to tell apart, unlike with `getPropertyType`.
   */
  isPropertyReadable(property: string): boolean
  isPropertyWritable(property: string): boolean
  getPropertyType(property: string): NativeResult<PropertyType>
  /**
   * `setEnum` takes a plain string, which the compiler can't check against these names.
   */
  getEnumValues(enumProperty: string): NativeResult<NativeVector<string>>

  getBool(id: BlockId, property: string): NativeResult<boolean>
  setBool(id: BlockId, property: string, value: boolean): NativeResult
  getInt(id: BlockId, property: string): NativeResult<number>
  setInt(id: BlockId, property: string, value: number): NativeResult
  getFloat(id: BlockId, property: string): NativeResult<number>
  setFloat(id: BlockId, property: string, value: number): NativeResult
  /**
   * Floats and doubles are both `number` here, so mixing up the two pairs of accessors still
   * compiles.
   */
  getDouble(id: BlockId, property: string): NativeResult<number>
  setDouble(id: BlockId, property: string, value: number): NativeResult
  getVec2(id: BlockId, property: string): NativeResult<Vec2>
  setVec2(id: BlockId, property: string, value: Vec2): NativeResult
  getString(id: BlockId, property: string): NativeResult<string>
  setString(id: BlockId, property: string, value: string): NativeResult
  getEnum(id: BlockId, property: string): NativeResult<string>
  setEnum(id: BlockId, property: string, value: string): NativeResult

  getColor(id: BlockId, property: string): NativeResult<NativeColor>
  setColor(id: BlockId, property: string, value: NativeColor): NativeResult
  getColorRGBA(id: BlockId, property: string): NativeResult<RGBA>
  /**
   * Takes the four channels one by one, although `getColorRGBA` answers them as one value; it has
   * to be taken apart before it is written back.
   */
  setColorRGBA(id: BlockId, property: string, r: number, g: number, b: number, a: number): NativeResult
  setColorSpot(id: BlockId, property: string, name: string, tint: number): NativeResult
  getColorSpotName(id: BlockId, property: string): NativeResult<string>
  getColorSpotTint(id: BlockId, property: string): NativeResult<number>
  getGradientColorStops(id: BlockId, property: string): NativeResult<NativeVector<NativeGradientColorStop>>
  setGradientColorStops(id: BlockId, property: string, stops: readonly NativeGradientColorStop[]): NativeResult

  getSourceSet(id: BlockId, property: string): NativeResult<NativeVector<SourceSetEntry>>
  setSourceSet(id: BlockId, property: string, sourceSet: readonly SourceSetEntry[]): NativeResult
  /** Loads the picture, measures it and appends it. */
  addImageFileURIToSourceSet(id: BlockId, property: string, uri: string, done: Completion): OperationHandle
  addVideoFileURIToSourceSet(id: BlockId, property: string, uri: string, done: Completion): OperationHandle

  /** Beside paths, `position` (or `position/x` and `position/y`), `width`, `height` and `rotation` can move. */
  getKeyframes(id: BlockId, property: string): NativeResult<readonly Keyframe[]>
  /**
   * The mode goes in beside the list but doesn't come back from `getKeyframes`. To copy an
   * animation, read `getKeyframeMode` too.
   */
  setKeyframes(id: BlockId, property: string, keyframes: readonly Keyframe[], mode: string): NativeResult
  getKeyframeMode(id: BlockId, property: string): NativeResult<string>
  removeKeyframes(id: BlockId, property: string): NativeResult
  getAnimatedProperties(id: BlockId): NativeResult<NativeVector<string>>
  isPropertyAnimatable(id: BlockId, property: string): NativeResult<boolean>

  /** The block by which this one is cut out. It is seen nowhere else. */
  getMatte(id: BlockId): NativeResult<BlockId | null>
  /**
   * The mode is required even when `source` is null, and `getMatte` answers the block without it.
   */
  setMatte(id: BlockId, source: BlockId | null, mode: MatteMode): NativeResult
}

/**
 * `ColorForm` lets the same shape carry colours in another representation; `PropertyOperations`
 * uses the default.
 */
export interface Keyframe<ColorForm = NativeColor> {
  readonly time: number
  readonly value: KeyframeValue<ColorForm>
  /** How the value moves from this point to the next. */
  readonly easing?: KeyframeEasing | null
  readonly spatialIn?: Vec2 | null
  readonly spatialOut?: Vec2 | null
}

/**
 * Checking `type` narrows `value`. A path is wrapped in an object with `vertices`, while a list is
 * a bare array whose elements are unknown and must be checked before use. The type doesn't stop
 * one list of keyframes from mixing kinds, say a 'Float' followed by a 'Color'.
 */
export type KeyframeValue<ColorForm = NativeColor> =
  | { readonly type: 'Float'; readonly value: number }
  | { readonly type: 'Vec2'; readonly value: Vec2 }
  | { readonly type: 'Color'; readonly value: ColorForm }
  | { readonly type: 'Path'; readonly value: { readonly vertices: readonly PathVertex[] } }
  | { readonly type: 'List'; readonly value: readonly unknown[] }

interface PathVertex {
  readonly point: Vec2
  readonly inTangent: Vec2
  readonly outTangent: Vec2
}

/**
 * `preset` is any string and not an `AnimationEasing`, so a misspelt name compiles.
 */
type KeyframeEasing =
  | { readonly type: 'Preset'; readonly preset: string }
  | { readonly type: 'Bezier'; readonly out: Vec2; readonly in: Vec2 }
  | { readonly type: 'Linear' | 'Hold' }
