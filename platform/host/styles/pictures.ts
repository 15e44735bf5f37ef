import { rgbOf } from 'basics/colors'
import { Refusal } from '../Refusal'
import { extensionOf } from '../server/files/mediaTypes'
import { pictureSize } from '../server/files/pictureSize'

export interface MeasuredPicture {
  readonly width?: number
  readonly height?: number
  /** Drawn in one colour, which may then be any. */
  readonly mono: boolean
  /** Drawn in the colour of the text around it. */
  readonly currentColor: boolean
  /** The colour of what has most to say in a drawing of several: of its letters, as a rule. */
  readonly letters?: string
  /** What else a drawing of several has colours for, without greys: those are often seen on the others only. */
  readonly colors?: readonly string[]
}

export function measurePicture(name: string, content: Buffer): MeasuredPicture {
  const size = pictureSize(content)
  const isDrawing = extensionOf(name) === 'svg'
  if (!size && !isDrawing) throw new Refusal(`${name.slice(name.lastIndexOf('/') + 1)} is no picture.`)
  const drawing = isDrawing ? content.toString('utf8') : ''
  const colors = isDrawing ? colorsOf(drawing) : undefined
  return {
    width: size?.width,
    height: size?.height,
    mono: !!colors && colors.size < 2,
    currentColor: !!colors?.has('currentcolor'),
    ...(colors && colors.size > 1 && { letters: colorOfLetters(drawing), colors: [...colors].filter(isColorful) }),
  }
}

function isColorful(color: string): boolean {
  if (!/^#[\da-f]{6}$/.test(color)) return false
  const channels = rgbOf(color)
  return Math.max(...channels) - Math.min(...channels) > 48
}

/** Letters have by far the longest outlines. */
function colorOfLetters(drawing: string): string | undefined {
  const lengths = new Map<string, number>()
  let around: string | undefined
  for (const [, name, attributes = ''] of drawing.matchAll(/<(g|path)\b([^<>]*)>/g)) {
    const own = /\bfill\s*[=:]\s*(?:["']\s*)?(#[\da-f]{6}|\w+)/i.exec(attributes)?.[1]?.toLowerCase()
    if (name === 'g') around = own
    const color = own ?? around ?? ''
    const outline = /\sd=["']([^"']*)/.exec(attributes)?.[1] ?? ''
    lengths.set(color, (lengths.get(color) ?? 0) + outline.length)
  }
  const [[longest] = []] = [...lengths].sort(([, a], [, b]) => b - a)
  return longest?.startsWith('#') ? longest : undefined
}

/** Every colour that a drawing names. One without any is black. */
function colorsOf(drawing: string): ReadonlySet<string> {
  const named = drawing.matchAll(/\b(?:fill|stroke|stop-color)\s*[=:]\s*(?:["']\s*)?([#\w][^"';>]*)/gi)
  const colors = [...named].map(([, color = '']) => color.trim().toLowerCase())
  // What a gradient or a picture paints is more than one colour.
  if (/<(?:image|linearGradient|radialGradient|pattern)\b/i.test(drawing)) colors.push('several', 'more')
  return new Set(colors.filter((color) => color !== 'none' && !color.startsWith('url')))
}
