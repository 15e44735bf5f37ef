/*
 * Turns colours of each kind into red, green, blue and alpha, and converts between RGB and CMYK
 * with plain arithmetic on parts from 0 to 1. The document's values decide which inks show and
 * what a spot colour's name stands for.
 */
import { ownValue } from 'basics/records'
import type { CMYK, NativeColor, RGBA } from 'editor-kit/module'
import type { Blocks } from '../document'
import { colorSpaces, type SpotColorForms } from '../schema'

type Channels = readonly [number, number, number]

export function rgbToCmyk([r, g, b]: Channels): CMYK {
  // Black takes all that the brightest channel leaves: (0.5, 0.25, 0) gives k 0.5, then c 0, m 0.5
  // and y 1.
  const k = 1 - Math.max(r, g, b)
  // Pure black would divide by zero below.
  if (k >= 1) return { c: 0, m: 0, y: 0, k: 1 }
  const ink = (channel: number) => (1 - channel - k) / (1 - k)
  return { c: ink(r), m: ink(g), y: ink(b), k }
}

export const cmykToRgb = ({ c, m, y, k }: CMYK): Channels => [(1 - c) * (1 - k), (1 - m) * (1 - k), (1 - y) * (1 - k)]

/** An unknown spot colour is to be noticed. */
const magenta: SpotColorForms = { rgb: [1, 0, 1], cmyk: [0, 1, 0, 0] }

export const formsOf = (blocks: Blocks, name: string): SpotColorForms => {
  const { spotColors } = blocks.document.values
  return ownValue(spotColors, name) ?? magenta
}

function mixedInks({ document }: Blocks, { x, y, z, w }: NativeColor['components']): Channels {
  const { inkShown } = document.values
  if (inkShown === 'All') return cmykToRgb({ c: x, m: y, y: z, k: w })
  // A single ink is shown as grey: 0.3 of cyan leaves 0.7 in all three channels, and no ink leaves
  // white.
  const left = inkShown === 'None' ? 1 : 1 - { Cyan: x, Magenta: y, Yellow: z, Black: w }[inkShown]
  return [left, left, left]
}

/** As a colour is drawn, and read by those who ask for red, green and blue. */
export function shownColor(blocks: Blocks, { colorSpace, components, tint, spotColorName }: NativeColor): RGBA {
  const { x, y, z, w } = components
  if (colorSpace === colorSpaces.sRGB) return { r: x, g: y, b: z, a: w }
  if (colorSpace === colorSpaces.CMYK) {
    // The inks have no alpha: it is kept as their tint.
    const [r, g, b] = mixedInks(blocks, components)
    return { r, g, b, a: tint }
  }
  const [r, g, b] = formsOf(blocks, spotColorName).rgb
  // Tint 1 keeps the channel and 0 makes it white; a channel of 0 at tint 0.5 becomes 0.5.
  const towardsWhite = (channel: number) => 1 - (1 - channel) * tint
  return { r: towardsWhite(r), g: towardsWhite(g), b: towardsWhite(b), a: 1 }
}
