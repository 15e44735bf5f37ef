import { inTurn } from 'basics/lists'
import type { Paint, Path } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'
import type { Painting } from '../drawing'
import type { Box } from '../geometry'

/** Red, green, blue and alpha, from 0 to 1. */
export type Ink = Iterable<number>

export const faint = (ink: Ink, alpha: number): Ink => [...[...ink].slice(0, 3), alpha]

/** Draws over the design. Places are device pixels; widths and radii are screen pixels, so that they look alike everywhere. */
export class Pen {
  readonly pixelRatio: number
  private readonly painting: Painting

  constructor(painting: Painting, pixelRatio: number) {
    this.painting = painting
    this.pixelRatio = pixelRatio
  }

  /** A line width in whole device pixels: anything else is blurred at its edges. */
  width(pixels: number): number {
    return Math.max(1, Math.round(pixels * this.pixelRatio))
  }

  outline(corners: readonly Vec2[], color: Ink, pixels: number, dash?: readonly number[]): void {
    this.outlines([corners], color, pixels, dash)
  }

  /** Each through its points and back to the first one, all as one drawing. Upright sides are drawn on whole pixels. */
  outlines(shapes: readonly (readonly Vec2[])[], color: Ink, pixels: number, dash?: readonly number[]): void {
    const { kit, canvas, own } = this.painting
    const width = this.width(pixels)
    const path = new kit.PathBuilder()
    for (const corners of shapes) path.addPolygon(flat(this.onPixels(corners, width)), true)
    const paint = this.stroke(color, width)
    if (dash) {
      const lengths = dash.map((length) => length * this.pixelRatio)
      paint.setPathEffect(own(kit.PathEffect.MakeDash(lengths, 0)))
    }
    canvas.drawPath(own(path.detachAndDelete()), paint)
  }

  /** Along a path in device pixels. */
  trace(path: Path, color: Ink, pixels: number): void {
    this.painting.canvas.drawPath(path, this.stroke(color, this.width(pixels)))
  }

  /** Corners of upright sides, moved to where a line of this width, or an area, has sharp edges. */
  onPixels(corners: readonly Vec2[], width = 0): readonly Vec2[] {
    return isUpright(corners) ? corners.map((corner) => sharp(corner, width)) : corners
  }

  shade(corners: readonly Vec2[], color: Ink): void {
    const { kit, canvas, own } = this.painting
    canvas.drawPath(
      own(new kit.PathBuilder().addPolygon(flat(this.onPixels(corners)), true).detachAndDelete()),
      this.fill(color),
    )
  }

  /** What lies between two frames. */
  ring(outer: readonly Vec2[], inner: readonly Vec2[], color: Ink): void {
    const { kit, canvas, own } = this.painting
    const path = new kit.PathBuilder()
    for (const corners of [outer, inner]) path.addPolygon(flat(this.onPixels(corners)), true)
    path.setFillType(kit.FillType.EvenOdd)
    canvas.drawPath(own(path.detachAndDelete()), this.fill(color))
  }

  /** Hairlines as one drawing: where they cross they are no darker. */
  lines(lines: readonly (readonly [Vec2, Vec2])[], color: Ink): void {
    if (lines.length === 0) return
    const { kit, canvas, own } = this.painting
    const width = this.width(1)
    const path = new kit.PathBuilder()
    for (const line of lines) path.addPolygon(flat(line.map((end) => sharp(end, width))), false)
    canvas.drawPath(own(path.detachAndDelete()), this.stroke(color, width))
  }

  /** Along one axis, on whole pixels. */
  line(from: Vec2, to: Vec2, color: Ink, pixels = 1): void {
    const width = this.width(pixels)
    const [start, end] = [sharp(from, width), sharp(to, width)]
    this.painting.canvas.drawLine(start.x, start.y, end.x, end.y, this.stroke(color, width))
  }

  area({ x, y, width, height }: Box, color: Ink): void {
    const { kit, canvas } = this.painting
    canvas.drawRect(kit.XYWHRect(x, y, width, height), this.fill(color))
  }

  /** A white knob with a rim, a little above the design. `turned` matters for those that are longer than wide. */
  knob(center: Vec2, size: { readonly width: number; readonly height: number }, rim: Ink, turned = 0): void {
    const { kit, canvas, own } = this.painting
    const [width, height] = [size.width * this.pixelRatio, size.height * this.pixelRatio]
    const radius = Math.min(width, height) / 2
    const shape = kit.RRectXY(kit.XYWHRect(-width / 2, -height / 2, width, height), radius, radius)
    canvas.save()
    canvas.translate(Math.round(center.x), Math.round(center.y))
    canvas.rotate((turned * 180) / Math.PI, 0, 0)
    const shadow = this.fill([0, 0, 0, 0.3])
    shadow.setMaskFilter(own(kit.MaskFilter.MakeBlur(kit.BlurStyle.Normal, 1.2 * this.pixelRatio, false)))
    canvas.drawRRect(shape, shadow)
    canvas.drawRRect(shape, this.fill([1, 1, 1, 1]))
    canvas.drawRRect(shape, this.stroke(rim, 1.5 * this.pixelRatio))
    canvas.restore()
  }

  disc({ x, y }: Vec2, radius: number, color: Ink): void {
    this.painting.canvas.drawCircle(x, y, radius * this.pixelRatio, this.fill(color))
  }

  /** A part of a circle, clockwise from its top. */
  arc({ x, y }: Vec2, radius: number, part: number, color: Ink): void {
    const { kit, canvas } = this.painting
    const reach = radius * this.pixelRatio
    const paint = this.stroke(color, 2.5 * this.pixelRatio)
    paint.setStrokeCap(kit.StrokeCap.Round)
    // A closed circle would need programs of its own, and the frame would wait for them.
    const degrees = Math.min(part * 360, 359.9)
    canvas.drawArc(kit.LTRBRect(x - reach, y - reach, x + reach, y + reach), -90, degrees, false, paint)
  }

  /** Lines of a picture that is drawn on 20 × 20 screen pixels about its middle. */
  icon(center: Vec2, path: string, color: Ink, turned = 0): void {
    const { kit, canvas, own } = this.painting
    const lines = kit.Path.MakeFromSVGString(path)
    if (!lines) return
    canvas.save()
    canvas.translate(center.x, center.y)
    canvas.rotate((turned * 180) / Math.PI, 0, 0)
    canvas.scale(this.pixelRatio, this.pixelRatio)
    const paint = this.stroke(color, 1.5)
    paint.setStrokeCap(kit.StrokeCap.Round)
    paint.setStrokeJoin(kit.StrokeJoin.Round)
    canvas.drawPath(own(lines), paint)
    canvas.restore()
  }

  private fill(ink: Ink): Paint {
    const { kit, own } = this.painting
    const paint = own(new kit.Paint())
    paint.setAntiAlias(true)
    paint.setColor([...ink])
    return paint
  }

  private stroke(color: Ink, width: number): Paint {
    const paint = this.fill(color)
    paint.setStyle(this.painting.kit.PaintStyle.Stroke)
    paint.setStrokeWidth(width)
    return paint
  }
}

const flat = (points: readonly Vec2[]): number[] => points.flatMap(({ x, y }) => [x, y])

/** Lines of an odd width lie in the middle of pixels. */
function sharp({ x, y }: Vec2, width: number): Vec2 {
  const settle = (place: number) => (width % 2 === 0 ? Math.round(place) : Math.floor(place) + 0.5)
  return { x: settle(x), y: settle(y) }
}

/** Every side runs along an axis, as nearly as can be seen. */
const isUpright = (corners: readonly Vec2[]): boolean =>
  corners.every(({ x, y }, index) => {
    const next = inTurn(corners, index + 1)
    return Math.min(Math.abs(next.x - x), Math.abs(next.y - y)) < 0.25
  })
