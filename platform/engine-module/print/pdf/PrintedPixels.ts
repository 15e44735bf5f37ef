import type { CanvasKit, Image } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import { withPixels } from '../../drawing'
import type { Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import { packPixels } from '../packPixels'
import { type Inks, type PlainPixels, plainPixels } from '../plainPixels'
import type { Plates } from './plates'
import type { JpegFile } from './readJpeg'
import type { SpotInk } from './SpotInk'

/** A picture as it lies in a PDF. */
export interface PrintedPixels {
  readonly bytes: Uint8Array
  readonly inks: Inks
  /** Inks of their own that follow those in each pixel. */
  readonly spots?: readonly SpotInk[]
  /** How much of the four common inks comes from colours that name it. */
  readonly named?: PrintedPixels
  readonly entries: Readonly<Record<string, string | number | boolean | Record<string, number>>>
}

/** Below full quality as a JPEG, which this engine can't write in printing inks. */
export async function printedColors(
  kit: CanvasKit,
  image: Image,
  { exportPdfWithDeviceCMYK: isCmyk, pdfImageQuality: quality }: NativeExportOptions,
): Promise<PrintedPixels> {
  if (quality >= 1 || isCmyk) return packed(kit, image, isCmyk ? 'DeviceCMYK' : 'DeviceRGB')
  const bytes = image.encodeToBytes(kit.ImageFormat.JPEG, Math.max(1, Math.round(quality * 100)))
  if (!bytes) throw new Failure('The picture could not be written.')
  return printedJpeg(bytes, { ...sizeOf(image), inks: 'DeviceRGB' })
}

/** As it is. */
export const printedJpeg = (bytes: Uint8Array, { inks, ...size }: JpegFile): PrintedPixels => ({
  bytes,
  inks,
  entries: { ...entriesOf(size), Filter: 'DCTDecode' },
})

export async function printedPlates({ named, pixels }: Plates, spots: readonly SpotInk[]): Promise<PrintedPixels> {
  const printed = await packedInks(pixels, 'DeviceCMYK')
  return {
    ...printed,
    ...(spots.length > 0 && { spots }),
    ...(named && { named: await packedInks(named, 'DeviceCMYK') }),
  }
}

export const printedOpacity = (kit: CanvasKit, image: Image): Promise<PrintedPixels> => packed(kit, image, 'DeviceGray')

const sizeOf = (image: Image): Size => ({ width: image.width(), height: image.height() })

const entriesOf = ({ width, height }: Size) => ({
  Type: 'XObject',
  Subtype: 'Image',
  Width: width,
  Height: height,
  BitsPerComponent: 8,
})

async function packed(kit: CanvasKit, image: Image, inks: Inks): Promise<PrintedPixels> {
  return packedInks(
    withPixels(kit, image, (pixels) => plainPixels(pixels, sizeOf(image), inks)),
    inks,
  )
}

/**
 * This engine knows no press: its four inks are colours of the screen after a plain formula. The mark tells programs that know one
 * that they may mix them anew.
 */
const screenMark = { TRV_ScreenColors: true }

async function packedInks(pixels: PlainPixels, inks: Inks): Promise<PrintedPixels> {
  const parameters = { Predictor: 15, Colors: pixels.depth, BitsPerComponent: 8, Columns: pixels.width }
  return {
    bytes: await packPixels(pixels),
    inks,
    entries: {
      ...entriesOf(pixels),
      Filter: 'FlateDecode',
      DecodeParms: parameters,
      ...(inks === 'DeviceCMYK' && screenMark),
    },
  }
}
