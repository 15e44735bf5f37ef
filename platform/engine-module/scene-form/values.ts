import { isRecord } from 'basics/records'
import type { NativeColor, NativeGradientColorStop } from 'editor-kit/module'
import { keptValue } from '../properties/keptValue'
import {
  type BlockValues,
  cmyk,
  colorSpaces,
  type Field,
  type FieldName,
  fields,
  rgba,
  spot,
  wholeColor,
} from '../schema'

/**
 * The shortest decimal that reads back to the same 32-bit number, so that equal content gives equal texts and a length of
 * 0.1 doesn't become 0.10000000149011612.
 */
function shortNumber(value: number): number {
  if (Number.isInteger(value)) return value
  const whole = Math.floor(Math.log10(Math.abs(value))) + 1
  for (let digits = 3; digits < 9; digits++) {
    const scale = 10 ** (digits - whole)
    // Up to this power of ten the division gives the very number that the decimal stands for.
    const short = scale <= 1e22 ? Math.round(value * scale) / scale : Number(value.toPrecision(digits))
    if (Math.fround(short) === value) return short
  }
  return Number(value.toPrecision(9))
}

type SavedColor =
  | readonly [r: number, g: number, b: number, a?: number]
  | { readonly cmyk: readonly [c: number, m: number, y: number, k: number]; readonly tint: number }
  | SavedSpotColor
interface SavedSpotColor {
  readonly spot: string
  readonly tint: number
  readonly reference?: string
}

/** A value as JSON text. */
export function valueText({ type }: Field, value: unknown): string {
  switch (type) {
    case 'Bool':
    case 'Int':
    case 'Double':
      return `${value}`
    case 'Float':
      return `${shortNumber(value as number)}`
    case 'Color':
      return colorText(value as NativeColor)
    case 'GradientColorStops': {
      const stops = value as readonly NativeGradientColorStop[]
      return `[${stops.map(({ color, stop }) => `[${colorText(color)},${shortNumber(stop)}]`)}]`
    }
    case 'Record':
      return JSON.stringify(isRecord(value) ? Object.fromEntries(Object.entries(value).sort(alphabetically)) : value)
    default:
      return JSON.stringify(value)
  }
}

/** Callers' own names come in one order, whichever was given first: equal content makes equal texts. */
const alphabetically = ([a]: readonly [string, unknown], [b]: readonly [string, unknown]) => (a < b ? -1 : 1)

/** The value of a text from outside, checked like one that a caller writes. */
export function readValue<Name extends FieldName>(name: Name, saved: unknown): BlockValues[Name] {
  const field: Field = fields[name]
  if (field.type === 'Color') return readColor(saved as SavedColor) as BlockValues[Name]
  if (field.type === 'GradientColorStops') {
    const stops = (saved as readonly [SavedColor, number][]).map(([color, stop]) => ({ color: readColor(color), stop }))
    return keptValue(name, stops)
  }
  return keptValue(name, saved)
}

function colorText({ colorSpace, components, tint, spotColorName, externalReference }: NativeColor): string {
  const { x, y, z, w } = components
  const channels = `[${shortNumber(x)},${shortNumber(y)},${shortNumber(z)},${shortNumber(w)}]`
  if (colorSpace === colorSpaces.sRGB) return channels
  if (colorSpace === colorSpaces.CMYK) return `{"cmyk":${channels},"tint":${shortNumber(tint)}}`
  const reference = externalReference && { reference: externalReference }
  return JSON.stringify({ spot: spotColorName, tint: shortNumber(tint), ...reference } satisfies SavedSpotColor)
}

function readColor(saved: SavedColor): NativeColor {
  if ('cmyk' in saved) {
    const [c, m, y, k] = saved.cmyk
    return wholeColor(cmyk({ c, m, y, k }, saved.tint))
  }
  if ('spot' in saved) return wholeColor(spot(saved.spot, saved.tint, saved.reference))
  return wholeColor(rgba(...saved))
}
