import type { CanvasKit, Image } from 'canvaskit-wasm'
import type { ModuleOptions } from 'editor-kit/module'
import type { Size } from '../../geometry'
import { inNode, moduleFile, readModuleFile, readPackage } from '../../module/files'
import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'
import type { DrawingTools } from './drawingWorker'
import { imageInfo } from './imageInfo'
import type { Pixels } from './renderDrawing'
import { renderInTime } from './renderInTime'

type Files = Pick<Host, 'readModuleFile' | 'files'>

interface Renderer {
  readonly tools: DrawingTools
  readonly render: typeof import('./renderDrawing').renderDrawing
}

/** Loaded with the first drawing. It keeps nothing between two of them, so that all engines of a window share it. */
let renderer: Renderer | undefined
let loading: Promise<Renderer> | undefined

/** Has to end before the first drawing is rendered. */
export async function openDrawings(host: Files): Promise<void> {
  loading ??= loadRenderer(host)
  try {
    renderer = await loading
  } catch (error) {
    loading = undefined
    throw error
  }
}

/** A drawing (SVG) in a size. Pages render it beside the window; a script has nobody who would wait for a frame. */
export async function drawDrawing(kit: CanvasKit, host: Host, bytes: Uint8Array, size: Size): Promise<Image> {
  return inNode ? drawAtOnce(kit, bytes, size) : toImage(kit, await renderInTime(host, need().tools, { bytes, size }))
}

/** The same for a page that has no engine at hand. */
export async function drawAlone(
  options: Pick<ModuleOptions, 'locateFile'>,
  bytes: Uint8Array,
  size: Size,
): Promise<ImageData> {
  const files: Files = {
    readModuleFile: (file) => readModuleFile(file, options),
    files: await readPackage(moduleFile('data', options)),
  }
  await openDrawings(files)
  const { data, width, height } = await renderInTime(files, need().tools, { bytes, size })
  return new ImageData(withoutOpacity(data), width, height)
}

/** Pages take colours that their opacity has not been multiplied into. */
function withoutOpacity(pixels: Uint8Array<ArrayBuffer>): Uint8ClampedArray<ArrayBuffer> {
  const plain = new Uint8ClampedArray(pixels.buffer, pixels.byteOffset, pixels.length)
  for (let at = 0; at < plain.length; at += 4) {
    const opacity = plain[at + 3]!
    if (opacity > 0 && opacity < 255)
      for (let channel = at; channel < at + 3; channel++) plain[channel] = (plain[channel]! * 255) / opacity
  }
  return plain
}

export function drawAtOnce(kit: CanvasKit, bytes: Uint8Array, size: Size): Image {
  const { render, tools } = need()
  try {
    return toImage(kit, render(bytes, size, tools.fonts))
  } catch (error) {
    throw new Failure(`The drawing cannot be shown: ${String(error)}`)
  }
}

function need(): Renderer {
  if (!renderer) throw new Failure('Drawings cannot be shown yet.')
  return renderer
}

function toImage(kit: CanvasKit, pixels: Pixels): Image {
  const image = kit.MakeImage(imageInfo(kit, pixels, kit.AlphaType.Premul), pixels.data, pixels.width * 4)
  if (!image) throw new Failure('There is not enough memory for the drawing.')
  return image
}

async function loadRenderer(host: Files): Promise<Renderer> {
  const [{ renderDrawing, startRenderer }, module] = await Promise.all([
    import('./renderDrawing'),
    host.readModuleFile('drawings').then((bytes) => WebAssembly.compile(bytes)),
  ])
  await startRenderer(module)
  const fonts = [...host.files].filter(([uri]) => /\.(otf|ttf)$/.test(uri)).map(([, font]) => font)
  return { tools: { module, fonts }, render: renderDrawing }
}
