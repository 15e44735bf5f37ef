import { converter, parse, toGamut } from 'culori'
import type { RGBA } from 'editor-kit/module'

const toSRGB = converter('rgb')
const intoGamut = toGamut('rgb', 'oklch')

/** Any colour that a style sheet may name; nothing for gradients, variables and other texts. */
export function parseCssColor(text: string): RGBA | undefined {
  const color = parse(text)
  if (!color) return undefined
  const { r, g, b, alpha: a = 1 } = toSRGB(color.mode === 'rgb' ? color : intoGamut(color))
  return [r, g, b, a].every(Number.isFinite) ? { r, g, b, a } : undefined
}

export const rgbaToCss = ({ r, g, b, a }: RGBA): string => `rgba(${r * 255}, ${g * 255}, ${b * 255}, ${a})`

/** Letters that can be read on the colour. */
export const contrastLabelColor = ({ r, g, b }: RGBA): string =>
  255 * (0.2126 * r + 0.7152 * g + 0.0722 * b) > 128 ? 'rgba(0,0,0,0.9)' : 'rgba(255,255,255,0.9)'

const darkSquares = [0, 4, 8, 12].flatMap((y) => [0, 8].map((x) => `M${x + (y % 8)} ${y}h4v4h-4z`)).join('')

/** What shows through a colour that isn't opaque. */
export const checkerPatternImage = `url("data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" width="16" height="16" opacity=".1"><path fill="#fff" d="M0 0h16v16H0z"/><path d="${darkSquares}"/></svg>`,
)}")`
