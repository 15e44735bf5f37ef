import type { CanvasKit, ImageInfo, Surface } from 'canvaskit-wasm'
import { Brush } from './Brush'
import { drawingLibrary } from './drawingLibrary'
import type { Layer } from './grounds'

export interface Size {
  readonly width: number
  readonly height: number
}

/** Lets the host answer others between two pieces of work, and ends the work when nobody waits for it. */
export async function breathe(signal: AbortSignal): Promise<void> {
  await new Promise((resolve) => setImmediate(resolve))
  signal.throwIfAborted()
}

/** Paints on a surface and gives what is made of it. */
export async function onSurface<Result>(
  { width, height }: Size,
  use: (kit: CanvasKit, surface: Surface) => Promise<Result>,
): Promise<Result> {
  const kit = await drawingLibrary()
  const surface = kit.MakeSurface(width, height)
  if (!surface) throw new Error(`There is no room for a picture of ${width} × ${height}.`)
  try {
    return await use(kit, surface)
  } finally {
    surface.delete()
  }
}

export async function paintLayers(
  kit: CanvasKit,
  surface: Surface,
  layers: readonly Layer[],
  signal: AbortSignal,
  height = surface.height(),
): Promise<void> {
  const canvas = surface.getCanvas()
  canvas.save()
  canvas.scale(height / 100, height / 100)
  for (const { paint } of layers) {
    paint(new Brush(kit, canvas))
    await breathe(signal)
  }
  canvas.restore()
}

/** Four bytes a pixel. Opacity is in the colours already, which makes no difference where all is opaque. */
const infoOf = (kit: CanvasKit, { width, height }: Size): ImageInfo => ({
  width,
  height,
  colorType: kit.ColorType.RGBA_8888,
  alphaType: kit.AlphaType.Premul,
  colorSpace: kit.ColorSpace.SRGB,
})

const sizeOf = (surface: Surface): Size => ({ width: surface.width(), height: surface.height() })

export const readPixels = (kit: CanvasKit, surface: Surface): Uint8Array =>
  surface.getCanvas().readPixels(0, 0, infoOf(kit, sizeOf(surface))) as Uint8Array

/** Puts pixels in the place of the whole picture. */
export function writePixels(kit: CanvasKit, surface: Surface, pixels: Uint8Array): void {
  const image = kit.MakeImage(infoOf(kit, sizeOf(surface)), pixels, surface.width() * 4)
  if (image) surface.getCanvas().drawImage(image, 0, 0)
  image?.delete()
}

export function encodePicture(kit: CanvasKit, surface: Surface): Uint8Array {
  const image = surface.makeImageSnapshot()
  const bytes = image.encodeToBytes(kit.ImageFormat.PNG, 100)
  image.delete()
  if (!bytes) throw new Error('The picture can’t be written.')
  return bytes
}
