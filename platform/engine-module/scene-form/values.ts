import type { NativeColor, NativeGradientColorStop } from 'editor-kit/module'
import { keptValue } from '../properties/keptValue'
import { type BlockValues, cmyk, colorSpaces, type Field, type FieldName, fields, rgba, spot } from '../schema'

/**
 * The shortest decimal that reads back to the same 32-bit number, so that equal content gives equal texts and a length of
 * 0.1 doesn't become 0.10000000149011612.
 */
export function shortNumber(value: number): number {
  if (Number.isInteger(value)) return value
  for (let digits = 6; digits < 9; digits++) {
    const short = Number(value.toPrecision(digits))
    if (Math.fround(short) === value) return short
  }
  return value
}

type SavedColor = readonly number[] | { readonly cmyk: readonly number[]; readonly tint: number } | SavedSpotColor
interface SavedSpotColor {
  readonly spot: string
  readonly tint: number
  readonly reference?: string
}

export function saveValue(name: FieldName, value: unknown): unknown {
  const field: Field = fields[name]
  switch (field.type) {
    case 'Float':
      return shortNumber(value as number)
    case 'Color':
      return saveColor(value as NativeColor)
    case 'GradientColorStops':
      return (value as readonly NativeGradientColorStop[]).map(({ color, stop }) => [
        saveColor(color),
        shortNumber(stop),
      ])
    default:
      return value
  }
}

/** The value of a text from outside, checked like one that a caller writes. */
export function readValue<Name extends FieldName>(name: Name, saved: unknown): BlockValues[Name] {
  const field: Field = fields[name]
  if (field.type === 'Color') return readColor(saved as SavedColor) as BlockValues[Name]
  if (field.type === 'GradientColorStops')
    return (saved as readonly [SavedColor, number][]).map(([color, stop]) => ({
      color: readColor(color),
      stop: Math.fround(stop),
    })) as unknown as BlockValues[Name]
  return keptValue(name, saved)
}

function saveColor({ colorSpace, components, tint, spotColorName, externalReference }: NativeColor): SavedColor {
  const channels = [components.x, components.y, components.z, components.w].map(shortNumber)
  if (colorSpace === colorSpaces.sRGB) return channels
  if (colorSpace === colorSpaces.CMYK) return { cmyk: channels, tint: shortNumber(tint) }
  return {
    spot: spotColorName,
    tint: shortNumber(tint),
    ...(externalReference && { reference: externalReference }),
  }
}

function readColor(saved: SavedColor): NativeColor {
  if (Array.isArray(saved)) {
    const [r, g, b, a] = saved as readonly number[]
    return rgba(r!, g!, b!, a)
  }
  if ('cmyk' in saved) {
    const [c, m, y, k] = saved.cmyk
    return cmyk({ c: c!, m: m!, y: y!, k: k! }, saved.tint)
  }
  const { spot: name, tint, reference } = saved as SavedSpotColor
  return spot(name, tint, reference)
}
