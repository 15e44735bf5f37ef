import type { StyleDocument, StyleFont } from 'renderer/bridge'
import { canBeSet, isShipped } from '../../typefaces'
import type { TypefacePair } from '../DesignPlan'

type Fonts = Pick<StyleDocument, 'fonts' | 'textStyles'>

/** What a style sets its headlines or its text in, or what stands in for it. */
export function fontFor({ fonts, textStyles }: Fonts, role: 'display' | 'body') {
  const face = textStyles.find(({ id }) => id === role)?.font ?? role
  const font = fonts.find((each) => each.face === face)
  return font?.match?.use ? font.match : (font satisfies Pick<StyleFont, 'family' | 'files'> | undefined)
}

/** The typefaces that a style sets its headlines and its text in, as far as their files are known here. */
export function typefacesOfStyle(style: Fonts, others: TypefacePair): TypefacePair {
  const familyOf = (role: 'display' | 'body') => {
    const { family } = fontFor(style, role) ?? {}
    return family && canBeSet(family) ? family : undefined
  }
  const display = familyOf('display')
  const weight = style.textStyles.find(({ id }) => id === 'display')?.weight
  return {
    display: display ?? others.display,
    text: familyOf('body') ?? others.text,
    ...(display && weight && { displayWeight: weight }),
  }
}

/** Whether a design has the typefaces of a style, as far as these have files. */
export function isSetIn(style: Fonts, { display, text }: TypefacePair): boolean {
  const isSet = (role: 'display' | 'body', family: string) => {
    const font = fontFor(style, role)
    return !font || font.family === family || !(isShipped(font.family) || font.files.length > 0)
  }
  return isSet('display', display) && isSet('body', text)
}
