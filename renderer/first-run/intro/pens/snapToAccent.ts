/*
 * Replaces a colour by the accent closest in hue, darkened to match its lightness. The accents'
 * hues and luminances are worked out once on loading, on the same 0 to 255 scale as the colours
 * passed in.
 */
import { clamp } from 'basics/numbers'
import { accents, luminance } from '../introColors'

const greyRange = 38

interface Accent {
  readonly hue: number
  readonly luminance: number
  readonly color: readonly [number, number, number]
}

/**
 * An angle in radians: red at 0, green at 2π/3, blue at -2π/3. Adding the same amount to all three
 * parts doesn't change it.
 */
const hueOf = (red: number, green: number, blue: number) =>
  Math.atan2(Math.sqrt(3) * (green - blue), 2 * red - green - blue)

const accentHues: readonly Accent[] = accents.map(([red, green, blue]) => ({
  hue: hueOf(red, green, blue),
  luminance: luminance(red, green, blue) * 255,
  color: [red * 255, green * 255, blue * 255],
}))

/** The accent nearest in hue, as dark as the given colour (0 to 255 each); nothing for a grey. */
export function snapToAccent(red: number, green: number, blue: number): readonly [number, number, number] | undefined {
  if (Math.max(red, green, blue) - Math.min(red, green, blue) < greyRange) return undefined
  const hue = hueOf(red, green, blue)
  let nearest = accentHues[0]!
  let least = Number.POSITIVE_INFINITY
  for (const accent of accentHues) {
    // Hues wrap around: 3 and -3 are 6 apart by subtraction but only about 0.28 on the circle.
    const apart = Math.abs(accent.hue - hue)
    const distance = Math.min(apart, 2 * Math.PI - apart)
    if (distance < least) {
      least = distance
      nearest = accent
    }
  }
  // Capped at 1, so a colour brighter than the accent gets the accent itself.
  const shade = clamp(luminance(red, green, blue) / nearest.luminance, 0.4, 1)
  const [r, g, b] = nearest.color
  return [Math.round(r * shade), Math.round(g * shade), Math.round(b * shade)]
}
