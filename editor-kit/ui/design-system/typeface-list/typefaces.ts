import { fontWeightNumber } from 'editor-kit/module'
import type { CSSProperties } from 'react'

export interface TypefaceFont {
  readonly uri: string
  /** A weight's name, such as `bold`. */
  readonly weight?: string
  readonly style?: 'normal' | 'italic'
  readonly subFamily?: string
}

export interface ListedTypeface {
  readonly id: string
  /** Also the name of the font family. */
  readonly name: string
  readonly fonts: readonly TypefaceFont[]
}

export interface TypefaceSelection {
  readonly typeface: Pick<ListedTypeface, 'name'>
  readonly font?: Pick<TypefaceFont, 'weight' | 'style'>
}

/** Tells the fonts of a typeface apart: one file may hold several. */
export const fontKey = ({ uri, weight = 'normal', style = 'normal' }: TypefaceFont): string =>
  `${uri}:${weight}:${style}`

/** Upright fonts before italic ones, each from thin to heavy. */
export const sortFontVariants = <Font extends TypefaceFont>(fonts: readonly Font[]): Font[] =>
  fonts.toSorted(
    (a, b) =>
      Number(a.style === 'italic') - Number(b.style === 'italic') ||
      fontWeightNumber(a.weight) - fontWeightNumber(b.weight),
  )

const isRegular = ({ weight = 'normal' }: TypefaceFont) => weight === 'normal'
const isUpright = ({ style = 'normal' }: TypefaceFont) => style === 'normal'

/** The font that a typeface is shown in. */
export const representativeFont = (fonts: readonly TypefaceFont[]): TypefaceFont | undefined =>
  fonts.find((font) => isRegular(font) && isUpright(font)) ?? fonts.findLast(isRegular) ?? fonts[0]

/** Draws a label in the typeface itself. */
export const typefaceLabelStyle = (typefaceName: string, font: TypefaceFont | undefined): CSSProperties => ({
  fontFamily: `${quoteFamily(typefaceName)}, var(--ozm-typography-headline-l-font_family)`,
  fontWeight: fontWeightNumber(font?.weight),
  fontStyle: font?.style ?? 'normal',
})

const quoteFamily = (name: string) => `"${name.replace(/["\\]/g, '\\$&').replace(/[\n\r\f]/g, ' ')}"`
