import { initWasm, Resvg } from '@resvg/resvg-wasm'
import { resizedDrawing } from 'editor-kit/pictures'
import type { Size } from '../../geometry'

/** Premultiplied. */
export interface Pixels extends Size {
  readonly data: Uint8Array<ArrayBuffer>
}

/** Has to end before the first drawing is rendered. */
export const startRenderer = (module: WebAssembly.Module): Promise<void> => initWasm(module)

/** Renders a drawing (SVG) at its size. Files that it refers to are left out. */
export function renderDrawing(bytes: Uint8Array, size: Size, fonts: readonly Uint8Array[]): Pixels {
  const drawing = new Resvg(resizedDrawing(bytes, size), { font: { fontBuffers: [...fonts] } })
  const rendered = drawing.render()
  const { width, height, pixels } = rendered
  rendered.free()
  drawing.free()
  return { width, height, data: pixels as Uint8Array<ArrayBuffer> }
}
