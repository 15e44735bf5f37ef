import { type Block, sameValue } from '../../document'
import type { Engine } from '../../Engine'
import type { Matrix, Size } from '../../geometry'
import type { FieldName } from '../../schema'
import {
  type Crop,
  coverFrame,
  coveringScales,
  impliedPicture,
  isSame,
  pictureToFrame,
  readCrop,
  type Scales,
  shownSize,
} from './Crop'

type CropContext = Pick<Engine, 'blocks' | 'geometry'>

/** A page or graphic whose fill is a picture or a video. */
export function hasPicture({ blocks }: CropContext, block: Block): boolean {
  const fill = blocks.get(block.values.fill)?.type.name
  return block.type.supports.has('Shape') && (fill === 'fill/image' || fill === 'fill/video')
}

/** In its own pixels; nothing while it is not known. */
export function pictureSize({ blocks, geometry }: CropContext, block: Block): Size | undefined {
  const fill = blocks.get(block.values.fill)
  return fill && geometry.pictures.get(fill.type.name)?.(fill)
}

/** The picture's proportions, as far as anybody can tell. */
export const proportions = (engine: CropContext, block: Block): Size =>
  pictureSize(engine, block) ?? impliedPicture(block.values, engine.geometry.size(block))

export const cropOf = (engine: CropContext, block: Block): Crop =>
  readCrop(block.values, proportions(engine, block), engine.geometry.size(block))

export function scalesOf(engine: CropContext, block: Block): Scales {
  const { ratio } = cropOf(engine, block)
  const { x, y } = coveringScales(proportions(engine, block), engine.geometry.size(block))
  const { cropScaleX, cropScaleY } = block.values
  // Whoever puts a crop back reads the very numbers again.
  return {
    x: isSame(cropScaleX, ratio * x) ? cropScaleX : Math.fround(ratio * x),
    y: isSame(cropScaleY, ratio * y) ? cropScaleY : Math.fround(ratio * y),
  }
}

/** From the picture, as large as it is shown, to the coordinates of its frame. */
export function pictureMap(engine: CropContext, block: Block): { readonly shown: Size; readonly map: Matrix } {
  const crop = cropOf(engine, block)
  const frame = engine.geometry.size(block)
  const shown = shownSize(crop, proportions(engine, block), frame)
  return { shown, map: pictureToFrame(crop, shown, frame, block.values) }
}

const cropFields = [
  'contentFillMode',
  'cropScaleX',
  'cropScaleY',
  'cropScaleRatio',
  'cropRotation',
  'cropTranslationX',
  'cropTranslationY',
  'cropFlipHorizontal',
  'cropFlipVertical',
] as const satisfies readonly FieldName[]

/** Back to how a new picture lies in its frame. */
export function resetCrop(engine: CropContext, block: Block): void {
  engine.blocks.write(block, 'contentFillMode', 'Crop')
  forgetCrop(engine, block)
}

/** A crop belongs to the picture for which it was made; whether the frame is covered or holds all of it is said of the frame. */
export function forgetCrop({ blocks }: CropContext, block: Block): void {
  for (const field of cropFields) if (field !== 'contentFillMode') blocks.write(block, field, block.type.initial[field])
}

/** Two frames take each other's picture, with its crop as far as it still fills the frame. */
export function swapPictures(engine: CropContext, first: Block, second: Block): void {
  const { blocks } = engine
  const swap = <Name extends FieldName>(field: Name) => {
    const { [field]: former } = first.values
    blocks.write(first, field, second.values[field])
    blocks.write(second, field, former)
  }
  swap('fill')
  for (const field of cropFields) swap(field)
  for (const block of [first, second])
    if (block.values.contentFillMode === 'Crop') fillFrame(engine, block, block.values.cropScaleRatio)
}

/** What is not changed stays as it is seen, also when the block was in another mode until now. */
export function writeCrop(
  engine: CropContext,
  block: Block,
  change: Partial<Crop>,
  picture = proportions(engine, block),
): void {
  const { blocks, geometry } = engine
  const frame = geometry.size(block)
  const crop = { ...readCrop(block.values, picture, frame), ...change }
  const { x, y } = coveringScales(picture, frame)
  blocks.write(block, 'contentFillMode', 'Crop')
  blocks.write(block, 'cropRotation', Math.fround(crop.rotation))
  blocks.write(block, 'cropTranslationX', Math.fround(crop.translationX))
  blocks.write(block, 'cropTranslationY', Math.fround(crop.translationY))
  if ('ratio' in change || !isSame(crop.ratio, block.values.cropScaleRatio)) {
    blocks.write(block, 'cropScaleRatio', Math.fround(crop.ratio))
    blocks.write(block, 'cropScaleX', Math.fround(crop.ratio * x))
    blocks.write(block, 'cropScaleY', Math.fround(crop.ratio * y))
  }
}

/** A picture keeps its proportions, so that one scale gives the other. */
export function writeScale(engine: CropContext, block: Block, side: keyof Scales, scale: number): void {
  const { blocks, geometry } = engine
  const picture = pictureSize(engine, block)
  const { ratio } = cropOf(engine, block)
  const wanted = picture ? scale / coveringScales(picture, geometry.size(block))[side] : ratio
  writeCrop(engine, block, isSame(wanted, ratio) ? {} : { ratio: isSame(wanted, 1) ? 1 : wanted })
  // The very number; while the picture is not known, both scales together tell its proportions.
  blocks.write(block, side === 'x' ? 'cropScaleX' : 'cropScaleY', scale)
}

/** The crop that follows from a change, with the picture enlarged and moved back in where an edge would show. */
export function coveringCrop(
  engine: CropContext,
  block: Block,
  change: Partial<Crop>,
  minimum = change.ratio ?? cropOf(engine, block).ratio,
): Crop {
  const crop = { ...cropOf(engine, block), ...change }
  return coverFrame(crop, minimum, proportions(engine, block), engine.geometry.size(block))
}

export function fillFrame(engine: CropContext, block: Block, minimum: number): number {
  writeCrop(engine, block, coveringCrop(engine, block, {}, minimum))
  return Math.fround(cropOf(engine, block).ratio)
}

/** At which the picture, turned as it is, just fills its frame. */
export const leastRatio = (engine: CropContext, block: Block): number =>
  coverFrame(cropOf(engine, block), 0, proportions(engine, block), engine.geometry.size(block)).ratio

export function mirrorCrop(engine: CropContext, block: Block, side: 'cropFlipHorizontal' | 'cropFlipVertical'): void {
  const { blocks } = engine
  const { cropRotation, cropTranslationX, cropTranslationY } = block.values
  const translation = side === 'cropFlipHorizontal' ? 'cropTranslationX' : 'cropTranslationY'
  blocks.write(block, side, !block.values[side])
  blocks.write(block, 'cropRotation', -cropRotation || 0)
  blocks.write(block, translation, -{ cropTranslationX, cropTranslationY }[translation] || 0)
}

/**
 * What a new size of the frame does to the picture: it scales with the frame, or stays where it is and grows only as far as it
 * must to fill the new one.
 */
export function followFrame(engine: CropContext, block: Block, before: Size, maintainCrop: boolean): void {
  const { values } = block
  const after = engine.geometry.size(block)
  if (!hasPicture(engine, block) || values.contentFillMode !== 'Crop' || sameValue(before, after)) return
  const picture = pictureSize(engine, block) ?? impliedPicture(values, before)
  const crop = readCrop(values, picture, before)
  if (maintainCrop) writeCrop(engine, block, inPlace(crop, picture, before, after), picture)
  // A picture that was never cropped covers any frame.
  else if (values.cropScaleX !== 1 || values.cropScaleY !== 1) writeCrop(engine, block, crop, picture)
}

/** Frames grow to the right and down. */
function inPlace(crop: Crop, picture: Size, before: Size, after: Size): Crop {
  const ratio = shownSize(crop, picture, before).width / shownSize({ ...crop, ratio: 1 }, picture, after).width
  const kept = {
    ...crop,
    translationX: ((0.5 + crop.translationX) * before.width) / after.width - 0.5,
    translationY: ((0.5 + crop.translationY) * before.height) / after.height - 0.5,
  }
  return coverFrame(kept, ratio, picture, after)
}
