/*
 * Turns the colour records of the API into the engine's single flat form and back. An API colour
 * has no tag, so `fromColor` finds its space by the members it carries, while `toColor` goes by
 * the numeric `colorSpace`. Both throw when no space fits.
 */
import type { CMYK, NativeColor, RGBA } from 'editor-kit/module'

export interface RGBAColor extends RGBA {}

export interface CMYKColor extends CMYK {
  readonly tint: number
}

/** A named colour that the editor defines in RGB or CMYK. */
export interface SpotColor {
  readonly name: string
  readonly tint: number
  /** A text that the engine keeps with the colour. */
  readonly externalReference: string
}

export type Color = RGBAColor | CMYKColor | SpotColor

/**
 * These numbers are what stands in `colorSpace` of a native colour, so they can't be renumbered
 * here alone.
 */
export enum ColorSpace {
  sRGB = 0,
  CMYK = 1,
  SpotColor = 2,
}

type Members = Readonly<Record<string, unknown>>
/**
 * Only undefined counts as missing; 0 and null are present. The optional access lets a null colour
 * fail every check and reach the error in `fromColor`.
 */
const carries = (color: object | null, ...names: string[]) =>
  names.every((name) => (color as Members | null)?.[name] !== undefined)

export const isRGBAColor = (color: object): color is RGBAColor => carries(color, 'r', 'a')
export const isCMYKColor = (color: object): color is CMYKColor => carries(color, 'c', 'm', 'y', 'k')
export const isSpotColor = (color: object): color is SpotColor => carries(color, 'name')

export function toColor({ colorSpace, components, spotColorName, tint, externalReference }: NativeColor): Color {
  const { x, y, z, w } = components
  switch (colorSpace) {
    case ColorSpace.sRGB:
      return { r: x, g: y, b: z, a: w }
    case ColorSpace.CMYK:
      return { c: x, m: y, y: z, k: w, tint }
    case ColorSpace.SpotColor:
      return { name: spotColorName, tint, externalReference }
    default:
      throw new Error('Unknown color space!')
  }
}

export function fromColor(color: Color): NativeColor {
  // The first match wins: a record with `r`, `a` and also `name` goes as RGB.
  if (isRGBAColor(color)) {
    const { r, g, b, a } = color
    // An RGB colour has no tint; it goes as 1, and `toColor` leaves it out again.
    return native(ColorSpace.sRGB, { x: r, y: g, z: b, w: a }, 1)
  }
  if (isCMYKColor(color)) {
    const { c, m, y, k, tint } = color
    return native(ColorSpace.CMYK, { x: c, y: m, z: y, w: k }, tint)
  }
  if (isSpotColor(color)) {
    const { name, tint, externalReference } = color
    return { ...native(ColorSpace.SpotColor, { x: 0, y: 0, z: 0, w: 0 }, tint), spotColorName: name, externalReference }
  }
  throw new Error('Unknown color space!')
}

const native = (colorSpace: ColorSpace, components: NativeColor['components'], tint: number): NativeColor => ({
  colorSpace,
  components,
  spotColorName: '',
  tint,
  externalReference: '',
})
