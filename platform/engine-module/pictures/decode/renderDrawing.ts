import { initWasm, Resvg } from '@resvg/resvg-wasm'
import { resizedDrawing } from 'editor-kit/pictures'
import type { Size } from '../../geometry'
import { plainFamily } from './drawing/liveText'
import { type PlainDrawing, plainDrawing } from './drawing/plainDrawing'

/** Premultiplied. */
export interface Pixels extends Size {
  readonly data: Uint8Array<ArrayBuffer>
}

/** Has to end before the first drawing is opened. */
export const startRenderer = (module: WebAssembly.Module): Promise<void> => initWasm(module)

/** A drawing (SVG) in a size, whose pictures may still have to be put into a form that the renderer reads. */
export function openDrawing(bytes: Uint8Array, size: Size): PlainDrawing {
  const text = resizedDrawing(bytes, size)
  try {
    return plainDrawing(text, boxOf)
  } catch {
    // The renderer may still make something of it.
    return { pictures: [], textWith: () => text }
  }
}

/** Files that it refers to are left out. */
export function renderDrawing(
  plain: PlainDrawing,
  pictures: ReadonlyMap<string, string>,
  fonts: readonly Uint8Array[],
): Pixels {
  const drawing = new Resvg(plain.textWith(pictures), {
    // A typeface that isn't there would become the one for those with serifs.
    font: { fontBuffers: [...fonts], defaultFontFamily: plainFamily, serifFamily: plainFamily },
  })
  const rendered = drawing.render()
  const { width, height, pixels } = rendered
  rendered.free()
  drawing.free()
  return { width, height, data: pixels as Uint8Array<ArrayBuffer> }
}

/** Where the content of a piece of a drawing is. */
export function boxOf(content: string) {
  const drawing = new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="1" height="1">${content}</svg>`,
  )
  const box = drawing.getBBox()
  const found = box && { x: box.x, y: box.y, width: box.width, height: box.height }
  box?.free()
  drawing.free()
  return found
}
