// Colours as the picker turns them: by hue, saturation and brightness.

import { hexOf, rgbOf } from 'basics/colors'
import { inTurn } from 'basics/lists'

/** Each channel from 0 to 255. */
interface Rgb {
  readonly r: number
  readonly g: number
  readonly b: number
}

/** The hue in degrees, the others from 0 to 1. */
export interface Hsv {
  readonly h: number
  readonly s: number
  readonly v: number
}

/** `#rrggbb` in lower case from what people type; null for anything else. */
export function normaliseHex(text: string): string | null {
  const digits = /^#?([\da-f]{3}|[\da-f]{6})$/i.exec(text.trim())?.[1]?.toLowerCase()
  if (!digits) return null
  return `#${digits.length === 3 ? digits.replace(/./g, '$&$&') : digits}`
}

export function hexToRgb(hex: string): Rgb {
  const [r, g, b] = rgbOf(normaliseHex(hex) ?? '#000000')
  return { r, g, b }
}

export const rgbToHex = ({ r, g, b }: Rgb): string => hexOf([r, g, b])

export function rgbToHsv({ r, g, b }: Rgb): Hsv {
  const max = Math.max(r, g, b)
  const difference = max - Math.min(r, g, b)
  const sector =
    difference === 0
      ? 0
      : max === r
        ? ((g - b) / difference + 6) % 6
        : max === g
          ? (b - r) / difference + 2
          : (r - g) / difference + 4
  return { h: sector * 60, s: max === 0 ? 0 : difference / max, v: max / 255 }
}

export function hsvToRgb({ h, s, v }: Hsv): Rgb {
  const sector = (((h % 360) + 360) % 360) / 60
  const full = v * s
  const part = full * (1 - Math.abs((sector % 2) - 1))
  const sectors = [
    [full, part, 0],
    [part, full, 0],
    [0, full, part],
    [0, part, full],
    [part, 0, full],
    [full, 0, part],
  ] as const
  const [r, g, b] = inTurn(sectors, Math.floor(sector))
  const inFull = (channel: number) => (channel + v - full) * 255
  return { r: inFull(r), g: inFull(g), b: inFull(b) }
}

export const hsvToHex = (hsv: Hsv): string => rgbToHex(hsvToRgb(hsv))

/** Greys have no hue: they take `hue`, so that whoever passes through grey comes back to their colour. */
export function hexToHsv(hex: string, hue: number): Hsv {
  const hsv = rgbToHsv(hexToRgb(hex))
  return hsv.s === 0 || hsv.v === 0 ? { ...hsv, h: hue } : hsv
}
