import { dequal } from 'dequal'
import type { StyleDocument } from 'renderer/bridge'
import { type RoleType, typeOfRole } from 'renderer/style/document'
import { isShipped, standIn } from '../../typefaces'
import type { Letters, TypefacePair } from '../DesignPlan'

type Typography = Pick<StyleDocument, 'fonts' | 'textStyles'>

const roles = { display: 'display', text: 'body' } as const

/** How a style sets the headlines and the text of its designs. */
export const typesInDesigns = (style: Typography): readonly RoleType[] =>
  Object.values(roles).flatMap((role) => typeOfRole(style, role) ?? [])

/** Whether every editor has the typeface. One of the same name that somebody has brought may look otherwise. */
export const comesAlong = ({ family, source }: RoleType): boolean => source !== 'user' && isShipped(family)

/** What a style's designs are set in. A typeface that `canBeSet` has no file of is replaced, and what the style doesn't say stays as it was. */
export function typefacesOfStyle(
  style: Typography,
  others: TypefacePair,
  canBeSet = ({ files }: RoleType): boolean => files.length > 0,
): TypefacePair {
  const [display, text] = [typeOfRole(style, roles.display), typeOfRole(style, roles.text)]
  const familyOf = (type: RoleType | undefined, other: string) =>
    type ? (canBeSet(type) ? type.family : standIn) : other
  return {
    display: familyOf(display, others.display),
    text: familyOf(text, others.text),
    letters: { ...(display && { display: lettersOf(display) }), ...(text && { text: lettersOf(text) }) },
  }
}

function lettersOf({ weight, italic, tracking, case: letters, writing }: RoleType): Letters {
  const isUpper = writing?.case === 'upper'
  return {
    weight,
    italic,
    tracking,
    case: isUpper ? 'uppercase' : letters,
    ...(writing && { writing: { ...writing, case: isUpper ? null : (writing.case ?? null) } }),
  }
}

/** Whether a design is set as a style says. */
export function isSetIn(style: Typography, now: TypefacePair): boolean {
  const { display, text, letters } = typefacesOfStyle(style, now)
  return display === now.display && text === now.text && dequal(letters, now.letters)
}
