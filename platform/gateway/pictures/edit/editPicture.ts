/*
 * Carries out what `readWish` made of a prompt, on one surface and in a fixed order: lay out the
 * pictures, lift the subject, replace the ground, repaint, add things, put the subject back.
 * Because the subject is lifted first and drawn last, an edit meant for the ground leaves it as it
 * was. The mask that separates both is taken from the file if it has one, and goes into the new
 * file again.
 */
import type { CanvasKit, Image, Surface } from 'canvaskit-wasm'
import { Brush } from '../Brush'
import { paletteFor } from '../colors'
import { composeGround, composeThings } from '../composePicture'
import type { GivenPicture } from '../givenPictures'
import { drawPixels, encodePicture, onSurface, paintLayers, readPixels, type Size } from '../paintLayers'
import { numbersFrom } from '../random'
import { within } from '../sizes'
import { keepForeground, keptForeground } from './keptForeground'
import { findSubject, liftSubject } from './liftSubject'
import { inLight } from './looks'
import { type Channels, type Look, Raster } from './Raster'
import { readWish } from './readWish'

interface EditOrder {
  readonly prompt: string
  readonly seed: number
  readonly pictures: readonly [GivenPicture, ...GivenPicture[]]
}

/** Changes given pictures as the prompt says. The result is as large as the first of them. */
export function editPicture({ prompt, seed, pictures }: EditOrder): Promise<Uint8Array> {
  // A refused prompt throws here, before any surface exists, and as a plain throw instead of a
  // rejected promise.
  const { isForGround, newGround, looks = [], light, things } = readWish(prompt, pictures.length)
  const [{ image, file }] = pictures
  const size = within({ width: image.width(), height: image.height() })
  const orderOf = (words: string) => ({ prompt: words, seed, ratio: size.width / size.height })
  return onSurface(size, async (kit, surface) => {
    const canvas = surface.getCanvas()
    layOut(
      new Brush(kit, canvas),
      pictures.map(({ image }) => image),
      size,
    )
    // A stored mask fits only if it has one byte for each pixel of the result, so scaling the
    // picture drops it. It is read even when the edit is not for the ground, so that it lives on
    // in the new file.
    let mask = pictures.length === 1 ? keptForeground(file, size.width * size.height) : undefined
    let subject: Uint8ClampedArray | undefined
    if (isForGround) {
      const picture = { ...size, data: new Uint8ClampedArray(readPixels(kit, surface)) }
      mask ??= await findSubject(picture)
      subject = liftSubject(picture, mask)
    }
    if (newGround) {
      canvas.clear(kit.TRANSPARENT)
      if (newGround !== 'nothing') {
        if ('color' in newGround) canvas.clear(kit.parseColorString(newGround.color))
        else paintLayers(kit, surface, composeGround(orderOf(newGround.scene)))
      }
    }
    for (const look of looks) repaint(kit, surface, look)
    if (light) {
      const palette = paletteFor(light, numbersFrom(seed))
      // At night even what is bright is dark.
      repaint(kit, surface, inLight(palette, palette.hasStars ? 0.8 : 0.5))
    }
    if (things) paintLayers(kit, surface, composeThings(orderOf(things)))
    if (subject) drawPixels(kit, surface, subject)
    const edited = encodePicture(kit, surface)
    // What has been added stands before the ground as well.
    return mask && !things ? keepForeground(edited, mask) : edited
  })
}

/** One picture fills the place; several stand side by side and go over into each other. */
function layOut(brush: Brush, images: readonly Image[], { width, height }: Size): void {
  // Two pictures on a width of 1000: the first covers 0 to 500, the second 350 to 1000, fading in
  // up to 500.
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
    })
  }
}

/** Gives each pixel a new colour. What is clear stays so. */
function repaint(kit: CanvasKit, surface: Surface, look: Look): void {
  const [width, height] = [surface.width(), surface.height()]
  const given = readPixels(kit, surface)
  const paint = look(new Raster(given, { width, height }))
  // A copy, since looks read neighbours that must still have their old colours. It clamps too: 240
  // + 35 becomes 255.
  const pixels = new Uint8ClampedArray(given)
  const color: Channels = [0, 0, 0]
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      paint(x, y, color)
      // Only three bytes are written, so the opacity stays.
      pixels.set(color, (y * width + x) * 4)
    }
  // Without this, the old pixels would show through wherever the new ones are partly clear.
  surface.getCanvas().clear(kit.TRANSPARENT)
  drawPixels(kit, surface, pixels)
}
