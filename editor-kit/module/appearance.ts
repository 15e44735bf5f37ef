/*
 * Declares the calls that read and change how a block looks, from opacity to cutouts. Every call
 * answers at once with a `NativeResult`, so failures arrive in the answer and there is no
 * operation handle to cancel. The caller checks `isValid()`, reads the value or the error, and
 * deletes the result, for writers as much as for readers. Fills, effects, blurs, animators,
 * modifiers and masks are blocks themselves, named by a `BlockId`: one call makes such a block or
 * finds its id, and another attaches it to the block that is to show it.
 */
import type { NativeResult, NativeVector } from './answers'
import type { BlendMode, BooleanOperation, StrokeCap, StrokeCornerGeometry, StrokePosition, StrokeStyle } from './names'
import type { BlockId, NativeColor, RGBA } from './values'

/**
 * Fill, stroke, shadow, effects and blur. A reader of an attached block answers an id that `isValid` denies when there is
 * none. Removing from a stack goes by position.
 */
export interface AppearanceOperations {
  hasOpacity(id: BlockId): NativeResult<boolean>
  supportsOpacity(id: BlockId): NativeResult<boolean>
  getOpacity(id: BlockId): NativeResult<number>
  /**
   * Carries no value, but the result still has to be checked and deleted: a refused write shows up
   * only there.
   */
  setOpacity(id: BlockId, opacity: number): NativeResult
  hasBlendMode(id: BlockId): NativeResult<boolean>
  supportsBlendMode(id: BlockId): NativeResult<boolean>
  getBlendMode(id: BlockId): NativeResult<BlendMode>
  setBlendMode(id: BlockId, blendMode: BlendMode): NativeResult
  isIncludedInExport(id: BlockId): NativeResult<boolean>
  setIncludedInExport(id: BlockId, enabled: boolean): NativeResult

  hasFill(id: BlockId): NativeResult<boolean>
  supportsFill(id: BlockId): NativeResult<boolean>
  getFill(id: BlockId): NativeResult<BlockId>
  /**
   * `fill` is a block that already exists, such as one from `createFill` in the block operations.
   * Null is not accepted here, unlike in `setStrokeFill`; `setFillEnabled` is the switch that
   * leaves the fill attached.
   */
  setFill(id: BlockId, fill: BlockId): NativeResult
  isFillEnabled(id: BlockId): NativeResult<boolean>
  setFillEnabled(id: BlockId, enabled: boolean): NativeResult
  getFillSolidColor(id: BlockId): NativeResult<RGBA>
  /**
   * Takes four separate numbers although the reader answers one `RGBA` value, so copying a colour
   * from one block to another means taking that value apart first.
   */
  setFillSolidColor(id: BlockId, r: number, g: number, b: number, a: number): NativeResult
  getFillOverprint(id: BlockId): NativeResult<boolean>
  setFillOverprint(id: BlockId, overprint: boolean): NativeResult
  /** The five `…FillColor…` operations are older names for the colour fill. */
  hasFillColor(id: BlockId): NativeResult<boolean>
  getFillColorRGBA(id: BlockId): NativeResult<RGBA>
  setFillColorRGBA(id: BlockId, r: number, g: number, b: number, a: number): NativeResult
  isFillColorEnabled(id: BlockId): NativeResult<boolean>
  setFillColorEnabled(id: BlockId, enabled: boolean): NativeResult

  hasStroke(id: BlockId): NativeResult<boolean>
  supportsStroke(id: BlockId): NativeResult<boolean>
  isStrokeEnabled(id: BlockId): NativeResult<boolean>
  setStrokeEnabled(id: BlockId, enabled: boolean): NativeResult
  /**
   * Answers a `NativeColor`, the type that `convertColorToColorSpace` of the editor operations
   * takes and gives. Code that can handle only RGBA uses the `RGBA` pair below.
   */
  getStrokeColor(id: BlockId): NativeResult<NativeColor>
  setStrokeColor(id: BlockId, color: NativeColor): NativeResult
  getStrokeColorRGBA(id: BlockId): NativeResult<RGBA>
  setStrokeColorRGBA(id: BlockId, r: number, g: number, b: number, a: number): NativeResult
  getStrokeWidth(id: BlockId): NativeResult<number>
  setStrokeWidth(id: BlockId, width: number): NativeResult
  getStrokeStyle(id: BlockId): NativeResult<StrokeStyle>
  setStrokeStyle(id: BlockId, style: StrokeStyle): NativeResult
  getStrokePosition(id: BlockId): NativeResult<StrokePosition>
  setStrokePosition(id: BlockId, position: StrokePosition): NativeResult
  getStrokeCornerGeometry(id: BlockId): NativeResult<StrokeCornerGeometry>
  setStrokeCornerGeometry(id: BlockId, cornerGeometry: StrokeCornerGeometry): NativeResult
  getStrokeCap(id: BlockId): NativeResult<StrokeCap>
  setStrokeCap(id: BlockId, cap: StrokeCap): NativeResult
  getStrokeStartCap(id: BlockId): NativeResult<StrokeCap>
  setStrokeStartCap(id: BlockId, cap: StrokeCap): NativeResult
  getStrokeEndCap(id: BlockId): NativeResult<StrokeCap>
  setStrokeEndCap(id: BlockId, cap: StrokeCap): NativeResult
  getStrokeDashStartCap(id: BlockId): NativeResult<StrokeCap>
  setStrokeDashStartCap(id: BlockId, cap: StrokeCap): NativeResult
  getStrokeDashEndCap(id: BlockId): NativeResult<StrokeCap>
  setStrokeDashEndCap(id: BlockId, cap: StrokeCap): NativeResult
  /**
   * Two things need deleting here: the result and the vector inside it. The numbers are plain
   * data, so once copied out they outlive both.
   */
  getStrokeDashArray(id: BlockId): NativeResult<NativeVector<number>>
  /**
   * Wants a plain array, not the vector that the reader gives. A vector holding 4 and 2 is first
   * copied into `[4, 2]`, then deleted, and the array is passed on.
   */
  setStrokeDashArray(id: BlockId, dashArray: readonly number[]): NativeResult
  getStrokeDashOffset(id: BlockId): NativeResult<number>
  setStrokeDashOffset(id: BlockId, dashOffset: number): NativeResult
  getStrokeOverprint(id: BlockId): NativeResult<boolean>
  setStrokeOverprint(id: BlockId, overprint: boolean): NativeResult
  getStrokeFill(id: BlockId): NativeResult<BlockId>
  /**
   * Null is allowed here, while `getStrokeFill` never answers null by its type: absence is seen
   * there by asking `isValid` about the id.
   */
  setStrokeFill(id: BlockId, fill: BlockId | null): NativeResult

  hasDropShadow(id: BlockId): NativeResult<boolean>
  supportsDropShadow(id: BlockId): NativeResult<boolean>
  isDropShadowEnabled(id: BlockId): NativeResult<boolean>
  setDropShadowEnabled(id: BlockId, enabled: boolean): NativeResult
  getDropShadowColor(id: BlockId): NativeResult<NativeColor>
  setDropShadowColor(id: BlockId, color: NativeColor): NativeResult
  getDropShadowColorRGBA(id: BlockId): NativeResult<RGBA>
  setDropShadowColorRGBA(id: BlockId, r: number, g: number, b: number, a: number): NativeResult
  getDropShadowOffsetX(id: BlockId): NativeResult<number>
  /**
   * The axes are written separately. Moving a shadow to 4 across and 6 down takes this call with 4
   * and `setDropShadowOffsetY` with 6, each with its own result to check and delete.
   */
  setDropShadowOffsetX(id: BlockId, offsetX: number): NativeResult
  getDropShadowOffsetY(id: BlockId): NativeResult<number>
  setDropShadowOffsetY(id: BlockId, offsetY: number): NativeResult
  getDropShadowBlurRadiusX(id: BlockId): NativeResult<number>
  setDropShadowBlurRadiusX(id: BlockId, blurRadiusX: number): NativeResult
  getDropShadowBlurRadiusY(id: BlockId): NativeResult<number>
  setDropShadowBlurRadiusY(id: BlockId, blurRadiusY: number): NativeResult
  getDropShadowClip(id: BlockId): NativeResult<boolean>
  setDropShadowClip(id: BlockId, clip: boolean): NativeResult

  hasBackgroundColor(id: BlockId): NativeResult<boolean>
  supportsBackgroundColor(id: BlockId): NativeResult<boolean>
  isBackgroundColorEnabled(id: BlockId): NativeResult<boolean>
  setBackgroundColorEnabled(id: BlockId, enabled: boolean): NativeResult
  getBackgroundColorRGBA(id: BlockId): NativeResult<RGBA>
  /**
   * The background has only the RGBA form, so a colour held as a `NativeColor` in another space
   * has to be converted before it is written.
   */
  setBackgroundColorRGBA(id: BlockId, r: number, g: number, b: number, a: number): NativeResult

  /**
   * Names no target block, so the new effect is attached by a second call, `appendEffect` or
   * `insertEffect`. `type` is an open string: the compiler accepts a misspelt one, and a refusal
   * can show only in the result.
   */
  createEffect(type: string): NativeResult<BlockId>
  hasEffects(id: BlockId): NativeResult<boolean>
  supportsEffects(id: BlockId): NativeResult<boolean>
  getEffects(id: BlockId): NativeResult<NativeVector<BlockId>>
  insertEffect(id: BlockId, effectId: BlockId, index: number): NativeResult
  appendEffect(id: BlockId, effectId: BlockId): NativeResult
  /**
   * Takes the position, not the effect's id, so look the id up in `getEffects` first. When
   * removing several, go from the highest position down: taking out 3 and then 2 hits the blocks
   * listed there, while 2 and then 3 misses one, because the rest have moved up.
   */
  removeEffect(id: BlockId, index: number): NativeResult
  hasEffectEnabled(effectId: BlockId): NativeResult<boolean>
  isEffectEnabled(effectId: BlockId): NativeResult<boolean>
  /**
   * Takes the id of the effect itself, not of the block that carries it. Blur differs:
   * `setBlurEnabled` takes the carrying block.
   */
  setEffectEnabled(effectId: BlockId, enabled: boolean): NativeResult
  /**
   * Absence is null here, unlike `getFill` or `getBlur`, whose answer has to be tested with
   * `isValid`.
   */
  getEffectSource(effectId: BlockId): NativeResult<BlockId | null>
  setEffectSource(effectId: BlockId, source: BlockId | null): NativeResult

  createBlur(type: string): NativeResult<BlockId>
  hasBlur(id: BlockId): NativeResult<boolean>
  supportsBlur(id: BlockId): NativeResult<boolean>
  getBlur(id: BlockId): NativeResult<BlockId>
  /**
   * A block has one blur rather than a stack, so there is no position to give; `blurId` comes from
   * `createBlur`.
   */
  setBlur(id: BlockId, blurId: BlockId): NativeResult
  isBlurEnabled(id: BlockId): NativeResult<boolean>
  setBlurEnabled(id: BlockId, enabled: boolean): NativeResult

  createTextAnimator(): NativeResult<BlockId>
  supportsTextAnimators(id: BlockId): NativeResult<boolean>
  getTextAnimators(id: BlockId): NativeResult<NativeVector<BlockId>>
  insertTextAnimator(id: BlockId, animatorId: BlockId, index: number): NativeResult
  appendTextAnimator(id: BlockId, animatorId: BlockId): NativeResult
  removeTextAnimator(id: BlockId, index: number): NativeResult
  createModifier(type: string): NativeResult<BlockId>
  supportsModifiers(id: BlockId): NativeResult<boolean>
  getModifiers(id: BlockId): NativeResult<NativeVector<BlockId>>
  insertModifier(id: BlockId, modifierId: BlockId, index: number): NativeResult
  appendModifier(id: BlockId, modifierId: BlockId): NativeResult
  removeModifier(id: BlockId, index: number): NativeResult
  createMask(): NativeResult<BlockId>
  supportsMasks(id: BlockId): NativeResult<boolean>
  getMasks(id: BlockId): NativeResult<NativeVector<BlockId>>
  insertMask(id: BlockId, maskId: BlockId, index: number): NativeResult
  appendMask(id: BlockId, maskId: BlockId): NativeResult
  removeMask(id: BlockId, index: number): NativeResult

  /**
   * Runs to its end before returning, with no completion callback.
   */
  createCutoutFromBlocks(
    ids: readonly BlockId[],
    vectorizeDistanceThreshold: number,
    maxSmoothingDistance: number,
    useExistingShapeInformation: boolean,
  ): NativeResult<BlockId>
  createCutoutFromPath(path: string): NativeResult<BlockId>
  createCutoutFromOperation(ids: readonly BlockId[], op: BooleanOperation): NativeResult<BlockId>
}
