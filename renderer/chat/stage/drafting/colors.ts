import { rgbOf } from 'basics/colors'

/** What marks are drawn with: the theme's text colour and three accents. */
export interface DraftingColors {
  readonly ink: string
  /** The ink's channels separated by commas, from which transparent variants are made. */
  readonly inkRGB: string
  readonly accent: string
  readonly accentRGB: string
  readonly tint: string
  readonly blue: string
}

export type MarkColor = 'ink' | 'accent' | 'tint' | 'blue'

const accent = '#ff6900'

export const draftingColors: DraftingColors = {
  ink: '#161616',
  inkRGB: '22,22,22',
  accent,
  accentRGB: channels(accent),
  tint: '#00cfa0',
  blue: '#5426ff',
}

/** Takes the ink from a computed colour; a text without numbers changes nothing. */
export function withInk(colors: DraftingColors, computedColor: string): DraftingColors {
  const numbers = computedColor.match(/\d+(?:\.\d+)?/g)?.slice(0, 3)
  if (numbers?.length !== 3) return colors
  const inkRGB = numbers.join(',')
  return { ...colors, ink: `rgb(${inkRGB})`, inkRGB }
}

/** The colours as a mark of this colour sees them: its own colour takes the ink's place. */
export function inkedWith(colors: DraftingColors, color: MarkColor): DraftingColors {
  return color === 'ink' ? colors : { ...colors, ink: colors[color], inkRGB: channels(colors[color]) }
}

function channels(hex: string): string {
  return rgbOf(hex).join(',')
}
