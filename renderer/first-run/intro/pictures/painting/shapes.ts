/** Pictures are painted this many times larger than they are kept. */
export const oversampling = 3

export interface Point {
  readonly x: number
  readonly y: number
}

export const grey = (level: number, alpha = 1) => {
  const value = Math.round(255 * Math.min(1, Math.max(0, level)))
  return `rgba(${value}, ${value}, ${value}, ${alpha})`
}

/** Grey that changes along a line, by levels at shares of its length. */
export function shade(
  canvas: CanvasRenderingContext2D,
  from: Point,
  to: Point,
  levels: readonly (readonly [share: number, level: number])[],
): CanvasGradient {
  // Off screen, this canvas scales a gradient once more than everything else.
  const scale = 1 / oversampling
  const gradient = canvas.createLinearGradient(from.x * scale, from.y * scale, to.x * scale, to.y * scale)
  for (const [share, level] of levels) gradient.addColorStop(share, grey(level))
  return gradient
}

export function fillDisc(canvas: CanvasRenderingContext2D, x: number, y: number, radius: number, color: string): void {
  canvas.fillStyle = color
  canvas.beginPath()
  canvas.arc(x, y, radius, 0, 2 * Math.PI)
  canvas.fill()
}

/** A closed shape with corners. */
export function fillPolygon(
  canvas: CanvasRenderingContext2D,
  corners: readonly Point[],
  fill: string | CanvasGradient,
): void {
  canvas.fillStyle = fill
  canvas.beginPath()
  for (const { x, y } of corners) canvas.lineTo(x, y)
  canvas.closePath()
  canvas.fill()
}

/** The point at `t` (0 to 1) of a smooth line through all the given points. */
export function alongCurve(points: readonly Point[], t: number): Point {
  const position = Math.min(points.length - 1.000_001, Math.max(0, t * (points.length - 1)))
  const i = Math.floor(position)
  const u = position - i
  const at = (index: number) => points[Math.min(points.length - 1, Math.max(0, index))]
  const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)]
  const blend = (p: number, q: number, r: number, s: number) =>
    q + 0.5 * u * (r - p + u * (2 * p - 5 * q + 4 * r - s + u * (3 * (q - r) + s - p)))
  return { x: blend(a.x, b.x, c.x, d.x), y: blend(a.y, b.y, c.y, d.y) }
}
