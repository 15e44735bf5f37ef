/** Red, green and blue from 0 to 255. */
type Rgb = readonly [number, number, number]

/** Whether a value is a colour as it is read here: `#rrggbb`. */
export const isHexColor = (value: unknown): value is string => typeof value === 'string' && /^#[\da-f]{6}$/i.test(value)

export const rgbOf = (color: string): Rgb =>
  [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16)) as unknown as Rgb

/** A colour as designs have it: all parts from 0 to 1. */
export function rgbaOf(color: string, a = 1) {
  const [red, green, blue] = rgbOf(color)
  return { r: red / 255, g: green / 255, b: blue / 255, a }
}

/** Of red, green and blue from 0 to 255, and perhaps opacity. */
export const hexOf = (channels: readonly number[]): string =>
  `#${channels
    .map((channel) =>
      Math.round(Math.min(255, Math.max(0, channel)))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`

export const mixed = (a: Rgb, b: Rgb, share: number): Rgb => [
  a[0] + (b[0] - a[0]) * share,
  a[1] + (b[1] - a[1]) * share,
  a[2] + (b[2] - a[2]) * share,
]

export const mixedColor = (a: string, b: string, share: number): string => hexOf(mixed(rgbOf(a), rgbOf(b), share))

/** How light a colour is to the eye, from 0 to 1. */
function luminance(color: string): number {
  const [red, green, blue] = rgbOf(color)
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue)
}

function linear(channel: number): number {
  const share = channel / 255
  return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
}

export function contrast(a: string, b: string): number {
  const lights = [luminance(a), luminance(b)]
  return (Math.max(...lights) + 0.05) / (Math.min(...lights) + 0.05)
}

/** From 0 for the same colour to 441 between black and white. */
export const colorDistance = (a: string, b: string): number => {
  const [red, green, blue] = rgbOf(a)
  const other = rgbOf(b)
  return Math.hypot(red - other[0], green - other[1], blue - other[2])
}

/** The colour among these that reads best on a ground. */
export const readableOn = (ground: string, ...colors: readonly string[]): string =>
  colors.reduce((best, color) => (contrast(ground, color) > contrast(ground, best) ? color : best))

/** This colour, or the nearest that can be read on a ground: lighter or darker by as much as that takes. */
export function legible(color: string, ground: string, least = 4.5): string {
  const towards = readableOn(ground, '#ffffff', '#000000')
  for (let share = 0; share < 1; share += 0.05) {
    const shade = mixedColor(color, towards, share)
    if (contrast(shade, ground) >= least) return shade
  }
  return towards
}

/**
 * How light a colour looks beside others, from 0 to 1: enough to choose between dark and light letters or edges, where `contrast`
 * would be too exact.
 */
export function lightness(color: string): number {
  const [red, green, blue] = rgbOf(color)
  return (0.2126 * red + 0.7152 * green + 0.0722 * blue) / 255
}
