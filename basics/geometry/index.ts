/** In whatever unit its owner measures. */
export interface Size {
  readonly width: number
  readonly height: number
}

export interface Point {
  readonly x: number
  readonly y: number
}

/** From its left upper corner on. */
export interface Box extends Point, Size {}

/** Boxes that only touch don't. */
export const overlap = (a: Box, b: Box): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height

/** What pages are measured in. */
export type LengthUnit = 'Pixel' | 'Millimeter' | 'Inch'

/** How many of a unit make an inch. That of pixels is the resolution. */
export const unitsPerInch = (unit: LengthUnit, pixels: number): number =>
  ({ Pixel: pixels, Millimeter: 25.4, Inch: 1 })[unit]
