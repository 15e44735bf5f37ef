import type { Image } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import type { PDFRef } from 'pdf-lib'
import { withPixels } from '../../drawing'
import type { Engine } from '../../Engine'
import { printedColors, printedJpeg, printedOpacity } from './PrintedPixels'
import type { PrintFile } from './PrintFile'
import { readJpeg } from './readJpeg'

/** Of a hundred, for photos that were JPEGs before and have to become smaller: nobody sees what that takes from them. */
const photoQuality = 0.95

/** The pictures of one PDF, each of which is there once, however often it is used. */
export class PrintedPictures {
  private readonly written = new WeakMap<Image, Promise<PDFRef>>()
  private readonly solid = new WeakMap<Image, boolean>()

  constructor(
    private readonly engine: Engine,
    private readonly file: PrintFile,
    private readonly options: NativeExportOptions,
  ) {}

  /** `address` is that of the file behind it. */
  refOf(image: Image, address?: string): Promise<PDFRef> {
    const written = this.written.get(image) ?? this.write(image, address)
    this.written.set(image, written)
    return written
  }

  /** Nothing can be seen through it. */
  isSolid(image: Image): boolean {
    const isSolid = this.solid.get(image) ?? withPixels(this.engine.kit, image, isOpaque)
    this.solid.set(image, isSolid)
    return isSolid
  }

  private async write(image: Image, address: string | undefined): Promise<PDFRef> {
    const { engine, file, options } = this
    const { kit, resources } = engine
    if (!this.isSolid(image)) {
      // JPEGs know no transparency, and would mix its edges with black.
      const exact = await printedColors(kit, image, { ...options, pdfImageQuality: 1 })
      return file.picture(exact, await printedOpacity(kit, image))
    }
    const isExact = options.pdfImageQuality >= 1 && !options.exportPdfWithDeviceCMYK
    // Its pixels are there, whatever has become of the file since.
    const bytes = isExact && address ? await resources.read(address).catch(() => undefined) : undefined
    const photo = bytes && readJpeg(bytes)
    if (!photo) return file.picture(await printedColors(kit, image, options))
    if (photo.width === image.width() && photo.height === image.height()) return file.picture(printedJpeg(bytes, photo))
    return file.picture(await printedColors(kit, image, { ...options, pdfImageQuality: photoQuality }))
  }
}

function isOpaque(pixels: Uint8Array): boolean {
  for (let at = 3; at < pixels.length; at += 4) if (pixels[at] !== 255) return false
  return true
}
