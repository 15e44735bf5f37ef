import { drawInPixels, type LookFilter, type Raster, redraw } from '../drawing'

/** Twice as many pictures with each pass. */
const passes = 5

/**
 * Draws the picture out from its middle. Every pass lays it over itself, enlarged twice as far as in the one before, so that
 * a few of them do the work of many pictures.
 */
export const extrudeBlur: LookFilter = ({ values }) => {
  // Somewhat farther out, nothing of the picture would be left.
  const amount = Math.min(1, values['effect/extrude_blur/amount'])
  if (amount === 0) return undefined
  return (painting, raster) => {
    const { kit, own } = painting
    const { width, height } = raster.frame
    const whole = 1 / (1 - amount * 0.6)
    const half = own(new kit.Paint())
    half.setAlphaf(0.5)
    const other = own(new kit.Paint())
    other.setAlphaf(0.5)
    other.setBlendMode(kit.BlendMode.Plus)
    let drawn: Raster = raster
    for (let pass = 0; pass < passes; pass++) {
      const former = drawn
      const scale = whole ** (2 ** pass / 2 ** passes)
      drawn = redraw(painting, former, { reach: ((scale - 1) * Math.max(width, height)) / 2 }, (canvas) => {
        drawInPixels(painting, canvas, former, half)
        canvas.translate((width / 2) * (1 - scale), (height / 2) * (1 - scale))
        canvas.scale(scale, scale)
        drawInPixels(painting, canvas, former, other)
      })
    }
    return drawn
  }
}
