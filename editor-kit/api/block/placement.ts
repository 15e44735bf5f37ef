/*
 * Declares the methods for position, size, stacking, flips, alignment, content fill and crop as
 * one table, which `describeMethods` turns into callable methods. An entry has no body: its
 * builder says whether it reads, changes or merely calls, and its parameters stand in the order of
 * the arguments. `from` names the engine's method where it differs from the key, `as` reshapes an
 * answer, `sentAs` reshapes an argument, and `or` supplies one that was left out. Both flip
 * readers, for instance, ask for the same `getFlip` and pick one side of its answer.
 */
import { boolean, nullable } from 'superstruct'
import { call, read, write } from '../frame/methods/Description'
import { describeMethods } from '../frame/methods/EngineAPI'
import { block, blocks, flag, matching, number, someBlocks, unchecked } from '../frame/methods/parameters'

/**
 * Shared by the entries that take one block, apart from the four stacking moves from
 * `bringToFront` to `sendBackward`: those describe their `id` with `number`, so a change to this
 * check doesn't reach them. Entries for several blocks differ too: aligning and distributing use
 * `someBlocks`, while the two questions about them and `resizeContentAware` use `blocks`.
 */
const id = block('id')
/**
 * Serves positions and sizes alike, under the one argument name `value`. In `setWidth` and
 * `setHeight` it is followed by the crop flag, which has two ways to become false: `setWidth(id,
 * 200)` gets it from `or`, and `setWidth(id, 200, null)` from `sentAs`. An explicit true is sent
 * unchanged.
 */
const value = number('value')
/** Null counts as false here. */
const maintainCrop = matching('maintainCrop', nullable(boolean()))
  .or(false)
  .sentAs((maintain: boolean | null) => maintain ?? false)

/** Where a block is, how large it is, what lies above it and which part of its picture it shows. */
export const placementMethods = describeMethods({
  isTransformLocked: read(id),
  setTransformLocked: write(id, flag('locked')),
  isLineOrigin: read(id),

  getPositionX: read(id),
  getPositionY: read(id),
  getPositionXMode: read(id),
  getPositionYMode: read(id),
  setPositionX: write(id, value),
  setPositionY: write(id, value),
  setPositionXMode: write(id, unchecked('mode')),
  setPositionYMode: write(id, unchecked('mode')),

  setAlwaysOnTop: write(id, flag('enabled')),
  setAlwaysOnBottom: write(id, flag('enabled')),
  isAlwaysOnTop: read(id),
  isAlwaysOnBottom: read(id),
  bringToFront: write(number('id')),
  sendToBack: write(number('id')),
  bringForward: write(number('id')),
  sendBackward: write(number('id')),

  getRotation: read(id),
  setRotation: write(id, number('radians')),
  getFlipHorizontal: read(id)
    .from('getFlip')
    .as((flip: { readonly horizontal: boolean }) => flip.horizontal),
  getFlipVertical: read(id)
    .from('getFlip')
    .as((flip: { readonly vertical: boolean }) => flip.vertical),
  setFlipHorizontal: write(id, flag('flip')),
  setFlipVertical: write(id, flag('flip')),

  getWidth: read(id),
  getHeight: read(id),
  getWidthMode: read(id),
  getHeightMode: read(id),
  setWidth: write(id, value, maintainCrop),
  setHeight: write(id, value, maintainCrop),
  setWidthMode: write(id, unchecked('mode')),
  setHeightMode: write(id, unchecked('mode')),
  getFrameX: read(id).from('getLastFrameX'),
  getFrameY: read(id).from('getLastFrameY'),
  getFrameWidth: read(id).from('getLastFrameWidth'),
  getFrameHeight: read(id).from('getLastFrameHeight'),

  getGlobalBoundingBoxX: read(id),
  getGlobalBoundingBoxY: read(id),
  getGlobalBoundingBoxWidth: read(id),
  getGlobalBoundingBoxHeight: read(id),
  getScreenSpaceBoundingBoxXYWH: read(blocks('ids')),

  alignHorizontally: write(someBlocks('ids'), unchecked('alignment')),
  alignVertically: write(someBlocks('ids'), unchecked('alignment')),
  isAlignable: read(blocks('ids')),
  distributeHorizontally: write(someBlocks('ids')),
  distributeVertically: write(someBlocks('ids')),
  /** Marked as a change, unlike `isAlignable`: its answer isn't followed. */
  isDistributable: write(blocks('ids')),
  fillParent: write(id),
  resizeContentAware: write(blocks('ids'), number('width'), number('height')),
  scale: write(id, unchecked('scale'), unchecked('anchorX').or(0), unchecked('anchorY').or(0)),

  hasContentFillMode: call(id),
  supportsContentFillMode: call(id),
  setContentFillMode: write(id, unchecked('mode')),
  getContentFillMode: read(id),
  setContentFillHorizontalAlignment: write(id, unchecked('alignment')),
  setContentFillVerticalAlignment: write(id, unchecked('alignment')),
  getContentFillHorizontalAlignment: read(id),
  getContentFillVerticalAlignment: read(id),

  hasCrop: call(id),
  supportsCrop: call(id),
  setCropScaleX: write(id, number('scaleX')),
  setCropScaleY: write(id, number('scaleY')),
  setCropRotation: write(id, number('rotation')),
  setCropScaleRatio: write(id, number('scaleRatio')),
  setCropTranslationX: write(id, number('translationX')),
  setCropTranslationY: write(id, number('translationY')),
  resetCrop: write(id),
  getCropScaleX: read(id),
  getCropScaleY: read(id),
  getCropRotation: read(id),
  getCropScaleRatio: read(id),
  getCropTranslationX: read(id),
  getCropTranslationY: read(id),
  adjustCropToFillFrame: write(id, number('minScaleRatio')),
  flipCropHorizontal: write(id),
  flipCropVertical: write(id),
  isCropAspectRatioLocked: read(id),
  setCropAspectRatioLocked: write(id, flag('locked')),
  canRevertToOriginalRatio: read(id),
})
