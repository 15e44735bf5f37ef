import type { CanvasKit, Image } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import type { PDFRef } from 'pdf-lib'
import { withPixels } from '../../drawing'
import { printedColors, printedOpacity } from './PrintedPixels'
import type { PrintFile } from './PrintFile'

/** The pictures of one PDF, each of which is there once, however often it is used. */
export class PrintedPictures {
  private readonly written = new WeakMap<Image, Promise<PDFRef>>()
  private readonly solid = new WeakMap<Image, boolean>()

  constructor(
    private readonly kit: CanvasKit,
    private readonly file: PrintFile,
    private readonly options: NativeExportOptions,
  ) {}

  refOf(image: Image): Promise<PDFRef> {
    const written = this.written.get(image) ?? this.write(image)
    this.written.set(image, written)
    return written
  }

  /** Nothing can be seen through it. */
  isSolid(image: Image): boolean {
    const isSolid = this.solid.get(image) ?? withPixels(this.kit, image, isOpaque)
    this.solid.set(image, isSolid)
    return isSolid
  }

  private async write(image: Image): Promise<PDFRef> {
    const { file, kit, options } = this
    if (this.isSolid(image)) return file.picture(await printedColors(kit, image, options))
    // JPEGs know no transparency, and would mix its edges with black.
    const exact = await printedColors(kit, image, { ...options, pdfImageQuality: 1 })
    return file.picture(exact, await printedOpacity(kit, image))
  }
}

function isOpaque(pixels: Uint8Array): boolean {
  for (let at = 3; at < pixels.length; at += 4) if (pixels[at] !== 255) return false
  return true
}
