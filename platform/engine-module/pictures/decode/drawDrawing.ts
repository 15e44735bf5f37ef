import type { CanvasKit, Image } from 'canvaskit-wasm'
import type { Size } from '../../geometry'
import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'
import { resizedDrawing } from '../measure'
import { imageInfo } from './imageInfo'

type Renderer = typeof import('@resvg/resvg-wasm')

/** Loaded with the first drawing. It keeps nothing between two of them, so that all engines of a window share it. */
let renderer: Renderer | undefined
let loading: Promise<Renderer> | undefined

/** Has to end before the first drawing is rendered. */
export async function openDrawings(host: Host): Promise<void> {
  loading ??= loadRenderer(host)
  try {
    renderer = await loading
  } catch (error) {
    loading = undefined
    throw error
  }
}

/** Renders a drawing (SVG) at its size, in a window, a worker and Node alike. Files that it refers to are left out. */
export function drawDrawing(kit: CanvasKit, host: Host, bytes: Uint8Array, size: Size): Image {
  if (!renderer) throw new Failure('Drawings cannot be shown yet.')
  const pixels = render(renderer.Resvg, bytes, size, host)
  const image = kit.MakeImage(imageInfo(kit, pixels, kit.AlphaType.Premul), pixels.data, pixels.width * 4)
  if (!image) throw new Failure('There is not enough memory for the drawing.')
  return image
}

async function loadRenderer(host: Host): Promise<Renderer> {
  const [library, module] = await Promise.all([import('@resvg/resvg-wasm'), host.readModuleFile('drawings')])
  await library.initWasm(module)
  return library
}

interface Pixels extends Size {
  readonly data: Uint8Array
}

function render(Resvg: Renderer['Resvg'], bytes: Uint8Array, size: Size, { files }: Host): Pixels {
  const fontBuffers = [...files].filter(([uri]) => /\.(otf|ttf)$/.test(uri)).map(([, font]) => font)
  try {
    const drawing = new Resvg(resizedDrawing(bytes, size), { font: { fontBuffers } })
    const rendered = drawing.render()
    const pixels = { width: rendered.width, height: rendered.height, data: rendered.pixels }
    rendered.free()
    drawing.free()
    return pixels
  } catch (error) {
    throw new Failure(`The drawing cannot be shown: ${String(error)}`)
  }
}
