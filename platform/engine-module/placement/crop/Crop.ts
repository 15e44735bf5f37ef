import { about, type Matrix, multiply, rotation, type Size, scaling, translation } from '../../geometry'
import type { BlockValues } from '../../schema'

/** How a picture lies in its frame. */
export interface Crop {
  /** Size of the picture against the smallest that covers the unrotated frame. */
  readonly ratio: number
  /** Radians about the picture's centre. */
  readonly rotation: number
  /** Fractions of the frame; 0 is centred. */
  readonly translationX: number
  readonly translationY: number
}

/** Size of a picture against its frame. */
export interface Scales {
  readonly x: number
  readonly y: number
}

/** Those of a picture that just covers the frame: one of them is 1, the other one at least. */
export function coveringScales(picture: Size, frame: Size): Scales {
  const wider = (picture.width * frame.height) / (picture.height * frame.width)
  if (!(wider > 0 && wider < Number.POSITIVE_INFINITY)) return { x: 1, y: 1 }
  return { x: Math.max(1, wider), y: Math.max(1, 1 / wider) }
}

/** Closer than anybody can see: 32-bit numbers that were computed in different orders. */
export const isSame = (a: number, b: number): boolean => Math.abs(a - b) <= 1e-4 * Math.max(Math.abs(a), Math.abs(b))

/** Less than a hundred thousandth of a frame is only the rounding of numbers. */
export const looksSame = (before: Crop, after: Crop): boolean =>
  (['ratio', 'rotation', 'translationX', 'translationY'] as const).every(
    (value) => Math.abs(before[value] - after[value]) < 1e-5,
  )

/**
 * Stands in for a picture whose size is not known yet. Whoever wrote the scales of a crop knew it, and only its proportions
 * mean anything here.
 */
export const impliedPicture = ({ cropScaleX, cropScaleY }: BlockValues, frame: Size): Size => ({
  width: cropScaleX * frame.width,
  height: cropScaleY * frame.height,
})

/** The crop that a block's values mean for a picture. */
export function readCrop(values: BlockValues, picture: Size, frame: Size): Crop {
  const covering = coveringScales(picture, frame)
  if (values.contentFillMode !== 'Crop') return filling(values, covering)
  return {
    ratio: readRatio(values, covering),
    rotation: values.cropRotation,
    translationX: values.cropTranslationX,
    translationY: values.cropTranslationY,
  }
}

/**
 * Scales belong to the proportions for which they were written. When the frame has got others since, or the block another
 * picture, the ratio still holds.
 */
function readRatio({ cropScaleX, cropScaleY, cropScaleRatio }: BlockValues, covering: Scales): number {
  const scaled = cropScaleX / covering.x
  const isFitting = isSame(scaled, cropScaleY / covering.y)
  return isFitting && !isSame(scaled, cropScaleRatio) ? scaled : cropScaleRatio
}

const sides = { Left: 1, Top: 1, Center: 0, Right: -1, Bottom: -1 } as const

/** `Cover` and `Contain` follow from the sizes and the alignments alone. */
function filling(values: BlockValues, covering: Scales): Crop {
  const ratio = values.contentFillMode === 'Cover' ? 1 : 1 / Math.max(covering.x, covering.y)
  return {
    ratio,
    rotation: 0,
    translationX: (sides[values.contentFillHorizontalAlignment] * (ratio * covering.x - 1)) / 2 || 0,
    translationY: (sides[values.contentFillVerticalAlignment] * (ratio * covering.y - 1)) / 2 || 0,
  }
}

/** The size in which a picture is shown, in design units. */
export function shownSize({ ratio }: Crop, picture: Size, frame: Size): Size {
  const { x, y } = coveringScales(picture, frame)
  return { width: ratio * x * frame.width, height: ratio * y * frame.height }
}

/** From a picture in the size in which it is shown, its corner at 0, 0, to the coordinates of its frame. */
export function pictureToFrame(
  { rotation: angle, translationX, translationY }: Crop,
  shown: Size,
  frame: Size,
  { cropFlipHorizontal, cropFlipVertical }: BlockValues,
): Matrix {
  const turn = multiply(rotation(angle), scaling(cropFlipHorizontal ? -1 : 1, cropFlipVertical ? -1 : 1))
  const corner = translation(
    (0.5 + translationX) * frame.width - shown.width / 2,
    (0.5 + translationY) * frame.height - shown.height / 2,
  )
  return multiply(corner, about({ x: shown.width / 2, y: shown.height / 2 }, turn))
}

/**
 * The smallest ratio of at least `minimum` at which the turned picture covers its frame. It is moved back in where an edge
 * shows.
 */
export function coverFrame(crop: Crop, minimum: number, picture: Size, frame: Size): Crop {
  const cosine = Math.cos(crop.rotation)
  const sine = Math.sin(crop.rotation)
  // The frame's extent along the picture's own sides.
  const width = frame.width * Math.abs(cosine) + frame.height * Math.abs(sine)
  const height = frame.width * Math.abs(sine) + frame.height * Math.abs(cosine)
  const covering = shownSize({ ...crop, ratio: 1 }, picture, frame)
  const ratio = Math.max(minimum, width / covering.width, height / covering.height)

  const [x, y] = [crop.translationX * frame.width, crop.translationY * frame.height]
  const along = within(x * cosine + y * sine, (ratio * covering.width - width) / 2)
  const across = within(y * cosine - x * sine, (ratio * covering.height - height) / 2)
  return {
    ...crop,
    ratio,
    translationX: (along * cosine - across * sine) / frame.width,
    translationY: (along * sine + across * cosine) / frame.height,
  }
}

const within = (distance: number, slack: number) => Math.max(-slack, Math.min(slack, distance)) || 0
