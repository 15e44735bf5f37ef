/**
 * Draws the basic strokes and fills from which the marks are made, in whatever colours the context
 * holds at the time. The outlines set their own width and dash in each call and leave them set, so
 * a later bare `stroke` inherits them. Opacity, by contrast, is put back after use.
 */
type Context = CanvasRenderingContext2D

const solid: readonly number[] = []

interface LineLook {
  readonly width?: number
  readonly dash?: readonly number[]
}

export function line(
  context: Context,
  [x1, y1, x2, y2]: readonly [number, number, number, number],
  look: LineLook = {},
): void {
  context.lineWidth = look.width ?? 1
  // Set even for a solid line, or the dashes of an earlier call would carry over.
  context.setLineDash([...(look.dash ?? solid)])
  context.beginPath()
  context.moveTo(x1, y1)
  context.lineTo(x2, y2)
  context.stroke()
}

export function dot(context: Context, x: number, y: number, radius: number): void {
  context.beginPath()
  context.arc(x, y, radius, 0, Math.PI * 2)
  context.fill()
}

export function circle(context: Context, x: number, y: number, radius: number, look: LineLook = {}): void {
  context.lineWidth = look.width ?? 1
  context.setLineDash([...(look.dash ?? solid)])
  context.beginPath()
  context.arc(x, y, radius, 0, Math.PI * 2)
  context.stroke()
}

/**
 * `arm` reaches from the centre to one tip, so an arm of 10 makes a cross 20 wide.
 */
export function plus(context: Context, x: number, y: number, arm: number, width = 1): void {
  line(context, [x - arm, y, x + arm, y], { width })
  line(context, [x, y - arm, x, y + arm], { width })
}

/** Paints at a share of the current opacity. */
export function faded(context: Context, share: number, paint: () => void): void {
  const alpha = context.globalAlpha
  // Multiplying keeps the mark's own fading: a share of 0.5 within 0.8 paints at 0.4.
  context.globalAlpha = alpha * share
  paint()
  context.globalAlpha = alpha
}

/** A horizontal gradient between the two ends of a box `width` wide; it begins at the left end for 1, at the right for -1. */
export function sweep(
  context: Context,
  width: number,
  direction: number,
  stops: readonly (readonly [offset: number, color: string])[],
): CanvasGradient {
  // The box has to be centred on x = 0: a width of 200 runs from -100 to 100, or back for -1.
  const gradient = context.createLinearGradient((-direction * width) / 2, 0, (direction * width) / 2, 0)
  for (const [offset, color] of stops) gradient.addColorStop(offset, color)
  return gradient
}
