const channels = (hex: string): readonly [number, number, number] => {
  const value = Number.parseInt(hex.slice(1), 16)
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255]
}

/** How light a colour looks, from 0 to 1. */
export function luminance(hex: string): number {
  const [red, green, blue] = channels(hex)
  return (0.2126 * red + 0.7152 * green + 0.0722 * blue) / 255
}

/** Very light and very dark swatches get a line, or they would be lost on a ground like themselves. */
export function swatchEdge(hex: string): 'light' | 'dark' | undefined {
  const light = luminance(hex)
  return light > 0.9 ? 'light' : light < 0.08 ? 'dark' : undefined
}

/** Letters that can be read on the colour. */
export const inkOn = (hex: string): string => (luminance(hex) > 0.55 ? '#1c1917' : '#ffffff')

/** A hex colour as the style sheet writes it with an opacity; anything else as it is. */
export const alphaColour = (color: string, alpha: number | null = 1): string =>
  alpha !== null && alpha < 1 && /^#[\da-f]{6}$/i.test(color) ? `rgba(${channels(color).join(', ')}, ${alpha})` : color

export const channelsOf = channels
