import type { StyleDocument } from 'renderer/bridge'
import { canBeSet } from '../../typefaces'
import type { TypefacePair } from '../DesignPlan'

/** The typefaces that a style sets its headlines and its text in, as far as their letters can be measured here. */
export function typefacesOfStyle({ fonts, textStyles }: StyleDocument, others: TypefacePair): TypefacePair {
  const familyOf = (role: string) => {
    const face = textStyles.find(({ id }) => id === role)?.font ?? role
    const font = fonts.find((each) => each.face === face)
    const family = font?.match?.use ? font.match.family : font?.family
    return family && canBeSet(family) ? family : undefined
  }
  return { display: familyOf('display') ?? others.display, text: familyOf('body') ?? others.text }
}
