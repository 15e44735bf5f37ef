import type { Image } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import type { PDFRef } from 'pdf-lib'
import { readPixels, withPixels } from '../../drawing'
import type { Engine } from '../../Engine'
import { type DrawnPixels, isOpaque } from '../plainPixels'
import { type PrintedPixels, printedColors, printedJpeg, printedOpacity } from './PrintedPixels'
import type { PrintFile } from './PrintFile'
import { plainJpeg } from './plainJpeg'

/** Of a hundred, for photos that were JPEGs before and have to become smaller: nobody sees what that takes from them. */
const photoQuality = 0.95

interface Photo {
  readonly ref: PDFRef
  readonly width: number
  readonly colors: PrintedPixels
  readonly opacity?: PrintedPixels
}

/** The pictures of one PDF, each of which is there once, however often it is used. */
export class PrintedPictures {
  /** By the address of their file, each in the largest size that any page has shown so far. */
  private readonly photos = new Map<string, Photo>()
  private readonly solid = new WeakMap<Image, boolean>()

  constructor(
    private readonly engine: Engine,
    private readonly file: PrintFile,
    private readonly options: NativeExportOptions,
  ) {}

  /** `address` is that of the file behind it. */
  async refOf(image: Image, address: string | undefined): Promise<PDFRef> {
    if (!address) return this.add(this.pixelsOf(image))
    const known = this.photos.get(address)
    if (known && known.width >= image.width()) return known.ref
    const ref = known?.ref ?? this.file.context.nextRef()
    const printed = await this.print(image, address)
    this.photos.set(address, { ref, width: image.width(), ...printed })
    return ref
  }

  /** Writes what was drawn for this file alone. */
  async add(picture: DrawnPixels): Promise<PDFRef> {
    const { colors, opacity } = await this.printPixels(picture)
    return this.file.picture(colors, opacity)
  }

  /** Nothing can be seen through it. */
  isSolid(image: Image): boolean {
    const isSolid = this.solid.get(image) ?? withPixels(this.engine.kit, image, isOpaque)
    this.solid.set(image, isSolid)
    return isSolid
  }

  /** Writes the photos, once no page needs a larger one. */
  finish(): void {
    for (const { colors, opacity, ref } of this.photos.values()) this.file.picture(colors, opacity, ref)
  }

  private async print(image: Image, address: string): Promise<Pick<Photo, 'colors' | 'opacity'>> {
    const { engine, options } = this
    const isExact = options.pdfImageQuality >= 1 && !options.exportPdfWithDeviceCMYK
    // Its pixels are there, whatever has become of the file since.
    const bytes = isExact ? await engine.resources.read(address).catch(() => undefined) : undefined
    const photo = bytes && plainJpeg(bytes)
    if (!photo) return this.printPixels(this.pixelsOf(image))
    if (photo.width === image.width() && photo.height === image.height())
      return { colors: printedJpeg(photo.bytes, photo) }
    return this.printPixels(this.pixelsOf(image), photoQuality)
  }

  private async printPixels(
    picture: DrawnPixels,
    pdfImageQuality = this.options.pdfImageQuality,
  ): Promise<Pick<Photo, 'colors' | 'opacity'>> {
    const { engine, options } = this
    if (isOpaque(picture.pixels))
      return { colors: await printedColors(engine.kit, picture, { ...options, pdfImageQuality }) }
    // JPEGs know no transparency, and would mix its edges with black.
    const colors = await printedColors(engine.kit, evened(picture), { ...options, pdfImageQuality: 1 })
    return { colors, opacity: await printedOpacity(picture) }
  }

  private pixelsOf(image: Image): DrawnPixels {
    return { pixels: readPixels(this.engine.kit, image), width: image.width(), height: image.height() }
  }
}

/** A shadow differs in its opacity alone: colours that were rounded while they were thin pack badly. */
function evened(picture: DrawnPixels): DrawnPixels {
  const { pixels } = picture
  let densest = 0
  for (let at = 0; at < pixels.length; at += 4) if (pixels[at + 3]! > pixels[densest + 3]!) densest = at
  const color = pixels.slice(densest, densest + 4)
  for (let at = 0; at < pixels.length; at += 4) {
    const opacity = pixels[at + 3]!
    if (opacity === 0) continue
    const slack = 255 / opacity + 1
    for (let channel = 0; channel < 3; channel++)
      if (Math.abs(pixels[at + channel]! - color[channel]!) > slack) return picture
  }
  const [whole = 0] = new Uint32Array(color.buffer)
  return { ...picture, pixels: new Uint8Array(new Uint32Array(pixels.length / 4).fill(whole).buffer) }
}
