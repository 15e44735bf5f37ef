import type { CSSProperties } from 'react'
import type { StyleDocument, TextCase, TextStyle } from 'renderer/bridge'
import { missingFontShownIn, styleFontStack } from './fontStacks'
import { defaultRatio, shortNumber } from './textRoles'

// What a text role looks like, in style properties and in words.

/** A text style as a scheme shows it, when its colour follows one of the scheme's roles. */
export function roleColorForScheme(textStyle: TextStyle, scheme: string): TextStyle {
  const color = textStyle.colorRole ? textStyle.roleColors?.[scheme] : undefined
  return color ? { ...textStyle, color } : textStyle
}

export const isItalic = ({ id, italic }: Pick<TextStyle, 'id'> & Partial<TextStyle>): boolean =>
  italic ?? id === 'quote'

/** What is wanted, whether or not a file has it. */
export const statedWeight = ({ font, weight }: Pick<TextStyle, 'font'> & Partial<TextStyle>): number =>
  weight ?? (font === 'display' ? 500 : 400)

/** What editors call the ways to write letters. */
export const editorCases = {
  uppercase: 'Uppercase',
  lowercase: 'Lowercase',
  capitalize: 'Titlecase',
  none: 'Normal',
} as const satisfies Readonly<Record<TextCase, string>>

/** How the letters are written; nothing where they stay as typed. */
export const statedCase = ({ id, case: letters }: Pick<TextStyle, 'id'> & Partial<TextStyle>): TextCase | undefined =>
  letters ?? (id === 'eyebrow' ? 'uppercase' : undefined)

export const statedLineHeight = ({ font, lineHeight }: TextStyle) => lineHeight ?? (font === 'display' ? 1.15 : 1.45)

/** The surrounding sample sets the unit `--u`, which is the size of body text. */
export function textStyleCss(textStyle: TextStyle, styleId: string): CSSProperties {
  const { id, font, shownWeight, ratio, tracking, italic, color, fill, stroke } = textStyle
  const textTransform = statedCase(textStyle)
  const fontStyle = isItalic(textStyle) ? 'italic' : id === 'quote' && italic === false ? 'normal' : undefined
  return {
    fontFamily: styleFontStack(styleId, font, textStyle),
    fontWeight: shownWeight ?? statedWeight(textStyle),
    fontSize: `calc(var(--u) * ${ratio ?? defaultRatio(id)})`,
    lineHeight: statedLineHeight(textStyle),
    ...(tracking != null && { letterSpacing: `${tracking}em` }),
    ...(textTransform && { textTransform }),
    ...(fontStyle && { fontStyle }),
    ...(color && { color }),
    ...(fill === false && { WebkitTextFillColor: 'transparent' }),
    ...(stroke?.enabled &&
      stroke.color && { WebkitTextStroke: `${stroke.width ?? 0.03}em ${stroke.color}`, paintOrder: 'stroke fill' }),
  }
}

/** One line about a role's typeface. `documentHasFonts`: the style has typefaces, though this role may have none. */
export function fontDescription(textStyle: TextStyle, documentHasFonts = false): string {
  const { family, missing, weight, shownWeight, shownIn, lineHeight, fluid, size } = textStyle
  const face = family ? `${family}${missing ? '*' : ''}` : documentHasFonts ? 'No typeface assigned' : 'Font not found'
  const standsIn = shownWeight != null && weight != null && shownWeight !== weight
  return [
    [face, shownWeight ?? weight].filter((part) => part != null).join(' '),
    standsIn && `${weight} not uploaded`,
    missing && `shown in ${shownIn ?? missingFontShownIn()}`,
    lineHeight != null && `line ${shortNumber(lineHeight)}`,
    fluid && size != null && `fluid, ${size}px at 1440`,
  ]
    .filter(Boolean)
    .join(' · ')
}

export const textStyleIn = (document: StyleDocument, role: string, scheme: string): TextStyle | undefined => {
  const textStyle = document.textStyles.find(({ id }) => id === role)
  return textStyle && roleColorForScheme(textStyle, scheme)
}
