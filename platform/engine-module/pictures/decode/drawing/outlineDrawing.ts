import { initWasm, Resvg } from '@resvg/resvg-wasm'
import type { Host } from '../../../module/Host'
import { boxOf, type Pixels } from '../renderDrawing'
import { cutFor, fontsFor } from './drawingFonts'
import { familyFor, plainFamily } from './liveText'
import { plainDrawing } from './plainDrawing'

/** A font that a drawing's texts may be set in. */
export interface DrawingFont {
  readonly family: string
  readonly content: Uint8Array
}

interface OutlinedDrawing {
  /** Shapes alone, each with its colours: whoever draws it sees the same. */
  readonly drawing: string
  /** Of the drawing on nothing, premultiplied. */
  readonly pixels: Pixels
}

let starting: Promise<unknown> | undefined

/** Turns a drawing as programs write them into one of plain shapes, with its letters as outlines. */
export async function outlineDrawing(
  files: Pick<Host, 'readModuleFile'>,
  drawing: string,
  fonts: readonly DrawingFont[],
  longerSide: number,
): Promise<OutlinedDrawing> {
  starting ??= files.readModuleFile('drawings').then(initWasm)
  await starting
  const own = (names: string) => fonts.find(({ family }) => isAmong(names, family))?.family ?? familyFor(names)
  const brought = fonts.map(({ content }) => content)
  const [cut, others] = await Promise.all([cutFor(files, drawing, brought), fontsFor(files, drawing)])
  const font = { fontBuffers: [...cut, ...others], defaultFontFamily: plainFamily, serifFamily: plainFamily }
  const read = new Resvg(plainDrawing(drawing, boxOf, own).textWith(new Map()), { font })
  const outlines = read.toString()
  const mode = read.width >= read.height ? 'width' : 'height'
  read.free()
  const outlined = new Resvg(outlines, { fitTo: { mode, value: longerSide } })
  const rendered = outlined.render()
  const { width, height, pixels } = rendered
  rendered.free()
  outlined.free()
  return { drawing: outlines, pixels: { width, height, data: pixels as Uint8Array<ArrayBuffer> } }
}

/** Programs write "SaltSans-Bold", "Salt Sans" or both. */
function isAmong(names: string, family: string): boolean {
  const plain = (name: string) => name.toLowerCase().replace(/[^\p{L}\p{N}]+/gu, '')
  return names
    .split(',')
    .some((name) => [name, name.replace(/-\w+["']?\s*$/, '')].some((each) => plain(each) === plain(family)))
}
