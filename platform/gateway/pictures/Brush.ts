import type { Canvas, CanvasKit, Image, Paint, Path } from 'canvaskit-wasm'
import type { Color } from './colors'

/**
 * One colour, or several that go over into each other: from the shape's top to its foot, from its left to its right, or from its
 * middle to its edge.
 */
export type Fill =
  | Color
  | { readonly down: readonly Color[] }
  | { readonly across: readonly Color[] }
  | { readonly outward: readonly Color[] }

export interface Look {
  readonly opacity?: number
  /** How far the edge fades, in the units of the drawing. */
  readonly blur?: number
  /** Draws a line of this width instead of a filled shape. */
  readonly line?: number
}

/** Paints shapes that are given as SVG paths, and frees what the drawing library needs for each. */
export class Brush {
  constructor(
    private readonly kit: CanvasKit,
    private readonly canvas: Canvas,
  ) {}

  path(outline: string, fill: Fill, look?: Look): void {
    const path = this.kit.Path.MakeFromSVGString(outline)
    if (path) this.paint(path, fill, look)
  }

  polygon(points: readonly (readonly [x: number, y: number])[], fill: Fill, look?: Look): void {
    const builder = new this.kit.PathBuilder()
    builder.addPolygon(points.flat(), true)
    this.paint(builder.detachAndDelete(), fill, look)
  }

  oval(x: number, y: number, radiusX: number, radiusY: number, fill: Fill, look?: Look): void {
    const builder = new this.kit.PathBuilder()
    builder.addOval([x - radiusX, y - radiusY, x + radiusX, y + radiusY])
    this.paint(builder.detachAndDelete(), fill, look)
  }

  circle(x: number, y: number, radius: number, fill: Fill, look?: Look): void {
    this.oval(x, y, radius, radius, fill, look)
  }

  box(
    x: number,
    y: number,
    width: number,
    height: number,
    fill: Fill,
    look?: Look & { readonly round?: number },
  ): void {
    const builder = new this.kit.PathBuilder()
    const round = look?.round ?? 0
    builder.addRRect(this.kit.RRectXY([x, y, x + width, y + height], round, round))
    this.paint(builder.detachAndDelete(), fill, look)
  }

  /** Fills a place with the middle of a picture. */
  image(image: Image, x: number, y: number, width: number, height: number): void {
    const { kit } = this
    const scale = Math.max(width / image.width(), height / image.height())
    const [seenWidth, seenHeight] = [width / scale, height / scale]
    const left = (image.width() - seenWidth) / 2
    const top = (image.height() - seenHeight) / 2
    const paint = new kit.Paint()
    const [from, to] = [kit.XYWHRect(left, top, seenWidth, seenHeight), kit.XYWHRect(x, y, width, height)]
    this.canvas.drawImageRectOptions(image, from, to, kit.FilterMode.Linear, kit.MipmapMode.Linear, paint)
    paint.delete()
  }

  /** Draws what belongs together, so that `keep` concerns nothing else. */
  group(draw: () => void): void {
    this.canvas.saveLayer()
    draw()
    this.canvas.restore()
  }

  /** Leaves of a group only what these shapes cover. */
  keep(draw: () => void): void {
    const paint = new this.kit.Paint()
    paint.setBlendMode(this.kit.BlendMode.DstIn)
    this.canvas.saveLayer(paint)
    draw()
    this.canvas.restore()
    paint.delete()
  }

  /** Draws something of its own size at a place, turned by so many degrees. */
  at(x: number, y: number, scale: number, draw: () => void, turn = 0): void {
    this.canvas.save()
    this.canvas.translate(x, y)
    this.canvas.rotate(turn, 0, 0)
    this.canvas.scale(scale, scale)
    draw()
    this.canvas.restore()
  }

  /** Draws something at a place, turned by so many degrees. */
  turned(x: number, y: number, turn: number, draw: () => void): void {
    this.at(x, y, 1, draw, turn)
  }

  /** Draws something as it is, and as it looks in a mirror at 0. */
  mirrored(draw: () => void): void {
    draw()
    this.canvas.save()
    this.canvas.scale(-1, 1)
    draw()
    this.canvas.restore()
  }

  /** Draws something so many times, evenly turned around a place. */
  around(x: number, y: number, count: number, draw: () => void): void {
    for (let copy = 0; copy < count; copy++) this.turned(x, y, (copy * 360) / count, draw)
  }

  private paint(path: Path, fill: Fill, { opacity = 1, blur = 0, line }: Look = {}): void {
    const { kit } = this
    const paint = new kit.Paint()
    paint.setAntiAlias(true)
    const shader = this.setFill(paint, fill, path)
    paint.setAlphaf(opacity)
    const filter = blur > 0 ? kit.MaskFilter.MakeBlur(kit.BlurStyle.Normal, blur, true) : null
    paint.setMaskFilter(filter)
    if (line !== undefined) {
      paint.setStyle(kit.PaintStyle.Stroke)
      paint.setStrokeWidth(line)
      paint.setStrokeCap(kit.StrokeCap.Round)
      paint.setStrokeJoin(kit.StrokeJoin.Round)
    }
    this.canvas.drawPath(path, paint)
    for (const used of [shader, filter, paint, path]) used?.delete()
  }

  private setFill(paint: Paint, fill: Fill, path: Path) {
    const { kit } = this
    if (typeof fill === 'string') {
      paint.setColor(kit.parseColorString(fill))
      return undefined
    }
    const [left = 0, top = 0, right = 0, bottom = 0] = path.getBounds()
    const [[way, colors] = ['down', []]] = Object.entries<readonly Color[]>(fill)
    const parsed = colors.map((color) => kit.parseColorString(color))
    const end: [number, number] = way === 'down' ? [left, bottom] : [right, top]
    const shader =
      way === 'outward'
        ? kit.Shader.MakeRadialGradient([0, 0], 1, parsed, null, kit.TileMode.Clamp, [
            ...[(right - left) / 2, 0, (left + right) / 2],
            ...[0, (bottom - top) / 2, (top + bottom) / 2],
            ...[0, 0, 1],
          ])
        : kit.Shader.MakeLinearGradient([left, top], end, parsed, null, kit.TileMode.Clamp)
    paint.setShader(shader)
    return shader
  }
}
