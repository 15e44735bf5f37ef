/*
 * Builds text assets from a short description of a look, and offers helpers that each give a part
 * of that look as a map from property path to value. Callers spread such maps into one another,
 * where a later entry replaces an earlier one with the same path. The finished map is then turned
 * into the typed list that an asset carries.
 */
import { rgbaOf } from 'basics/colors'
import type { AssetProperty, FontWeight } from 'editor-kit/module'
import { addressIn, type ContentAsset } from '../ContentSource'
import { typefaceNamed } from '../typefaces'

/** By the paths of properties. */
export type Values = Readonly<Record<string, unknown>>

/**
 * Guesses the type from the value alone: whole numbers count as Float too, any object as Color and
 * any string as Enum. A property of another type, such as free text, would be labelled wrongly and
 * needs a case of its own.
 */
function typeOf(value: unknown): AssetProperty['type'] {
  if (typeof value === 'boolean') return 'Boolean'
  if (typeof value === 'number') return 'Float'
  return typeof value === 'object' ? 'Color' : 'Enum'
}

export const listed = (values: Values): AssetProperty[] =>
  Object.entries(values).map(([property, value]) => ({ property, type: typeOf(value), value }))

export interface StyledText {
  readonly name: string
  readonly label: ContentAsset['label']
  readonly family: string
  readonly weight?: FontWeight
  readonly style?: 'italic'
  readonly values: Values
}

/**
 * The size of 110 comes before the values, so a look that sets text/fontSize replaces it. An
 * unknown family throws in typefaceNamed.
 */
export const styledText = (
  source: string,
  { name, family, weight, style, values, ...text }: StyledText,
): ContentAsset => ({
  id: `${source}.${name}`,
  label: text.label,
  meta: { blockType: '//zv.zelvan.ozm/text', thumbUri: addressIn(source, `thumbnails/${name}.webp`) },
  payload: {
    typeface: typefaceNamed(family),
    fontWeight: weight ?? 'normal',
    fontStyle: style ?? 'normal',
    properties: listed({ 'text/fontSize': 110, ...values }),
  },
})

export const shadow = (hex: string, x: number, y: number, blur: number, alpha = 1): Values => ({
  'dropShadow/enabled': true,
  'dropShadow/color': rgbaOf(hex, alpha),
  'dropShadow/offset/x': x,
  'dropShadow/offset/y': y,
  'dropShadow/blurRadius/x': blur,
  'dropShadow/blurRadius/y': blur,
})
export const outline = (hex: string, width: number, position = 'Outer'): Values => ({
  'stroke/enabled': true,
  'stroke/color': rgbaOf(hex),
  'stroke/width': width,
  'stroke/position': position,
  'stroke/cornerGeometry': 'Round',
})
/**
 * Across is the padding above and below, along the padding left and right: 4 and 18 give a flat,
 * wide band.
 */
export const ground = (hex: string, across: number, along: number, radius: number, alpha = 1): Values => ({
  'backgroundColor/enabled': true,
  'backgroundColor/color': rgbaOf(hex, alpha),
  'backgroundColor/paddingLeft': along,
  'backgroundColor/paddingRight': along,
  'backgroundColor/paddingTop': across,
  'backgroundColor/paddingBottom': across,
  'backgroundColor/cornerRadius': radius,
})
export const color = (hex: string): Values => ({ 'fill/solid/color': rgbaOf(hex) })
