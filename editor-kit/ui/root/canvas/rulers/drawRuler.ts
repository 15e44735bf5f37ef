/*
 * Paints one ruler, horizontal or vertical, onto a 2D context. The canvas is sized first, because
 * that resets the context and would undo fonts and colours set earlier. Then come the selection
 * band, the ticks and labels over it, and last the erasing of the ends, which has to find
 * everything already drawn. While the interval changes, two grids are laid over each other, and
 * marks that both have get their opacity from one of them only.
 */
import type { RulerCamera } from './rulerState'

export interface RulerTheme {
  readonly scaleBase: number
  readonly font: string
  readonly letterSpacing: string
  readonly ink: string
  readonly band: string
}

/** The ticks change over from one interval to another. */
export interface RulerFade {
  readonly fadeFromInterval?: number
  /** From 0 to 1. */
  readonly fadeProgress: number
}

export interface Ruler {
  readonly axis: 'x' | 'y'
  /** Pixels from the corner of the canvas to its end. */
  readonly length: number
  readonly camera: RulerCamera
  readonly origin: number
  readonly selection?: readonly [start: number, end: number]
  readonly theme: RulerTheme
  readonly fade: RulerFade
  readonly fadeAtEnd?: boolean
}

/** Pixels beyond the ends where a label still reaches into view. */
const reach = 20
const invisible = 0.01

/** Draws a ruler in design units. The same steps serve both axes: along the ruler, and across it. */
export function drawRuler(context: CanvasRenderingContext2D, ruler: Ruler): void {
  const { axis, length, camera, origin, selection, theme, fade, fadeAtEnd = false } = ruler
  const { zoomLevel: zoom, tickInterval } = camera
  const thickness = 6 * theme.scaleBase
  // The ruler begins behind the corner, which is as wide as the ruler is thick. With a scaleBase
  // of 4 the thickness is 24, and a length of 800 leaves 776.
  const drawn = length - thickness
  // Written as a negation so that NaN is turned away, too. A zoom of 0 would make the bounds below
  // infinite, and the loop over the ticks would never end.
  if (drawn <= 0 || !(zoom > 0) || !Number.isFinite(zoom)) return
  const isHorizontal = axis === 'x'
  sizeCanvas(context, isHorizontal ? [drawn, thickness] : [thickness, drawn])

  const centre = camera[axis]
  // The centre of the view lies at half the full length, less the corner. With centre 475, zoom 2,
  // length 800 and thickness 24, position 475 lands at pixel 376 and position 500 at 426.
  const place = (position: number) => (position - centre) * zoom + length / 2 - thickness
  const isVisible = (at: number) => at >= -reach && at <= drawn + reach
  const fillAlong = (start: number, extent: number, across: number, depth: number) =>
    isHorizontal ? context.fillRect(start, across, extent, depth) : context.fillRect(across, start, depth, extent)
  const withOpacity = (opacity: number, draw: () => void) => {
    if (opacity <= invisible) return
    context.globalAlpha = opacity
    draw()
  }

  if (selection) {
    // The selection is counted from the origin, while place expects design coordinates, so the
    // origin is added back.
    const start = place(selection[0] + origin)
    const end = place(selection[1] + origin)
    context.fillStyle = theme.band
    withOpacity(0.2, () => fillAlong(start, end - start, 0, thickness))
  }

  context.fillStyle = theme.ink
  context.font = theme.font
  context.letterSpacing = theme.letterSpacing
  context.textAlign = 'center'
  context.textBaseline = 'middle'
  // Half a pixel back puts the middle of the tick on its position. Ticks stand on the far edge:
  // size 2 with a scaleBase of 4 covers 16 to 24 across.
  const tick = (at: number, size: number, opacity: number) =>
    withOpacity(opacity, () => fillAlong(at - 0.5, 1, thickness - size * theme.scaleBase, size * theme.scaleBase))
  const label = (position: number, at: number, opacity: number) =>
    withOpacity(opacity, () => {
      // Counted from the origin, where the label reads 0.
      const text = String(Math.round(position - origin))
      context.save()
      if (isHorizontal) context.translate(at, 3 * theme.scaleBase)
      else {
        context.translate(3 * theme.scaleBase, at)
        // A quarter turn makes vertical labels read from bottom to top. The restore below undoes
        // the turn and the shift for the next mark.
        context.rotate(-Math.PI / 2)
      }
      context.fillText(text, 0, 0)
      context.restore()
    })

  // The inverse of place for pixel 0, and the next line for the pixel at the end. With the numbers
  // above they give 287 and 675.
  const first = centre + (thickness - length / 2) / zoom
  const last = centre + (thickness + drawn - length / 2) / zoom
  // The distance to the nearest multiple, in design units. One hundredth of the interval is let
  // through, since repeated adding leaves small rounding errors.
  const isMultiple = (position: number, step: number) =>
    Math.abs((position - origin) / step - Math.round((position - origin) / step)) * step <= tickInterval / 100
  /** One grid of ticks; marks that the other grid has, too, may have another opacity. */
  const drawGrid = (interval: number, opacity: number, other: { interval: number; opacity: number } | undefined) => {
    // Ticks ask with a share of 2, because the other grid also has ticks at its halves; labels ask
    // with 1, since halves have none.
    const opacityAt = (position: number, share: number) =>
      other && isMultiple(position, other.interval / share) ? other.opacity : opacity
    // Begins at or before the first position and goes up to one interval past the last, for labels
    // that reach in from outside. From 287 to 675 with origin 0 and interval 50, it runs from 250
    // to 700.
    for (
      let position = origin + Math.floor((first - origin) / interval) * interval;
      position <= last + interval;
      position += interval
    ) {
      const at = place(position)
      if (isVisible(at)) {
        tick(at, 2, opacityAt(position, 2))
        label(position, at, opacityAt(position, 1))
      }
      const half = position + interval / 2
      const halfAt = place(half)
      if (halfAt >= 0 && halfAt <= drawn) tick(halfAt, 1, opacityAt(half, 2))
    }
  }
  const { fadeFromInterval: former, fadeProgress } = fade
  if (former === undefined || fadeProgress >= 1) drawGrid(tickInterval, 1, undefined)
  else {
    // Going from 100 to 50 at a progress of 0.25, the label at 50 has opacity 0.25 and the one at
    // 100 stays at 1. The second call then draws nothing, since the new grid has all marks of the
    // former.
    drawGrid(tickInterval, fadeProgress, { interval: former, opacity: 1 })
    drawGrid(former, 1 - fadeProgress, { interval: tickInterval, opacity: 0 })
  }
  // Needed before the erasing, which would leave remains at a lower opacity.
  context.globalAlpha = 1
  fadeEdges(context, isHorizontal, drawn, thickness, fadeAtEnd)
}

function sizeCanvas(context: CanvasRenderingContext2D, [width, height]: readonly [number, number]): void {
  const { canvas } = context
  const ratio = globalThis.devicePixelRatio || 1
  canvas.style.width = `${width}px`
  canvas.style.height = `${height}px`
  // The bitmap follows the device: 776 CSS pixels at a ratio of 2 become 1552. The transform below
  // lets the rest of the drawing count in CSS pixels.
  canvas.width = Math.round(width * ratio)
  canvas.height = Math.round(height * ratio)
  context.setTransform(ratio, 0, 0, ratio, 0, 0)
  context.clearRect(0, 0, width, height)
}

/** The ruler comes out of the corner, and goes into what lies below the canvas. */
function fadeEdges(
  context: CanvasRenderingContext2D,
  isHorizontal: boolean,
  length: number,
  thickness: number,
  fadeAtEnd: boolean,
): void {
  // Takes away all at the first position and nothing at the second. At the far end the first is
  // the larger, hence the minimum for the start of the square.
  const erase = (from: number, to: number) => {
    const gradient = isHorizontal
      ? context.createLinearGradient(from, 0, to, 0)
      : context.createLinearGradient(0, from, 0, to)
    gradient.addColorStop(0, '#000')
    gradient.addColorStop(1, 'transparent')
    context.fillStyle = gradient
    const start = Math.min(from, to)
    if (isHorizontal) context.fillRect(start, 0, thickness, thickness)
    else context.fillRect(0, start, thickness, thickness)
  }
  // In this mode the gradient's opacity removes what is drawn, and its colour doesn't matter.
  context.globalCompositeOperation = 'destination-out'
  erase(0, thickness)
  if (fadeAtEnd) erase(length, length - thickness)
  context.globalCompositeOperation = 'source-over'
}
