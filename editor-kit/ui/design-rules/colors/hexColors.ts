/*
 * Turns hex texts into colours with channels from 0 to 1 and back. Strict reading throws on a bad
 * text, while typed input gives null and hands only checked digits on to the strict reader.
 */
import { hexOf } from 'basics/colors'
import type { RGBA } from 'editor-kit/module'

/** Reads the colours of configurations and asset data: `#rgb`, `#rgba`, `#rrggbb` or `#rrggbbaa`. */
export function parseHexColor(text: string): RGBA {
  const digits = /^#([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.exec(text)?.[1]
  if (!digits) {
    throw new Error(
      'Invalid hex string! Allowed RGB formats are "#FFF" and "#FFFFFF". Allowed RGBA formats are "#FFFF" and "#FFFFFFFF',
    )
  }
  // Short forms have one digit a channel, long ones two: `#F80` gives g = 8 / 15, `#ff8000` gives
  // g = 128 / 255.
  const width = digits.length > 4 ? 2 : 1
  const channel = (index: number) =>
    Number.parseInt(digits.slice(index * width, (index + 1) * width), 16) / (16 ** width - 1)
  return { r: channel(0), g: channel(1), b: channel(2), a: digits.length === 4 * width ? channel(3) : 1 }
}

export const rgbaToHex = ({ r, g, b, a }: RGBA, withAlpha = false): string =>
  hexOf((withAlpha ? [r, g, b, a] : [r, g, b]).map((share) => share * 255))

/** What a person types as a colour: three or six digits, with or without "#". */
export function parseHexInput(text: string): RGBA | null {
  const digits = /^#?([\da-f]{3}|[\da-f]{6})$/i.exec(text.trim())?.[1]
  return digits ? parseHexColor(`#${digits}`) : null
}

export const formatHexInput = (color: RGBA): string => rgbaToHex(color).slice(1).toUpperCase()

/**
 * Only finite numbers are asked for; the range from 0 to 1 isn't checked.
 */
export const isRgbaColor = (value: unknown): value is RGBA =>
  typeof value === 'object' &&
  value !== null &&
  ['r', 'g', 'b', 'a'].every((channel) => Number.isFinite((value as Record<string, unknown>)[channel]))
