import type { CMYK, NativeColor } from 'editor-kit/module'
import { Failure } from '../native/Failure'

export const colorSpaces = { sRGB: 0, CMYK: 1, SpotColor: 2 } as const

/** Channels are kept as 32-bit numbers, since callers compare what they read back as such. */
export const rgba = (r: number, g: number, b: number, a = 1): NativeColor => ({
  colorSpace: colorSpaces.sRGB,
  components: { x: Math.fround(r), y: Math.fround(g), z: Math.fround(b), w: Math.fround(a) },
  spotColorName: '',
  tint: 1,
  externalReference: '',
})

export const cmyk = ({ c, m, y, k }: CMYK, tint = 1): NativeColor => ({
  colorSpace: colorSpaces.CMYK,
  components: { x: Math.fround(c), y: Math.fround(m), z: Math.fround(y), w: Math.fround(k) },
  spotColorName: '',
  tint: Math.fround(tint),
  externalReference: '',
})

export const spot = (name: string, tint = 1, externalReference = ''): NativeColor => ({
  colorSpace: colorSpaces.SpotColor,
  components: { x: 0, y: 0, z: 0, w: 0 },
  spotColorName: name,
  tint: Math.fround(tint),
  externalReference,
})

/** A colour from outside, taken over as the engine keeps it. */
export function keptColor({
  colorSpace,
  components,
  spotColorName,
  tint,
  externalReference,
}: NativeColor): NativeColor {
  const { x, y, z, w } = components
  if (colorSpace === colorSpaces.sRGB) return wholeColor(rgba(x, y, z, w))
  if (colorSpace === colorSpaces.CMYK) return wholeColor(cmyk({ c: x, m: y, y: z, k: w }, tint))
  return wholeColor(spot(spotColorName, tint, externalReference))
}

/** Refuses colours with a part missing: neither could they be drawn, nor read back from a saved design. */
export function wholeColor(color: NativeColor): NativeColor {
  const { x, y, z, w } = color.components
  if (!Number.isFinite(x + y + z + w + color.tint)) throw new Failure('Every part of a colour must be a finite number.')
  if (typeof color.spotColorName !== 'string') throw new Failure('A spot colour needs a name.')
  return color
}

/** A copy for the outside: whoever reads a colour may do with it what they like. */
export const freshColor = (color: NativeColor): NativeColor => ({ ...color, components: { ...color.components } })

export const black = rgba(0, 0, 0)
export const white = rgba(1, 1, 1)
