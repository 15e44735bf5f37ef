import type { NativeResult } from './answers'
import type { ContentFillMode, HorizontalAlignment, PositionMode, SizeMode, VerticalAlignment } from './names'
import type { BlockId, XYWH } from './values'

/** Where a block is, how large it is and which part of its picture it shows. Lengths are in the scene's design unit. */
export interface PlacementOperations {
  getPositionX(id: BlockId): NativeResult<number>
  getPositionY(id: BlockId): NativeResult<number>
  setPositionX(id: BlockId, value: number): NativeResult
  setPositionY(id: BlockId, value: number): NativeResult
  getPositionXMode(id: BlockId): NativeResult<PositionMode>
  getPositionYMode(id: BlockId): NativeResult<PositionMode>
  /** Keeps the block where it is: its value is converted. */
  setPositionXMode(id: BlockId, mode: PositionMode): NativeResult
  setPositionYMode(id: BlockId, mode: PositionMode): NativeResult

  getWidth(id: BlockId): NativeResult<number>
  getHeight(id: BlockId): NativeResult<number>
  /** With `maintainCrop` the picture keeps its place and size, and the frame shows another part of it. */
  setWidth(id: BlockId, value: number, maintainCrop: boolean): NativeResult
  setHeight(id: BlockId, value: number, maintainCrop: boolean): NativeResult
  setSize(
    id: BlockId,
    width: number,
    height: number,
    sizeMode: SizeMode | undefined,
    maintainCrop: boolean,
  ): NativeResult
  getWidthMode(id: BlockId): NativeResult<SizeMode>
  getHeightMode(id: BlockId): NativeResult<SizeMode>
  setWidthMode(id: BlockId, mode: SizeMode): NativeResult
  setHeightMode(id: BlockId, mode: SizeMode): NativeResult

  getRotation(id: BlockId): NativeResult<number>
  setRotation(id: BlockId, radians: number): NativeResult
  getFlip(id: BlockId): NativeResult<{ readonly horizontal: boolean; readonly vertical: boolean }>
  setFlipHorizontal(id: BlockId, flip: boolean): NativeResult
  setFlipVertical(id: BlockId, flip: boolean): NativeResult

  /** The frame as last laid out, relative to the parent and unrotated. */
  getLastFrameX(id: BlockId): NativeResult<number>
  getLastFrameY(id: BlockId): NativeResult<number>
  getLastFrameWidth(id: BlockId): NativeResult<number>
  getLastFrameHeight(id: BlockId): NativeResult<number>
  getGlobalBoundingBoxX(id: BlockId): NativeResult<number>
  getGlobalBoundingBoxY(id: BlockId): NativeResult<number>
  getGlobalBoundingBoxWidth(id: BlockId): NativeResult<number>
  getGlobalBoundingBoxHeight(id: BlockId): NativeResult<number>
  /** In CSS pixels relative to the canvas; not-a-number values for no blocks. */
  getScreenSpaceBoundingBoxXYWH(ids: readonly BlockId[]): NativeResult<XYWH>

  isTransformLocked(id: BlockId): NativeResult<boolean>
  setTransformLocked(id: BlockId, locked: boolean): NativeResult
  /** The block was given a line as its shape, whatever path editing made of it since. */
  isLineOrigin(id: BlockId): NativeResult<boolean>
  fillParent(id: BlockId): NativeResult
  resizeContentAware(ids: readonly BlockId[], width: number, height: number): NativeResult
  scale(id: BlockId, scale: number, anchorX: number, anchorY: number): NativeResult

  bringToFront(id: BlockId): NativeResult
  sendToBack(id: BlockId): NativeResult
  bringForward(id: BlockId): NativeResult
  sendBackward(id: BlockId): NativeResult
  isAlwaysOnTop(id: BlockId): NativeResult<boolean>
  setAlwaysOnTop(id: BlockId, enabled: boolean): NativeResult
  isAlwaysOnBottom(id: BlockId): NativeResult<boolean>
  setAlwaysOnBottom(id: BlockId, enabled: boolean): NativeResult

  isAlignable(ids: readonly BlockId[]): NativeResult<boolean>
  alignHorizontally(ids: readonly BlockId[], alignment: HorizontalAlignment): NativeResult
  alignVertically(ids: readonly BlockId[], alignment: VerticalAlignment): NativeResult
  isDistributable(ids: readonly BlockId[]): NativeResult<boolean>
  distributeHorizontally(ids: readonly BlockId[]): NativeResult
  distributeVertically(ids: readonly BlockId[]): NativeResult

  hasCrop(id: BlockId): NativeResult<boolean>
  supportsCrop(id: BlockId): NativeResult<boolean>
  getCropScaleX(id: BlockId): NativeResult<number>
  setCropScaleX(id: BlockId, scaleX: number): NativeResult
  getCropScaleY(id: BlockId): NativeResult<number>
  setCropScaleY(id: BlockId, scaleY: number): NativeResult
  getCropRotation(id: BlockId): NativeResult<number>
  setCropRotation(id: BlockId, rotation: number): NativeResult
  getCropScaleRatio(id: BlockId): NativeResult<number>
  setCropScaleRatio(id: BlockId, scaleRatio: number): NativeResult
  getCropTranslationX(id: BlockId): NativeResult<number>
  setCropTranslationX(id: BlockId, translationX: number): NativeResult
  getCropTranslationY(id: BlockId): NativeResult<number>
  setCropTranslationY(id: BlockId, translationY: number): NativeResult
  resetCrop(id: BlockId): NativeResult
  /** Sets and answers the smallest scale ratio of at least `minScaleRatio` at which the content covers the frame. */
  adjustCropToFillFrame(id: BlockId, minScaleRatio: number): NativeResult<number>
  flipCropHorizontal(id: BlockId): NativeResult
  flipCropVertical(id: BlockId): NativeResult
  isCropAspectRatioLocked(id: BlockId): NativeResult<boolean>
  setCropAspectRatioLocked(id: BlockId, locked: boolean): NativeResult
  canRevertToOriginalRatio(id: BlockId): NativeResult<boolean>

  hasContentFillMode(id: BlockId): NativeResult<boolean>
  supportsContentFillMode(id: BlockId): NativeResult<boolean>
  getContentFillMode(id: BlockId): NativeResult<ContentFillMode>
  setContentFillMode(id: BlockId, mode: ContentFillMode): NativeResult
  getContentFillHorizontalAlignment(id: BlockId): NativeResult<HorizontalAlignment>
  setContentFillHorizontalAlignment(id: BlockId, alignment: HorizontalAlignment): NativeResult
  getContentFillVerticalAlignment(id: BlockId): NativeResult<VerticalAlignment>
  setContentFillVerticalAlignment(id: BlockId, alignment: VerticalAlignment): NativeResult
}
