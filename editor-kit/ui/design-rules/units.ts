import type { DesignUnit } from 'editor-kit/module'

/** A length in another unit; pixels depend on the design's resolution. */
export function convertDesignUnit(
  from: DesignUnit,
  to: DesignUnit,
  value: number,
  dpi: number,
  pixelScale = 1,
): number {
  if (from === to) return value
  return (value / perInch(from, dpi * pixelScale)) * perInch(to, dpi * pixelScale)
}

/** The same between two resolutions. A length without a unit stays as it is. */
export function convertLengthUnit(
  value: number,
  from: DesignUnit | undefined,
  to: DesignUnit,
  fromDpi: number,
  toDpi: number,
): number {
  if (from === undefined || from === to) return value
  return (value / perInch(from, fromDpi)) * perInch(to, toDpi)
}

/** How many of them an inch has. */
export function perInch(unit: DesignUnit, pixels: number): number {
  switch (unit) {
    case 'Inch':
      return 1
    case 'Millimeter':
      return 25.4
    case 'Pixel':
      return pixels
    default:
      throw new Error(`Unknown unit: ${unit}`)
  }
}

const suffixes = { Pixel: 'px', Millimeter: 'mm', Inch: 'in' } as const

export function getUnitSuffix(unit: DesignUnit): 'px' | 'mm' | 'in' {
  const suffix = suffixes[unit]
  if (!suffix) throw new Error(`Unknown unit: ${unit}`)
  return suffix
}

/** To the hundredth, which whole numbers leave out. */
export function formatMeasure(value: number): string {
  const rounded = Math.round(value * 100) / 100
  return Number.isInteger(rounded) ? String(rounded) : rounded.toFixed(2)
}
