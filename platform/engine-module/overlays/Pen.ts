import type { Paint } from 'canvaskit-wasm'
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

  /** Through these points and back to the first one. Upright sides are drawn on whole pixels. */
  outline(corners: readonly Vec2[], color: Ink, pixels: number, dash?: readonly number[]): void {
    const { kit, canvas, own } = this.painting
    const width = this.width(pixels)
    const path = new kit.PathBuilder()
    const points = isUpright(corners)
      ? corners.map(({ x, y }) => ({ x: crisp(x, width), y: crisp(y, width) }))
      : corners
    path.addPolygon(
      points.flatMap(({ x, y }) => [x, y]),
      true,
    )
    const paint = this.stroke(color, width)
    if (dash) {
      const lengths = dash.map((length) => length * this.pixelRatio)
      paint.setPathEffect(own(kit.PathEffect.MakeDash(lengths, 0)))
    }
    canvas.drawPath(own(path.detachAndDelete()), paint)
  }

  /** Along one axis, on whole pixels. */
  line(from: Vec2, to: Vec2, color: Ink, pixels = 1): void {
    const width = this.width(pixels)
    const [x1, y1, x2, y2] = [from.x, from.y, to.x, to.y].map((place) => crisp(place, width)) as [
      number,
      number,
      number,
      number,
    ]
    this.painting.canvas.drawLine(x1, y1, x2, y2, this.stroke(color, width))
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

/** Lines of an odd width lie in the middle of pixels. */
const crisp = (place: number, width: number): number => (width % 2 === 0 ? Math.round(place) : Math.floor(place) + 0.5)

/** Every side runs along an axis, as nearly as can be seen. */
const isUpright = (corners: readonly Vec2[]): boolean =>
  corners.every(({ x, y }, index) => {
    const next = corners[(index + 1) % corners.length]!
    return Math.min(Math.abs(next.x - x), Math.abs(next.y - y)) < 0.25
  })
