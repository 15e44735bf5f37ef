import type { CanvasKit, ImageInfo, Surface } from 'canvaskit-wasm'
import { Brush } from './Brush'
import { drawingLibrary } from './drawingLibrary'
import type { Layer } from './Ground'

export interface Size {
  readonly width: number
  readonly height: number
}

/** Paints on a surface and gives what is made of it. */
export async function onSurface<Result>(
  { width, height }: Size,
  use: (kit: CanvasKit, surface: Surface) => Result | Promise<Result>,
): Promise<Result> {
  const kit = await drawingLibrary()
  const surface = kit.MakeSurface(width, height)
  if (!surface) throw new Error(`There is no room for a picture of ${width} × ${height}.`)
  try {
    return await use(kit, surface)
  } finally {
    // Deleting it alone would leave its pixels.
    surface.dispose()
  }
}

export function paintLayers(
  kit: CanvasKit,
  surface: Surface,
  layers: readonly Layer[],
  height = surface.height(),
): void {
  const canvas = surface.getCanvas()
  canvas.save()
  canvas.scale(height / 100, height / 100)
  for (const { paint } of layers) paint(new Brush(kit, canvas))
  canvas.restore()
}

/** Four bytes a pixel. Colours either hold their opacity already, as sheets that are laid over each other want it, or stand apart. */
const infoOf = (kit: CanvasKit, { width, height }: Size, alphaType = kit.AlphaType.Unpremul): ImageInfo => ({
  width,
  height,
  colorType: kit.ColorType.RGBA_8888,
  alphaType,
  colorSpace: kit.ColorSpace.SRGB,
})

const pixelsOf = (surface: Surface, info: ImageInfo) => surface.getCanvas().readPixels(0, 0, info) as Uint8Array

const sizeOf = (surface: Surface): Size => ({ width: surface.width(), height: surface.height() })

export const readSheet = (kit: CanvasKit, surface: Surface): Uint8Array =>
  pixelsOf(surface, infoOf(kit, sizeOf(surface), kit.AlphaType.Premul))

export const readPixels = (kit: CanvasKit, surface: Surface): Uint8Array =>
  pixelsOf(surface, infoOf(kit, sizeOf(surface)))

/** Lays pixels over the whole picture. */
export function drawPixels(kit: CanvasKit, surface: Surface, pixels: Uint8Array | Uint8ClampedArray): void {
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
