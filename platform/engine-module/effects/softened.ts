import { drawInPixels, type Painting, pixelsOf, type Raster, redraw, withSmallerCopies } from '../drawing'
import { blurReach } from './Shading'

/** The sigma, in its own pixels, with which a blurred picture looks smooth. */
const smooth = 3

/** A blurred copy. The sigma is in pixels of the frame. */
export function softened(painting: Painting, raster: Raster, sigma: number): Raster {
  if (sigma < 0.2) return raster
  const { kit, own } = painting
  const paint = own(new kit.Paint())
  const beyond = raster.isFramed ? kit.TileMode.Clamp : kit.TileMode.Decal
  paint.setImageFilter(own(kit.ImageFilter.MakeBlur(sigma, sigma, beyond, null)))
  const step = 2 ** Math.max(0, Math.floor(Math.log2(sigma / smooth)))
  const source = step > 1 ? withSmallerCopies(painting, raster) : raster
  return redraw(painting, raster, { reach: blurReach(sigma), grain: { x: step, y: step } }, (canvas) => {
    if (!raster.isFramed) return drawInPixels(painting, canvas, source, paint)
    // Coarse pixels at the rim reach beyond the picture. It goes on there, or its edges would become clear.
    paint.setShader(pixelsOf(painting, source))
    canvas.drawPaint(paint)
  })
}
