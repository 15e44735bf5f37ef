import { Refusal } from '../Refusal'
import { extensionOf } from '../server/mediaTypes'
import { pictureSize } from '../server/pictureSize'

export interface MeasuredPicture {
  readonly width?: number
  readonly height?: number
  /** Drawn in one colour, which may then be any. */
  readonly mono: boolean
  /** Drawn in the colour of the text around it. */
  readonly currentColor: boolean
}

export function measurePicture(name: string, content: Buffer): MeasuredPicture {
  const size = pictureSize(content)
  const isDrawing = extensionOf(name) === 'svg'
  if (!size && !isDrawing) throw new Refusal(`${name.slice(name.lastIndexOf('/') + 1)} is no picture.`)
  const colours = isDrawing ? coloursOf(content.toString('utf8')) : undefined
  return {
    width: size?.width,
    height: size?.height,
    mono: !!colours && colours.size < 2,
    currentColor: !!colours?.has('currentcolor'),
  }
}

/** Every colour that a drawing names. One without any is black. */
function coloursOf(drawing: string): ReadonlySet<string> {
  const named = drawing.matchAll(/\b(?:fill|stroke|stop-color)\s*[=:]\s*["']?\s*([#\w][^"';>]*)/gi)
  const colours = [...named].map(([, colour = '']) => colour.trim().toLowerCase())
  // What a gradient or a picture paints is more than one colour.
  if (/<(?:image|linearGradient|radialGradient|pattern)\b/i.test(drawing)) colours.push('several', 'more')
  return new Set(colours.filter((colour) => colour !== 'none' && !colour.startsWith('url')))
}
