import { clampRgb, converter, parse } from 'culori'

const toRgb = converter('rgb')

/** A colour as every program knows it; nothing for what names none. */
export function plainColor(value: string): string | undefined {
  // Names, references and the like are understood by everybody.
  if (/^(?:#[\da-f]{3,8}|[a-z-]+|url\([^)]*\)(?:\s+(?:#[\da-f]{3,8}|[a-z-]+))?)$/i.test(value)) return value
  const color = toRgb(parse(value))
  if (!color) return undefined
  const { r, g, b, alpha = 1 } = clampRgb(color)
  const [red, green, blue] = [r, g, b].map((channel) => Math.round(channel * 255))
  return alpha < 1 ? `rgba(${red}, ${green}, ${blue}, ${alpha})` : `rgb(${red}, ${green}, ${blue})`
}

/** The same for all colours within a longer value. */
export const withPlainColors = (value: string): string =>
  value.replace(/\b(?:rgba?|hsla?|hwb|lab|lch|oklab|oklch|color)\([^()]*\)/gi, (color) => plainColor(color) ?? color)
