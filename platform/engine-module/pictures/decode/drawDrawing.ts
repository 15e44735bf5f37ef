/*
 * Turns SVG drawings into pixels, either at once through the loaded renderer or beside the window
 * through `renderInTime`. `openDrawing` has to succeed first: it fills the shared `renderer`,
 * which both ways get through `need`, and has the fonts made that `drawAtOnce` can only look up.
 * `drawAlone` takes both steps itself and ends in `ImageData`, while the other ways end in a
 * CanvasKit image.
 */
import type { CanvasKit, Image } from 'canvaskit-wasm'
import type { ModuleOptions } from 'editor-kit/module'
import { makeSurface } from '../../drawing'
import type { Size } from '../../geometry'
import { inNode, readModuleFile } from '../../module/files'
import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'
import { fontsAtHand, fontsFor } from './drawing/drawingFonts'
import { foreignPicture, pngAddress } from './drawing/embeddedPictures'
import { imageInfo } from './imageInfo'
import type { Pixels } from './renderDrawing'
import { renderInTime } from './renderInTime'

type Files = Pick<Host, 'readModuleFile'>

/**
 * The compiled module is handed to `renderInTime`, while the two functions render right here.
 * Their types are taken from the import without loading it.
 */
interface Renderer {
  readonly module: WebAssembly.Module
  readonly open: typeof import('./renderDrawing').openDrawing
  readonly render: typeof import('./renderDrawing').renderDrawing
}

/** Loaded with the first drawing. It keeps nothing between two of them, so that all engines of a window share it. */
let renderer: Renderer | undefined
let loading: Promise<Renderer> | undefined

/** Has to end before a drawing is rendered. */
export async function openDrawing(host: Files, bytes: Uint8Array): Promise<void> {
  // Callers that come while it loads wait for the same promise, so the renderer is started once.
  loading ??= loadRenderer(host)
  try {
    renderer = await loading
  } catch (error) {
    // A failed promise would otherwise be kept, and every later drawing would fail with it. Now
    // the next call loads again.
    loading = undefined
    throw error
  }
  await fontsFor(host, textOf(bytes))
}

const textOf = (bytes: Uint8Array) => new TextDecoder().decode(bytes)

/** A drawing (SVG) in a size. Pages render it beside the window; a script has nobody who would wait for a frame. */
export async function drawDrawing(kit: CanvasKit, host: Host, bytes: Uint8Array, size: Size): Promise<Image> {
  return inNode ? drawAtOnce(kit, bytes, size) : toImage(kit, await drawBeside(host, bytes, size))
}

const drawBeside = async (host: Files, bytes: Uint8Array, size: Size): Promise<Pixels> =>
  renderInTime(host, need().module, { bytes, size, fonts: await fontsFor(host, textOf(bytes)) })

/** The same for a page that has no engine at hand. */
export async function drawAlone(
  options: Pick<ModuleOptions, 'locateFile'>,
  bytes: Uint8Array,
  size: Size,
): Promise<ImageData> {
  const files: Files = { readModuleFile: (file) => readModuleFile(file, options) }
  await openDrawing(files, bytes)
  const { data, width, height } = await drawBeside(files, bytes, size)
  return new ImageData(withoutOpacity(data), width, height)
}

/** Pages take colours that their opacity has not been multiplied into. */
function withoutOpacity(pixels: Uint8Array<ArrayBuffer>): Uint8ClampedArray<ArrayBuffer> {
  // This is a view of the same memory, so the caller's pixels are changed in place.
  const plain = new Uint8ClampedArray(pixels.buffer, pixels.byteOffset, pixels.length)
  for (let at = 0; at < plain.length; at += 4) {
    const opacity = plain[at + 3]!
    // With opacity 0 the division would fail, and with 255 nothing would change. A channel of 40
    // at opacity 51 becomes 40 * 255 / 51 = 200.
    if (opacity > 0 && opacity < 255)
      for (let channel = at; channel < at + 3; channel++) plain[channel] = (plain[channel]! * 255) / opacity
  }
  return plain
}

export function drawAtOnce(kit: CanvasKit, bytes: Uint8Array, size: Size): Image {
  // Stays outside the `try`, so that a missing renderer is reported in its own words.
  const { open, render } = need()
  try {
    const drawing = open(bytes, size)
    // Pairs each address in the drawing with one the renderer can read, which is the same address
    // where nothing has to be converted.
    const pictures = drawing.pictures.map((address) => [address, readable(kit, address)] as const)
    return toImage(kit, render(drawing, new Map(pictures), fontsAtHand(textOf(bytes))))
  } catch (error) {
    throw new Failure(`The drawing cannot be shown: ${String(error)}`)
  }
}

/**
 * Decodes the picture with CanvasKit and writes it again as PNG. The address comes back unchanged
 * if the renderer reads it anyway or if any step fails.
 */
function readable(kit: CanvasKit, address: string): string {
  const picture = foreignPicture(address)
  const image = picture && kit.MakeImageFromEncoded(picture.bytes)
  if (!image) return address
  const surface = makeSurface(kit, { width: image.width(), height: image.height() })
  surface?.getCanvas().drawImage(image, 0, 0)
  const plain = surface?.makeImageSnapshot()
  const png = plain?.encodeToBytes()
  // CanvasKit objects live in WebAssembly memory and have to be deleted by hand; `png` is still
  // needed afterwards.
  for (const each of [image, plain, surface]) each?.delete()
  return png ? pngAddress(png) : address
}

function need(): Renderer {
  if (!renderer) throw new Failure('Drawings cannot be shown yet.')
  return renderer
}

/**
 * The renderer's colours are already multiplied by their opacity, hence `Premul`. A row takes four
 * bytes per pixel.
 */
function toImage(kit: CanvasKit, pixels: Pixels): Image {
  const image = kit.MakeImage(imageInfo(kit, pixels, kit.AlphaType.Premul), pixels.data, pixels.width * 4)
  if (!image) throw new Failure('There is not enough memory for the drawing.')
  return image
}

async function loadRenderer(host: Files): Promise<Renderer> {
  const [{ openDrawing: open, renderDrawing: render, startRenderer }, module] = await Promise.all([
    import('./renderDrawing'),
    host.readModuleFile('drawings').then((bytes) => WebAssembly.compile(bytes)),
  ])
  // Has to end before the functions are given out, since `drawAtOnce` calls them without waiting.
  await startRenderer(module)
  return { module, open, render }
}
