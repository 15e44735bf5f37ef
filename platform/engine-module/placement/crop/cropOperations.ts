/*
 * Builds the calls that read and change how a picture sits within its frame, each working on a
 * block given by its id. Numbers to be stored pass through `keptValue` first, and the helpers of
 * `./blockCrop` do the reading and writing. Building the table also changes the engine: it adds a
 * resize hook and an editor command, so a second call on the same engine would register the hook
 * twice.
 */
import type { BlockId, PlacementOperations, Vec2 } from 'editor-kit/module'
import { selectedBlocks } from '../../blocks/selection'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { accessors, keptValue, supporting } from '../../properties'
import {
  coveringCrop,
  cropOf,
  fillFrame,
  followFrame,
  hasPicture,
  mirrorCrop,
  pictureSize,
  resetCrop,
  scalesOf,
  writeCrop,
  writeScale,
} from './blockCrop'
import { type Crop, coveringScales, type Scales } from './Crop'

/**
 * Chosen by name, so a new method of `PlacementOperations` with `Crop` or `ContentFill` in its
 * name is asked for here and drops out of `placementOperations`. The last name contains neither
 * and has to be listed.
 */
export type CropOperations = Pick<
  PlacementOperations,
  Extract<
    keyof PlacementOperations,
    `${string}Crop${string}` | `${string}ContentFill${string}` | 'canRevertToOriginalRatio'
  >
>

export function cropOperations(engine: Engine): CropOperations {
  const { answers, blocks, commands, geometry } = engine
  geometry.resizes.push((block, before, maintainCrop) => followFrame(engine, block, before, maintainCrop))

  const isCroppable = (id: BlockId) => hasPicture(engine, blocks.need(id))
  /** A frame without a picture answers like one that is just covered. */
  const need = (id: BlockId): Block => supporting(engine, id, 'Shape')
  // Rounded to single precision, so a stored 0.1 reads as 0.10000000149011612. Compare such
  // results with a tolerance.
  const read = (value: keyof Crop) => (id: BlockId) => Math.fround(cropOf(engine, need(id))[value])
  const write = (value: keyof Crop) => (id: BlockId, wanted: number) =>
    writeCrop(engine, need(id), { [value]: keptValue('cropScaleRatio', wanted) })
  const readScale = (side: keyof Scales) => (id: BlockId) => scalesOf(engine, need(id))[side]
  // The scales of the two sides are not written as parts of a `Crop` but go through `writeScale`,
  // and both are kept by the rule for `cropScaleX`.
  const setScale = (side: keyof Scales) => (id: BlockId, scale: number) =>
    writeScale(engine, need(id), side, keptValue('cropScaleX', scale))

  commands.add({
    'ozm/editor/setAbsoluteCropTranslation': ({ value }: { readonly value: Vec2 }) => {
      // Only the first selected block is moved, however many are selected.
      const [selected] = selectedBlocks(blocks)
      if (!selected || !hasPicture(engine, selected)) return
      const { width, height } = geometry.size(selected)
      // The command brings lengths, while a crop holds fractions of its frame: 100 in a frame 400
      // wide becomes 0.25.
      writeCrop(engine, selected, { translationX: value.x / width, translationY: value.y / height })
    },
  })

  return {
    ...accessors(engine, undefined, {
      ContentFillMode: 'contentFillMode',
      ContentFillHorizontalAlignment: 'contentFillHorizontalAlignment',
      ContentFillVerticalAlignment: 'contentFillVerticalAlignment',
    }),
    ...accessors(engine, undefined, { CropAspectRatioLocked: 'cropAspectRatioLocked' }, 'is'),
    ...answers.results({
      hasCrop: isCroppable,
      supportsCrop: isCroppable,
      hasContentFillMode: isCroppable,
      supportsContentFillMode: isCroppable,

      getCropScaleX: readScale('x'),
      getCropScaleY: readScale('y'),
      setCropScaleX: setScale('x'),
      setCropScaleY: setScale('y'),
      getCropScaleRatio: read('ratio'),
      setCropScaleRatio: write('ratio'),
      getCropRotation: read('rotation'),
      setCropRotation: (id, radians) => {
        const block = need(id)
        // Kept before the choice below, so that both branches start from the same number.
        const rotation = keptValue('cropRotation', radians)
        // A picture that covers its frame by itself goes on doing so, while one that is cropped is left to its callers.
        if (block.values.contentFillMode === 'Cover')
          writeCrop(engine, block, coveringCrop(engine, block, { rotation }))
        else writeCrop(engine, block, { rotation })
      },
      getCropTranslationX: read('translationX'),
      setCropTranslationX: write('translationX'),
      getCropTranslationY: read('translationY'),
      setCropTranslationY: write('translationY'),

      resetCrop: (id) => resetCrop(engine, need(id)),
      adjustCropToFillFrame: (id, minimum) => fillFrame(engine, need(id), keptValue('cropScaleRatio', minimum)),
      flipCropHorizontal: (id) => mirrorCrop(engine, need(id), 'cropFlipHorizontal'),
      flipCropVertical: (id) => mirrorCrop(engine, need(id), 'cropFlipVertical'),
      canRevertToOriginalRatio: (id) => {
        const block = blocks.need(id)
        // False without a picture, so that one test below also covers a size that is not there.
        const picture = hasPicture(engine, block) && pictureSize(engine, block)
        if (!picture) return false
        const { x, y } = coveringScales(picture, geometry.size(block))
        // The slack of a thousandth keeps rounding from counting as another ratio: 1.0005 answers
        // no, 1.25 answers yes.
        return Math.max(x, y) > 1.001
      },
    }),
  }
}
