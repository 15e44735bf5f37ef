/*
 * Draws a text preset's label in its own font onto a square canvas and answers a PNG data URL. The
 * font is chosen from the given typefaces, loaded under a fresh family name, used for measuring
 * and drawing, and taken away again even when drawing fails. What touches the window comes in
 * through an environment that can be replaced.
 */
import { type AssetDefinition, fontWeightNumber, type RGBA, type Typeface } from 'editor-kit/module'
import type { TextPresetAsset, TextStylePreset } from '../assets/StyleLibraries'

interface CanvasEnvironment {
  /** Answers what takes the font away again. */
  loadFont(name: string, address: string, style: string): Promise<() => void>
  makeCanvas(side: number): HTMLCanvasElement
}

const windowCanvas: CanvasEnvironment = {
  async loadFont(name, address, style) {
    // The weight range lets this one face answer for whatever weight `context.font` asks for.
    const font = new FontFace(name, `url("${address}")`, { weight: '1 1000', style })
    document.fonts.add(font)
    const remove = () => void document.fonts.delete(font)
    // The caller gets no remover when loading fails, so the font has to be taken out here.
    await font.load().catch((error) => {
      remove()
      throw error
    })
    return remove
  },
  makeCanvas: (side) => Object.assign(document.createElement('canvas'), { width: side, height: side }),
}

const side = 240
/**
 * Leaves 20 pixels free on either side of the text.
 */
const room = 200
const largest = 64
const lineHeight = 1.2

/**
 * Gives each drawing its own family name, since several thumbnails can be in work at once and must
 * not use or remove each other's font.
 */
let fontsLoaded = 0

/** Draws a text preset's name in its own look. Nothing when that fails: the library then shows the name alone. */
export async function renderTextPresetThumbnail(
  preset: TextPresetAsset,
  typefaces: readonly Typeface[],
  { loadFont, makeCanvas }: CanvasEnvironment = windowCanvas,
): Promise<string | undefined> {
  const look = preset.payload.stylePreset
  const font = fontFor(look, typefaces)
  if (!font) return undefined
  const family = `brisel-style-text-${++fontsLoaded}`
  // Does nothing until a font is loaded, so `finally` can call it in either case.
  let removeFont = () => {}
  try {
    removeFont = await loadFont(family, font.uri, font.style)
    const canvas = makeCanvas(side)
    const context = canvas.getContext('2d')
    if (!context) return undefined
    draw(context, preset, look, family)
    return canvas.toDataURL('image/png')
  } catch {
    return undefined
  } finally {
    removeFont()
  }
}

function fontFor({ typeface: wanted }: TextStylePreset, typefaces: readonly Typeface[]) {
  const fonts = typefaces.find(({ name }) => name === wanted.family)?.fonts ?? []
  const ofStyle = fonts.filter(({ style }) => style === wanted.style)
  // The style counts more than the weight: a bold italic that is missing is replaced by another
  // italic, and by the first font if there is no italic.
  return ofStyle.find(({ weight }) => weight === wanted.weight) ?? ofStyle[0] ?? fonts[0]
}

function draw(
  context: CanvasRenderingContext2D,
  { id, label, meta = {} }: AssetDefinition,
  { typeface, properties }: TextStylePreset,
  family: string,
): void {
  const lines = (label?.en ?? id).split(' · ').map((line) => inCase(line, properties['text/case']))
  const setSize = (size: number) => {
    context.letterSpacing = `${Number(properties['text/letterSpacing'] ?? 0) * size}px`
    context.font = `${typeface.style} ${fontWeightNumber(typeface.weight)} ${size}px "${family}"`
  }
  // Measured at 100 pixels, as widths grow in proportion. Two lines, the widest 500 wide, give 200
  // / 500 * 100 = 40, which is below both 64 and the 83 that the height allows.
  setSize(100)
  const widest = Math.max(...lines.map((line) => context.measureText(line).width))
  const size = Math.min(largest, (room / widest) * 100, room / (lines.length * lineHeight))
  setSize(size)
  context.textAlign = 'center'
  context.textBaseline = 'middle'
  context.lineJoin = 'round'

  context.fillStyle = String(meta.background ?? '#ffffff')
  context.fillRect(0, 0, side, side)
  const ground = cssColor(properties['backgroundColor/color'])
  const outline = cssColor(properties['stroke/color'])
  const outlineWidth = Number(meta.strokeWidth ?? 0) * size
  for (const [index, line] of lines.entries()) {
    // Spreads the lines evenly around the middle: two lines at size 40 stand at 96 and 144.
    const y = side / 2 + (index - (lines.length - 1) / 2) * size * lineHeight
    if (ground) {
      const width = context.measureText(line).width + 2 * 0.3 * size
      const height = size * lineHeight + 2 * 0.08 * size
      context.fillStyle = ground
      context.fillRect((side - width) / 2, y - height / 2, width, height)
    }
    if (outline && outlineWidth > 0) {
      context.strokeStyle = outline
      // A canvas stroke lies half inside the letter's edge, where the fill drawn afterwards covers
      // it. Doubling keeps the full width visible outside.
      context.lineWidth = outlineWidth * (properties['stroke/position'] === 'Outer' ? 2 : 1)
      context.strokeText(line, side / 2, y)
    }
    if (properties['fill/enabled'] === false) continue
    context.fillStyle = cssColor(properties['fill/solid/color']) ?? String(meta.foreground ?? '#111111')
    context.fillText(line, side / 2, y)
  }
}

function inCase(text: string, letterCase: unknown): string {
  if (letterCase === 'Uppercase') return text.toUpperCase()
  return letterCase === 'Lowercase' ? text.toLowerCase() : text
}

function cssColor(value: unknown): string | undefined {
  if (!value) return undefined
  const { r, g, b } = value as RGBA
  // Channels run from 0 to 1, so 1, 0.5, 0 becomes `rgb(255 128 0)`. Alpha is left out.
  return `rgb(${[r, g, b].map((channel) => Math.round(channel * 255)).join(' ')})`
}
