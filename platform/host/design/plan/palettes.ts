/*
 * Chooses the five colours of a design, either from a fixed list by the colour words in a text or
 * from the swatches of a style. `paletteFor` always looks at the words first and lets the seed
 * decide only when none fits. `paletteOfStyle` fills each part from the best source that the style
 * has and falls back step by step.
 */
import type { ColorTier, StyleDocument } from 'renderer/bridge'
import { mixedColour, readableOn } from '../colours'
import type { Palette } from './DesignPlan'

interface NamedPalette extends Palette {
  /** Colour words that ask for it. */
  readonly words: RegExp
}

/**
 * The first entry that fits wins, wherever its word stands in the text: "gold and navy" gives sea,
 * which comes before honey.
 */
export const palettes: readonly NamedPalette[] = [
  {
    name: 'clay',
    words: /\b(?:orange|terracotta|clay|rust)\b/i,
    ground: '#f6f0e6',
    ink: '#26302b',
    accent: '#d65a31',
    second: '#6f8f7d',
    soft: '#ead9c0',
  },
  {
    name: 'iris',
    words: /\b(?:purple|violet|lila|violett|indigo)\b/i,
    ground: '#f6f3ff',
    ink: '#1b1740',
    accent: '#ff6b4a',
    second: '#5b5bd6',
    soft: '#cfd3ff',
  },
  {
    name: 'sea',
    words: /\b(?:blue|blau|blaue[nrs]?|navy|teal|türkis)\b/i,
    ground: '#f1f6f5',
    ink: '#0e2b3a',
    accent: '#f2a03d',
    second: '#2a7f8e',
    soft: '#bfe0dc',
  },
  {
    name: 'moss',
    words: /\b(?:green|grün|grüne[nrs]?|olive)\b/i,
    ground: '#f4f3ea',
    ink: '#1e2a1a',
    accent: '#e5b13a',
    second: '#4f7b4a',
    soft: '#d6e0bf',
  },
  {
    name: 'rose',
    words: /\b(?:pink|rosa|rose)\b/i,
    ground: '#fff4f1',
    ink: '#3b1830',
    accent: '#e0457b',
    second: '#b98ad1',
    soft: '#ffd3cf',
  },
  {
    name: 'cherry',
    words: /\b(?:red|rot|rote[nrs]?|crimson)\b/i,
    ground: '#fbf3e9',
    ink: '#2a1414',
    accent: '#cf2e2e',
    second: '#e8a08a',
    soft: '#f6d9c3',
  },
  {
    name: 'honey',
    words: /\b(?:yellow|gelb|gelbe[nrs]?|gold|golden)\b/i,
    ground: '#fff9e8',
    ink: '#2d2413',
    accent: '#e2571e',
    second: '#f0b429',
    soft: '#fbe3a2',
  },
  {
    name: 'night',
    words: /\b(?:black|dark|schwarz|schwarze[nrs]?|dunkel)\b/i,
    ground: '#f2f0ec',
    ink: '#16151a',
    accent: '#f05d3b',
    second: '#3c4a6b',
    soft: '#c9cbd6',
  },
]

/**
 * The seed has to be a whole number from 0 up. With eight palettes, seed 10 gives index 2, which
 * is sea, and the same seed gives the same palette again.
 */
export const paletteFor = (text: string, seed: number): Palette =>
  palettes.find(({ words }) => words.test(text)) ?? palettes[seed % palettes.length]

/** A style's colours in the parts that they play on a page: as its scheme says, then by how much its designs use them. */
export function paletteOfStyle({ swatches, schemes, colorUse }: StyleDocument): Palette | undefined {
  if (swatches.length === 0) return undefined
  const [scheme] = schemes
  const ground = scheme?.colors.background ?? '#ffffff'
  const ink = scheme?.colors.foreground ?? readableOn(ground, ...swatches.map(({ hex }) => hex))
  const mainColourOf = (tier: ColorTier) => {
    // Use is counted per scheme, and a style without schemes is looked up under "light". A family
    // whose key belongs to no swatch counts as missing.
    const family = colorUse[scheme?.id ?? 'light']?.find((each) => each.tier === tier)
    return swatches.find(({ id }) => id === family?.key)?.hex
  }
  // If the designs' use says nothing, both this and the accent become the scheme's accent, and
  // without one both become the ink.
  const second = mainColourOf('main') ?? scheme?.colors.accent ?? ink
  const accent = mainColourOf('accent') ?? scheme?.colors.accent ?? second
  return { name: 'style', ground, ink, accent, second, soft: mixedColour(second, ground, 0.66) }
}
