import type { Vec2 } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { type Box, boxAround, cornersOf, type Size } from '../geometry'
import type { Line } from './layout/LaidParagraph'
import type { TextLayout } from './layout/TextLayout'
import type { TextLayouts } from './layout/TextLayouts'
import { Bend, sizeOnPath } from './path/Bend'
import type { TrackPoint } from './path/Track'

/** A text in its frame. */
export interface FramedText {
  readonly layout: TextLayout
  /** Where the layout begins in the block's coordinates. */
  readonly origin: Vec2
  /** Set when the text follows a path. */
  readonly bend: Bend | undefined
  /** Those that the frame doesn't hide. */
  readonly lines: readonly Line[]
}

/** The sides of the frame that don't follow the text. */
const fixedSides = ({ values }: Block, { width, height }: Size): Partial<Size> => ({
  ...(values.widthMode !== 'Auto' && { width }),
  ...(values.heightMode !== 'Auto' && { height }),
})

/** What the frame should measure where it follows the text. */
export function wantedSize(layouts: TextLayouts, block: Block, frame: Partial<Size>): Size {
  const layout = layouts.of(block, frame)
  if (layout.track) return sizeOnPath(block, layout, layout.track, frame)
  return { width: layout.width, height: layout.height }
}

export function textInFrame({ geometry }: Engine, layouts: TextLayouts, block: Block, size?: Size): FramedText {
  const frame = size ?? geometry.size(block)
  const layout = layouts.of(block, fixedSides(block, frame))
  const { values } = block
  const part = { Top: 0, Center: 0.5, Bottom: 1 }[values['text/verticalAlignment']]
  const origin = { x: 0, y: values.heightMode === 'Auto' ? 0 : (frame.height - layout.height) * part }
  return {
    layout,
    origin,
    bend: layout.track && new Bend(block, layout, layout.track, frame),
    get lines() {
      return hidesLines(block) ? layout.lines.filter((line) => fits(line, origin.y, frame.height)) : layout.lines
    },
  }
}

export const hidesLines = ({ values }: Block): boolean =>
  values['text/clipLinesOutsideOfFrame'] && values.heightMode !== 'Auto' && values.textOnPath === null

const tolerance = 1e-3

const fits = ({ y, height }: Line, offset: number, frameHeight: number): boolean =>
  offset + y >= -tolerance * frameHeight && offset + y + height <= frameHeight * (1 + tolerance)

/** Where a place of the layout lies in the block, and how the line runs there. Nothing beyond the ends of a path. */
export function placeInBlock({ bend, origin }: FramedText, { x, y }: Vec2): TrackPoint | undefined {
  return bend ? bend.place(x, y) : { x: x + origin.x, y: y + origin.y, cos: 1, sin: 0 }
}

/** Where a glyph of this width stands in the block. On a path it is turned about its middle. */
export function placeGlyph(framed: FramedText, { x, y }: Vec2, width: number): TrackPoint | undefined {
  const half = width / 2
  const middle = placeInBlock(framed, { x: x + half, y })
  return middle && { ...middle, x: middle.x - middle.cos * half, y: middle.y - middle.sin * half }
}

export const placeInLayout = ({ bend, layout, origin }: FramedText, { x, y }: Vec2): Vec2 =>
  bend ? bend.straighten({ x, y }, layout.width) : { x: x - origin.x, y: y - origin.y }

/** The upright box in the block around a box of the layout. */
export const boxInBlock = (framed: FramedText, box: Box): Box | undefined =>
  boxAround(cornersOf(box).flatMap((corner) => placeInBlock(framed, corner) ?? []))
