import type { CanvasKit } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import type { Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import { packPixels } from '../packPixels'
import { type DrawnPixels, type Inks, type PlainPixels, plainPixels } from '../plainPixels'
import type { JpegFile } from './plainJpeg'
import type { Plates } from './platesFor'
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
  picture: DrawnPixels,
  { exportPdfWithDeviceCMYK: isCmyk, pdfImageQuality: quality }: NativeExportOptions,
): Promise<PrintedPixels> {
  if (quality < 1 && !isCmyk)
    return printedJpeg(jpegOf(kit, picture, quality), { ...sizeOf(picture), inks: 'DeviceRGB' })
  const inks = isCmyk ? 'DeviceCMYK' : 'DeviceRGB'
  return packed(plainPixels(picture, inks), inks)
}

function jpegOf(kit: CanvasKit, { height, pixels, width }: DrawnPixels, quality: number): Uint8Array {
  const { AlphaType, ColorSpace, ColorType, ImageFormat } = kit
  const form = {
    width,
    height,
    colorType: ColorType.RGBA_8888,
    alphaType: AlphaType.Unpremul,
    colorSpace: ColorSpace.SRGB,
  }
  const image = kit.MakeImage(form, pixels, width * 4)
  const bytes = image?.encodeToBytes(ImageFormat.JPEG, Math.max(1, Math.round(quality * 100)))
  image?.delete()
  if (!bytes) throw new Failure('The picture could not be written.')
  return bytes
}

/** As it is. */
export const printedJpeg = (bytes: Uint8Array, { inks, ...size }: JpegFile): PrintedPixels => ({
  bytes,
  inks,
  entries: { ...entriesOf(size), Filter: 'DCTDecode' },
})

export async function printedPlates({ named, pixels, spots }: Plates): Promise<PrintedPixels> {
  return {
    ...(await packed(pixels, 'DeviceCMYK')),
    ...(spots.length > 0 && { spots }),
    ...(named && { named: await packed(named, 'DeviceCMYK') }),
  }
}

export const printedOpacity = (picture: DrawnPixels): Promise<PrintedPixels> =>
  packed(plainPixels(picture, 'DeviceGray'), 'DeviceGray')

const sizeOf = ({ height, width }: Size): Size => ({ width, height })

const entriesOf = ({ width, height }: Size) => ({
  Type: 'XObject',
  Subtype: 'Image',
  Width: width,
  Height: height,
  BitsPerComponent: 8,
  // A picture that is shown large has no squares on the canvas either.
  Interpolate: true,
})

/**
 * This engine knows no press: its four inks are colours of the screen after a plain formula. The mark tells programs that know one
 * that they may mix them anew.
 */
const screenMark = { TRV_ScreenColors: true }

async function packed(pixels: PlainPixels, inks: Inks): Promise<PrintedPixels> {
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
