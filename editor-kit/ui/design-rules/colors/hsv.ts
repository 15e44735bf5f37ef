import { clamp } from 'basics/numbers'
import type { RGBA } from 'editor-kit/module'

/** Each from 0 to 1; a hue of 1 is red again. */
export interface HSVColor {
  readonly h: number
  readonly s: number
  readonly v: number
}

type RGB = Pick<RGBA, 'r' | 'g' | 'b'>

export function hsvToRgb({ h, s, v }: HSVColor): RGB {
  // Each channel follows the same trapezoid round the hues, a third of a turn apart.
  const channel = (offset: number) => {
    const place = (offset + 6 * h) % 6
    return v - v * s * clamp(Math.min(place, 4 - place), 0, 1)
  }
  return { r: channel(5), g: channel(3), b: channel(1) }
}

/** Black has neither hue nor saturation and grey has no hue: there they stay what they were. */
export function rgbToHsv({ r, g, b }: RGB, before: HSVColor = { h: 0, s: 0, v: 0 }): HSVColor {
  const v = Math.max(r, g, b)
  const range = v - Math.min(r, g, b)
  if (v === 0) return { ...before, v }
  if (range === 0) return { h: before.h, s: 0, v }
  const sector = v === r ? (g - b) / range + (g < b ? 6 : 0) : v === g ? (b - r) / range + 2 : (r - g) / range + 4
  return { h: sector / 6, s: range / v, v }
}
