import type { Vec2 } from 'editor-kit/module'
import type { Block } from '../../document'
import { type Matrix, type Size, scaling } from '../../geometry'
import type { TextLayout } from '../layout/TextLayout'
import { pointAt, type Track, type TrackPoint } from './Track'

/** The shortest path that a text gets by itself, in font sizes: letters need room to turn. */
const leastWidth = 4

/** The frame of a text on a path. The path is as wide as the frame, but for the letters that stand out of it. */
export function sizeOnPath(block: Block, layout: TextLayout, track: Track, frame: Partial<Size>): Size {
  const { width, height } = track.box
  const scale = Math.max(layout.width / track.length, (leastWidth * block.values['text/fontSize']) / (width || height))
  const outer = frame.width ?? width * scale + 2 * block.values['text/fontSize']
  const margin = 2 * marginIn(block, outer)
  return { width: outer, height: frame.height ?? height * scaleIn(track, outer - margin) + margin }
}

/** Letters stand out of the path by their size. In a narrow frame they are smaller. */
const marginIn = ({ values }: Block, width: number): number => Math.min(values['text/fontSize'], width / 4)

/** How long the path of a text is in a frame of this width. */
export const lengthInFrame = (block: Block, track: Track, width: number): number =>
  track.length * scaleIn(track, width - 2 * marginIn(block, width))

const scaleIn = ({ box, length }: Track, width: number): number => Math.max(0, width) / (box.width || length)

/** Takes places in a straight line of text to those along a path in the block, and back. */
export class Bend {
  private readonly track: Track
  private readonly scale: number
  private readonly corner: Vec2
  /** Where the text begins on the path, as a length. */
  private readonly start: number
  /** The height in the line of text that comes to lie on the path. */
  private readonly ground: number
  private readonly isFlipped: boolean

  constructor(block: Block, layout: TextLayout, track: Track, size: Size) {
    const { values } = block
    const fontSize = values['text/fontSize']
    const { box } = track
    this.track = track
    const margin = marginIn(block, size.width)
    this.scale = scaleIn(track, size.width - 2 * margin)
    this.corner = {
      x: margin - box.x * this.scale,
      y: (size.height - box.height * this.scale) / 2 - box.y * this.scale,
    }
    this.isFlipped = values.textOnPathFlipped
    const [line] = layout.lines
    const baseline = line?.baseline ?? 0
    // On the path, across it at half the height of small letters, or hanging below it.
    const height = layout.sizeOf({ fontSize })
    const above = { Top: 0, Center: 0.26, Bottom: 0.75 }[values['text/verticalAlignment']] * height
    this.ground = baseline - above
    const part = { Left: 0, Auto: 0, Justify: 0, Center: 0.5, Right: 1 }[values['text/horizontalAlignment']]
    this.start = (this.length - layout.width) * part + values['text/pathOffset'] * this.length
  }

  /** From the path's own measures to the block's coordinates. */
  get fromPath(): Matrix {
    return { ...scaling(this.scale), e: this.corner.x, f: this.corner.y }
  }

  /** Where a place in the line lies, and how the path runs there. Nothing beyond the ends of an open path. */
  place(x: number, y: number): TrackPoint | undefined {
    const part = (this.start + x) / (this.length || 1)
    const point = pointAt(this.track, this.isFlipped ? 1 - part : part)
    if (!point) return undefined
    const turn = this.isFlipped ? -1 : 1
    const [cos, sin] = [point.cos * turn, point.sin * turn]
    const below = y - this.ground
    return {
      x: this.corner.x + point.x * this.scale - sin * below,
      y: this.corner.y + point.y * this.scale + cos * below,
      cos,
      sin,
    }
  }

  /** The place in the line that is nearest to a point of the block. */
  straighten({ x, y }: Vec2, width: number): Vec2 {
    const steps = 400
    let best = { x: 0, distance: Number.POSITIVE_INFINITY }
    for (let step = 0; step <= steps; step++) {
      const along = (step / steps) * width
      const point = this.place(along, this.ground)
      const distance = point ? Math.hypot(point.x - x, point.y - y) : Number.POSITIVE_INFINITY
      if (distance < best.distance) best = { x: along, distance }
    }
    return { x: best.x, y: this.ground }
  }

  private get length(): number {
    return this.track.length * this.scale
  }
}
