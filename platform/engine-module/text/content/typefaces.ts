import type { Font, FontStyle, FontWeight, Typeface } from 'editor-kit/module'
import { fontWeights } from 'editor-kit/module'
import type { TextFont } from '../../schema'

const heaviness = (weight: FontWeight): number => fontWeights.indexOf(weight)

/** The file of exactly this weight and style, if the typeface has one. */
export function findFont(typeface: Typeface, weight: FontWeight, style: FontStyle): TextFont | undefined {
  const file = typeface.fonts.find((font) => font.weight === weight && font.style === style)
  return file && { typeface, weight, style, uri: file.uri }
}

/** The nearest weight of the wanted style; another style only where the typeface lacks it. */
export function nearestFont(typeface: Typeface, weight: FontWeight, style: FontStyle): TextFont | undefined {
  const ofStyle = typeface.fonts.filter((font) => font.style === style)
  const distance = (font: Font) => Math.abs(heaviness(font.weight) - heaviness(weight))
  const [nearest] = (ofStyle.length > 0 ? ofStyle : typeface.fonts).toSorted((a, b) => distance(a) - distance(b))
  return nearest && { typeface, weight: nearest.weight, style: nearest.style, uri: nearest.uri }
}

/** What bold and italic switch. */
export type Toggle = 'bold' | 'italic'

export const isOn = ({ weight, style }: TextFont, toggle: Toggle): boolean =>
  toggle === 'bold' ? weight === 'bold' : style === 'italic'

/** The font with the toggle on or off, if the typeface has one. */
export function toggledFont(font: TextFont, toggle: Toggle, on: boolean): TextFont | undefined {
  if (isOn(font, toggle) === on) return font
  const { typeface, weight, style } = font
  if (toggle === 'italic') return findFont(typeface, weight, on ? 'italic' : 'normal')
  if (on) return findFont(typeface, 'bold', style)
  const others = typeface.fonts.filter((file) => file.style === style && file.weight !== 'bold')
  const plain = nearestFont({ ...typeface, fonts: others }, 'normal', style)
  return plain && { ...plain, typeface }
}
