import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import type { Rectangle } from 'configurations/placements'
import type { DrawingFont } from 'platform/engine-module/pictures/decode/drawing'
import { readWithin } from 'platform/gateway'
import { type Paints, type Pixels, paintsIn } from './paintsIn'

/** A logo as it is kept: without empty margins, and a drawing with its letters as outlines. */
export interface ReadLogo extends Omit<Paints, 'box'> {
  readonly content: Uint8Array
  readonly width: number
  readonly height: number
}

/** Enough for the letters below a sign. */
const longerSide = 640
/** Less is air that its drawer wanted, or the soft edge of a picture. */
const smallestMargin = 0.01

/** Looks at a logo once, as it comes in. Nothing for what can't be read or shows nothing. */
export async function readLogo(
  picture: Uint8Array,
  isDrawing: boolean,
  fonts: readonly DrawingFont[],
): Promise<ReadLogo | undefined> {
  if (isDrawing) return readDrawing(new TextDecoder().decode(picture), fonts)
  return readWithin(picture, longerSide, async ({ width, height, pixels, cut }) => {
    const paints = paintsIn(pixels)
    if (!paints) return undefined
    const { box, ...rest } = paints
    if (!hasMargin(box)) return { ...rest, content: picture, width, height }
    const sides = { width: Math.ceil(box.width * width), height: Math.ceil(box.height * height) }
    return { ...rest, ...sides, content: await cut(box) }
  })
}

const hasMargin = ({ width, height }: Rectangle) => Math.min(width, height) < 1 - smallestMargin

const load = createRequire(import.meta.url)
const packages: Readonly<Record<string, string>> = {
  drawings: '@resvg/resvg-wasm/index_bg.wasm',
  inter: 'inter-ui/variable/InterVariable.woff2',
  interItalic: 'inter-ui/variable/InterVariable-Italic.woff2',
  fontTool: 'harfbuzzjs/dist/harfbuzz-subset.wasm',
  emojiShapes: '@fontsource/noto-emoji/files/noto-emoji-emoji-400-normal.woff2',
}
/** What editors fetch beside their page lies in packages here. */
const files = {
  readModuleFile: async (file: string) =>
    new Uint8Array(await readFile(load.resolve(packages[file] ?? file.replace(/^letters/, '@fontsource-variable')))),
}

async function readDrawing(text: string, fonts: readonly DrawingFont[]): Promise<ReadLogo | undefined> {
  const { outlineDrawing } = await import('platform/engine-module/pictures/decode/drawing')
  const { drawing, pixels } = await outlineDrawing(files, text, fonts, longerSide)
  const paints = paintsIn(withoutOpacity(pixels))
  if (!paints) return undefined
  const { box, ...rest } = paints
  // What takes the colour around it goes on doing so.
  const isInked = rest.isOneColor && /currentcolor/i.test(text)
  const shapes = isInked ? drawing.replace(/\b(fill|stroke)="#000000"/g, '$1="currentColor"') : drawing
  return { ...rest, ...cutTo(shapes, box) }
}

const root = /^<svg\b[^>]*?\bwidth="([\d.]+)" height="([\d.]+)"[^>]*>/

/** The same drawing in a frame that ends where it does. */
function cutTo(drawing: string, box: Rectangle): Pick<ReadLogo, 'content' | 'width' | 'height'> {
  const [start = '', ownWidth, ownHeight] = root.exec(drawing) ?? []
  const [width, height] = [Number(ownWidth), Number(ownHeight)]
  const view = /viewBox="([^"]+)"/.exec(start)?.[1]?.split(' ').map(Number)
  const [x = 0, y = 0, w = 0, h = 0] = view ?? [0, 0, width, height]
  const round = (value: number) => Number(value.toFixed(3))
  const frame = [x + box.x * w, y + box.y * h, box.width * w, box.height * h].map(round)
  const size = { width: round(width * box.width), height: round(height * box.height) }
  const head = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${size.width}" height="${size.height}" viewBox="${frame.join(' ')}">`
  return { ...size, content: new TextEncoder().encode(head + drawing.slice(start.length)) }
}

function withoutOpacity({ data, ...size }: Pixels): Pixels {
  const plain = data.slice()
  for (let at = 0; at < plain.length; at += 4) {
    const opacity = plain[at + 3] ?? 0
    if (opacity > 0 && opacity < 255)
      for (let channel = at; channel < at + 3; channel++)
        plain[channel] = Math.min(255, ((plain[channel] ?? 0) * 255) / opacity)
  }
  return { ...size, data: plain }
}
