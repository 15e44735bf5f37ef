import type { NativeExportOptions } from 'editor-kit/module'
import type { Block } from '../../document'
import type { Box, Matrix, Size } from '../../geometry'

export const pointsPerInch = 72
const pointsPerMillimeter = pointsPerInch / 25.4

/** A printed page in points, seen from its lower left corner, as PDF counts. */
export interface Sheet {
  readonly media: Size
  /** What the picture covers: the page with its bleed. */
  readonly bleed: Box
  /** What is left when the page has been cut. */
  readonly trim: Box
  /** Points for one design unit. */
  readonly scale: number
  readonly marks: Marks | undefined
  /** How many points one of these is, which differs for pages that are too large for the format. */
  readonly unit: number
}

interface Marks {
  readonly crop: boolean
  readonly registration: boolean
  /** How far from the cut they begin, at the least. */
  readonly offset: number
  readonly length: number
  readonly width: number
}

export function pointsPerUnit(scene: Block | undefined): number {
  if (scene?.values.designUnit === 'Millimeter') return pointsPerMillimeter
  return scene?.values.designUnit === 'Inch' ? pointsPerInch : pointsPerInch / (scene?.values['scene/dpi'] || 72)
}

/** In points. Programs take a page without a height, such as that of a line, for damaged. */
const leastSide = 1

/** In points. Programs take no longer ones. */
const longestSide = 14_400

/** `picture` is what is drawn, `frame` the block's own size, both in its coordinates. */
export function sheetOf(picture: Box, frame: Size, scale: number, options: NativeExportOptions): Sheet {
  const whole = sheetInPoints(picture, frame, scale, options)
  const unit = Math.ceil(Math.max(whole.media.width, whole.media.height) / longestSide)
  return unit > 1 ? { ...sheetInPoints(picture, frame, scale / unit, options), unit } : whole
}

function sheetInPoints(picture: Box, frame: Size, scale: number, options: NativeExportOptions): Sheet {
  const marks = marksOf(scale, options)
  const left = -picture.x * scale
  const top = -picture.y * scale
  const right = (picture.x + picture.width - frame.width) * scale
  const bottom = (picture.y + picture.height - frame.height) * scale
  // Marks begin where the bleed ends: nobody wants them in the picture.
  const room = (bleed: number) => (marks ? Math.max(bleed, marks.offset) + marks.length : bleed)
  const trim = { x: room(left), y: room(bottom), width: frame.width * scale, height: frame.height * scale }
  return {
    media: {
      width: Math.max(leastSide, trim.x + trim.width + room(right)),
      height: Math.max(leastSide, trim.y + trim.height + room(top)),
    },
    bleed: {
      x: trim.x - left,
      y: trim.y - bottom,
      width: trim.width + left + right,
      height: trim.height + bottom + top,
    },
    trim,
    scale,
    marks,
    unit: 1,
  }
}

/** From the block's coordinates, which count downwards, to points. */
export const toSheet = ({ trim, scale }: Sheet): Matrix => ({
  a: scale,
  b: 0,
  c: 0,
  d: -scale,
  e: trim.x,
  f: trim.y + trim.height,
})

function marksOf(scale: number, options: NativeExportOptions): Marks | undefined {
  const crop = options.exportPdfWithCropMarks
  const registration = options.exportPdfWithRegistrationMarks
  if (!crop && !registration) return undefined
  const { printMarkOffset: offset, cropMarkLength: length, printMarkWidth: width } = options
  return {
    crop,
    registration,
    offset: offset < 0 ? 2 * pointsPerMillimeter : offset * scale,
    length: length <= 0 ? 5 * pointsPerMillimeter : length * scale,
    width,
  }
}
