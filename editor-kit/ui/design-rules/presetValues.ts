/*
 * Offers lists of sizes, resolutions and scales for menus, and looks up by unit how wide a bleed
 * margin starts out and which widths can be picked.
 */
import type { DesignUnit } from 'editor-kit/module'

/** What menus offer for sizes that have usual values. */
export const fontSizes = {
  Point: [6, 8, 10, 14, 16, 18, 21, 24, 28, 32, 36, 48, 54, 64, 72, 90],
  Pixel: [8, 10, 12, 14, 16, 18, 20, 24, 28, 32, 36, 48, 64, 72, 96, 128],
} as const

/** Pixels for an inch of a printed page. */
export const resolutions = [72, 150, 300, 600, 1200, 2400] as const

export const pixelScales = [0.5, 1, 1.5, 2, 3, 4] as const

/**
 * Counts from 0 up to and including `last`, then divides: `upTo(10, 10)` gives eleven values, 0,
 * 0.1 and so on to 1.
 */
const upTo = (last: number, divisor = 1) => Array.from({ length: last + 1 }, (_, index) => index / divisor)

interface BleedMarginPreset {
  readonly dropdownOptions: readonly number[]
  readonly defaultBleedMargin: number
}

const bleedMargins: Readonly<Record<DesignUnit, BleedMarginPreset>> = {
  Millimeter: { dropdownOptions: upTo(10), defaultBleedMargin: 3 },
  Pixel: { dropdownOptions: upTo(50), defaultBleedMargin: 8 },
  Inch: { dropdownOptions: upTo(10, 10), defaultBleedMargin: 0.1181 },
}

export function bleedMarginForUnit(unit: DesignUnit): BleedMarginPreset {
  const preset = bleedMargins[unit]
  // Reached only by a unit outside the type.
  if (!preset) throw new Error(unit)
  return preset
}
