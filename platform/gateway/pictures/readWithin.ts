import { drawingLibrary } from './drawingLibrary'
import { encodePicture, onSurface, readPixels, type Size } from './paintLayers'

interface ReadPicture extends Size {
  /** The picture within `longerSide`, four bytes a pixel. */
  readonly pixels: Size & { readonly data: Uint8Array }
  /** A part of it as a picture of its own, by shares of its sides. */
  readonly cut: (part: Readonly<Record<'x' | 'y' | 'width' | 'height', number>>) => Promise<Uint8Array>
}

/** Reads a picture with no more pixels than are needed. Nothing for what can't be read. */
export async function readWithin<Result>(
  picture: Uint8Array,
  longerSide: number,
  use: (read: ReadPicture) => Result | Promise<Result>,
): Promise<Result | undefined> {
  const kit = await drawingLibrary()
  const image = kit.MakeImageFromEncoded(picture)
  if (!image) return undefined
  const [width, height] = [image.width(), image.height()]
  const draw = (part: ReturnType<typeof kit.LTRBRect>, size: Size, isFull: boolean) =>
    onSurface(size, (_, surface) => {
      const canvas = surface.getCanvas()
      canvas.clear(kit.TRANSPARENT)
      const to = kit.LTRBRect(0, 0, size.width, size.height)
      canvas.drawImageRectOptions(image, part, to, kit.FilterMode.Linear, kit.MipmapMode.Linear, null)
      return isFull ? encodePicture(kit, surface) : readPixels(kit, surface)
    })
  try {
    const scale = Math.min(1, longerSide / Math.max(width, height))
    const small = { width: Math.ceil(width * scale), height: Math.ceil(height * scale) }
    return await use({
      width,
      height,
      pixels: { ...small, data: await draw(kit.LTRBRect(0, 0, width, height), small, false) },
      cut: (part) => {
        const [left, top] = [Math.floor(part.x * width), Math.floor(part.y * height)]
        const [right, bottom] = [Math.ceil((part.x + part.width) * width), Math.ceil((part.y + part.height) * height)]
        return draw(kit.LTRBRect(left, top, right, bottom), { width: right - left, height: bottom - top }, true)
      },
    })
  } finally {
    image.delete()
  }
}
