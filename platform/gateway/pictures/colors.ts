import { anyOf } from 'basics/lists'
import { ownValue } from 'basics/records'
import { formatHex, interpolate } from 'culori'

/** Written `#rrggbb`. */
export type Color = string

export const mixed = (a: Color, b: Color, share: number): Color => formatHex(interpolate([a, b], 'oklab')(share))

/** The colours of a picture: those of its light, and what stands out in it. */
export interface Palette {
  readonly sky: readonly [top: Color, horizon: Color]
  /** The sun or the moon. */
  readonly sun: Color
  /** Far and near things, which become each other with the distance. */
  readonly far: Color
  readonly near: Color
  readonly accent: Color
  readonly light: Color
  readonly hasStars?: boolean
  /** Of a cat or a dog that somebody knows. */
  readonly coat?: Coat
}

/** The colours of an animal: the second one is that of its paws and its chest. */
export interface Coat {
  readonly color: Color
  readonly second?: Color
  readonly isStriped?: boolean
}

/** Times, weathers and moods, by the words that stand for them. */
const lights: readonly (readonly [words: RegExp, palette: Palette])[] = [
  [
    /\b(?:neon|cyber\w*|synth\w*|vaporwave|club|disco)\b/i,
    {
      sky: ['#12052e', '#7a1fa2'],
      sun: '#ff4fd8',
      far: '#5b2bd0',
      near: '#140a33',
      accent: '#19f0e0',
      light: '#ffe3fb',
    },
  ],
  [
    /\b(?:night|midnight|dark|moon\w*|stars?|starry|spooky|halloween)\b/i,
    {
      sky: ['#0b1238', '#3c4a8c'],
      sun: '#fdf3d0',
      far: '#33407a',
      near: '#0a0f26',
      accent: '#ffc65c',
      light: '#e9edff',
      hasStars: true,
    },
  ],
  [
    /\b(?:sunset|evening|dusk|golden|warm|romantic|late summer)\b/i,
    {
      sky: ['#5b3a8e', '#ff9d6c'],
      sun: '#ffe3a8',
      far: '#c4607a',
      near: '#37204f',
      accent: '#ff6b4a',
      light: '#fff0dc',
    },
  ],
  [
    /\b(?:autumn|fall|vintage|retro|rustic|old)\b/i,
    {
      sky: ['#e8c48c', '#f7e6c4'],
      sun: '#f2a541',
      far: '#c98a4b',
      near: '#5a3220',
      accent: '#b8442b',
      light: '#fff6e2',
    },
  ],
  [
    /\b(?:winter|snow\w*|ice|icy|christmas|cold|frost\w*)\b/i,
    {
      sky: ['#9cc3de', '#eef5fa'],
      sun: '#fffdf2',
      far: '#a9c4d8',
      near: '#36566f',
      accent: '#d6483f',
      light: '#ffffff',
    },
  ],
  [
    /\b(?:dawn|sunrise|pastel|soft|dreamy|baby|gentle|spring)\b/i,
    {
      sky: ['#bcd0f5', '#ffd9d4'],
      sun: '#fff4d6',
      far: '#c9b5de',
      near: '#7d83b3',
      accent: '#f58ea8',
      light: '#fffaf4',
    },
  ],
  [
    /\b(?:fog|foggy|mist\w*|rain\w*|grey|gray|moody|minimal\w*|calm|storm\w*)\b/i,
    {
      sky: ['#8b98a6', '#dfe4e6'],
      sun: '#f6f4ea',
      far: '#a8b4bb',
      near: '#37474f',
      accent: '#d98f4e',
      light: '#f7f8f6',
    },
  ],
  [
    /\b(?:summer|sunny|bright|tropical|day|fresh|happy|vivid|colou?rful)\b/i,
    {
      sky: ['#3fa9f5', '#d8f3ff'],
      sun: '#fff3b0',
      far: '#6fb7c9',
      near: '#0f6b6b',
      accent: '#ff5d47',
      light: '#fffdf2',
    },
  ],
]

const named: Readonly<Record<string, Color>> = {
  red: '#d93a34',
  crimson: '#b31d3a',
  orange: '#f58426',
  yellow: '#f7c92e',
  gold: '#d8a437',
  green: '#3d9a55',
  olive: '#7d8240',
  mint: '#8fd9b6',
  teal: '#158a8c',
  turquoise: '#2cc4c0',
  blue: '#2f6fd6',
  navy: '#1c2c5e',
  purple: '#7b46b5',
  violet: '#8a5bd1',
  lavender: '#b9a3e3',
  pink: '#f284ab',
  magenta: '#d63a9a',
  brown: '#7d5136',
  beige: '#e3d2b5',
  black: '#000000',
  white: '#ffffff',
  silver: '#b9c0c8',
}

/** All words for light and colours. */
export const lightWords: readonly RegExp[] = [
  ...lights.map(([words]) => words),
  new RegExp(`\\b(?:${Object.keys(named).join('|')})\\b`, 'i'),
]

/** The colours that a text names, in its order. */
export const colorsIn = (text: string): readonly Color[] =>
  (text.toLowerCase().match(/\p{L}+/gu) ?? []).flatMap((word) => ownValue(named, word) ?? [])

export const hasLight = (text: string): boolean => lights.some(([words]) => words.test(text))

/** The light that a text speaks of, in the colours that it names. Without words for it, chance decides. */
export function paletteFor(text: string, random: () => number): Palette {
  const byChance = anyOf(lights, random())
  const [, palette] = lights.find(([words]) => words.test(text)) ?? byChance
  const [first, second] = colorsIn(text)
  if (!first) return palette
  // A second colour is meant for the rest of the picture; a lone one only tinges it.
  const [ground, share] = second ? [second, 0.85] : [first, 0.5]
  return {
    ...palette,
    sky: [mixed(palette.sky[0], ground, share), mixed(palette.sky[1], ground, share / 2)],
    far: mixed(palette.far, ground, share),
    near: mixed(palette.near, ground, share / 2),
    accent: first,
  }
}
