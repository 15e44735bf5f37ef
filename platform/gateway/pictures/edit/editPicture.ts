import type { CanvasKit, Image, Surface } from 'canvaskit-wasm'
import { Brush } from '../Brush'
import { colorsIn, hasLight, paletteFor } from '../colors'
import { composeGround, composeThings } from '../composePicture'
import { breathe, encodePicture, onSurface, paintLayers, readPixels, type Size, writePixels } from '../paintLayers'
import { numbersFrom } from '../random'
import { within } from '../sizes'
import { inLight, lookFor } from './looks'
import { type Channels, type Look, Raster } from './Raster'

interface EditOrder {
  readonly prompt: string
  readonly seed: number
  readonly images: readonly Image[]
}

/** Changes given pictures as the prompt says. The result is as large as the first of them. */
export function editPicture({ prompt, seed, images }: EditOrder, signal: AbortSignal): Promise<Uint8Array> {
  const size = within({ width: images[0].width(), height: images[0].height() })
  const order = { prompt, seed, ratio: size.width / size.height }
  return onSurface(size, async (kit, surface) => {
    const brush = new Brush(kit, surface.getCanvas())
    if (/\bback(?:ground|drop)\b/i.test(prompt)) {
      await paintLayers(kit, surface, composeGround(order), signal)
      layOut(brush, images, size, true)
      return encodePicture(kit, surface)
    }
    layOut(brush, images, size, false)
    const look = lookFor(prompt)
    const things = /\b(?:add|put|place|include|insert|with)\b/i.test(prompt) ? composeThings(order) : []
    if (look) await repaint(kit, surface, look, signal)
    // A wish that says nothing known still brings a picture that looks new.
    const saysNothing = !look && things.length === 0
    if (saysNothing || hasLight(prompt) || colorsIn(prompt).length > 0) {
      const palette = paletteFor(prompt, numbersFrom(seed))
      // At night even what is bright is dark; but only if that was asked for.
      const strength = palette.hasStars && hasLight(prompt) ? 0.8 : 0.5
      await repaint(kit, surface, inLight(palette, strength), signal)
    }
    await paintLayers(kit, surface, things, signal)
    return encodePicture(kit, surface)
  })
}

/** One picture fills the place; several stand side by side and go over into each other. Cut out, only what is in the middle stays. */
function layOut(brush: Brush, images: readonly Image[], { width, height }: Size, isCutOut: boolean): void {
  const part = width / images.length
  for (const [index, image] of images.entries()) {
    const seam = index > 0 ? part * 0.3 : 0
    const left = index * part - seam
    brush.group(() => {
      brush.image(image, left, 0, part + seam, height)
      if (seam > 0)
        brush.keep(() => {
          brush.box(left, 0, seam, height, { across: ['#00000000', '#000000'] })
          brush.box(left + seam, 0, part, height, '#000000')
        })
      if (isCutOut)
        brush.keep(() =>
          brush.oval(left + (part + seam) / 2, height * 0.56, part * 0.33, height * 0.38, '#000000', {
            blur: Math.min(part, height) * 0.035,
          }),
        )
    })
  }
}

async function repaint(kit: CanvasKit, surface: Surface, look: Look, signal: AbortSignal): Promise<void> {
  const [width, height] = [surface.width(), surface.height()]
  const paint = look(new Raster(readPixels(kit, surface), { width, height }))
  const pixels = new Uint8Array(width * height * 4).fill(255)
  const color: Channels = [0, 0, 0]
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      paint(x, y, color)
      const at = (y * width + x) * 4
      for (let channel = 0; channel < 3; channel++) pixels[at + channel] = color[channel]
    }
    if (y % 32 === 0) await breathe(signal)
  }
  writePixels(kit, surface, pixels)
}
