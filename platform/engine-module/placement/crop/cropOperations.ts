import type { BlockId, PlacementOperations } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { accessors } from '../properties'
import type { FieldName } from '../schema'

export type CropOperations = Pick<
  PlacementOperations,
  Extract<
    keyof PlacementOperations,
    `${string}Crop${string}` | `${string}ContentFill${string}` | 'canRevertToOriginalRatio'
  >
>

/** The crop values are kept here; what they mean depends on the picture's size. */
export function cropOperations(engine: Engine): CropOperations {
  const { answers, blocks } = engine
  const hasPicture = (id: BlockId) => {
    const fill = blocks.get(blocks.need(id).values.fill)
    return fill?.type.name === 'fill/image' || fill?.type.name === 'fill/video'
  }
  const flip = (field: 'cropFlipHorizontal' | 'cropFlipVertical') => (id: BlockId) => {
    const block = blocks.need(id)
    blocks.write(block, field, !block.values[field])
  }
  return {
    ...accessors(engine, undefined, {
      CropScaleX: 'cropScaleX',
      CropScaleY: 'cropScaleY',
      CropRotation: 'cropRotation',
      CropScaleRatio: 'cropScaleRatio',
      CropTranslationX: 'cropTranslationX',
      CropTranslationY: 'cropTranslationY',
      ContentFillMode: 'contentFillMode',
      ContentFillHorizontalAlignment: 'contentFillHorizontalAlignment',
      ContentFillVerticalAlignment: 'contentFillVerticalAlignment',
    }),
    ...accessors(engine, undefined, { CropAspectRatioLocked: 'cropAspectRatioLocked' }, 'is'),
    ...answers.results({
      hasCrop: hasPicture,
      supportsCrop: hasPicture,
      hasContentFillMode: hasPicture,
      supportsContentFillMode: hasPicture,
      resetCrop: (id) => resetCrop(engine, blocks.need(id)),
      adjustCropToFillFrame: (id, minimum) => Math.max(minimum, blocks.need(id).values.cropScaleRatio),
      flipCropHorizontal: flip('cropFlipHorizontal'),
      flipCropVertical: flip('cropFlipVertical'),
      canRevertToOriginalRatio: (id) => !blocks.need(id),
    }),
  }
}

const cropFields = [
  'cropScaleX',
  'cropScaleY',
  'cropRotation',
  'cropScaleRatio',
  'cropTranslationX',
  'cropTranslationY',
  'cropFlipHorizontal',
  'cropFlipVertical',
  'contentFillMode',
] as const satisfies readonly FieldName[]

/** Back to how a new picture lies in its frame. */
export function resetCrop({ blocks }: Engine, block: Block): void {
  for (const field of cropFields) blocks.write(block, field, block.type.initial[field])
}
