import type { Path, TextBlob } from 'canvaskit-wasm'
import { traceOutline } from '../../appearance/traceOutline'
import { makeSurface, recordInk, withPixels } from '../../drawing'
import { flat, multiply, scaling, translation } from '../../geometry'
import type { Arranging } from './Arranging'

/** Pixels along the font size from which on nobody tells the outline from the font's own. */
const fine = 400
/** Long rows are drawn smaller. */
const mostPixels = 8e6
/** Of 255. */
const leastColor = 40

/**
 * The outlines of letters whose font can be drawn with, but not be read: drawn large, and traced. Nothing for those with colours of
 * their own.
 */
export function tracedLetters({ kit, own }: Arranging, letters: TextBlob, fontSize: number): Path | undefined {
  const paint = new kit.Paint()
  paint.setAntiAlias(true)
  const ink = recordInk(kit, (canvas) => canvas.drawTextBlob(letters, 0, 0, paint))
  const { height, width, x, y } = ink.box
  const scale = Math.min(fine / fontSize, Math.sqrt(mostPixels / (width * height || 1)))
  const size = { width: Math.ceil(width * scale) + 2, height: Math.ceil(height * scale) + 2 }
  const surface = width > 0 && height > 0 ? makeSurface(kit, size) : null
  try {
    if (!surface) return undefined
    const toPixels = multiply(translation(1, 1), multiply(scaling(scale), translation(-x, -y)))
    surface.getCanvas().concat(flat(toPixels))
    surface.getCanvas().drawPicture(ink.picture)
    surface.flush()
    const image = surface.makeImageSnapshot()
    const values = withPixels(kit, image, opacityOfBlack)
    image.delete()
    const data = values && traceOutline({ ...size, values }, { smoothing: 0.3, deviation: 0.3 })
    const outline = data ? kit.Path.MakeFromSVGString(data) : null
    if (!outline) return undefined
    const toLetters = multiply(translation(x, y), multiply(scaling(1 / scale), translation(-1, -1)))
    const path = own(new kit.PathBuilder(outline).transform(flat(toLetters)).detachAndDelete())
    outline.delete()
    return path
  } finally {
    for (const thing of [surface, ink.picture, paint]) thing?.delete()
  }
}

/** Nothing where there is another colour. */
function opacityOfBlack(pixels: Uint8Array): Uint8Array | undefined {
  const values = new Uint8Array(pixels.length / 4)
  for (let at = 0; at < pixels.length; at += 4) {
    const opacity = pixels[at + 3]!
    if (opacity > 128 && Math.max(pixels[at]!, pixels[at + 1]!, pixels[at + 2]!) > leastColor) return undefined
    values[at / 4] = opacity
  }
  return values
}
