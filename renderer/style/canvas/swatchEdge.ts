import { isHexColor, lightness, rgbOf } from 'basics/colors'

/** Very light and very dark swatches get a line, or they would be lost on a ground like themselves. */
export function swatchEdge(hex: string): 'light' | 'dark' | undefined {
  const light = lightness(hex)
  return light > 0.9 ? 'light' : light < 0.08 ? 'dark' : undefined
}

/** Letters that can be read on the colour. */
export const inkOn = (hex: string): string => (lightness(hex) > 0.55 ? '#1c1917' : '#ffffff')

/** A hex colour as the style sheet writes it with an opacity; anything else as it is. */
export const alphaColour = (color: string, alpha: number | null = 1): string =>
  alpha !== null && alpha < 1 && isHexColor(color) ? `rgba(${rgbOf(color).join(', ')}, ${alpha})` : color
