import type { FontFile, StyleDocument, StyleFont, TextCase, TextStyle } from 'renderer/bridge'
import { filesInSlant, fileWeights, nearestWeight } from './fontWeights'
import { isItalic, statedCase, statedWeight } from './textStyles'
import type { Writing } from './writing'

// Which typeface, weight and letters a style gives to a text. Its own page, its designs and its libraries all read it here.

/** A typeface as it is seen. */
export interface SeenFont {
  readonly family: string
  /** None where the style holds no file of it. */
  readonly files: readonly FontFile[]
  readonly source?: StyleFont['source']
}

/** What shows a typeface of a style: its own files, an installed one, or the closest match for what has no file. */
export function seenFont({ family, files, source, missing, match, local }: StyleFont): SeenFont {
  if (local) return { family: local, files, source }
  if (!missing) return { family, files, source }
  return match?.use ? { ...match, source: 'open' } : { family, files: [] }
}

/** What a text is set in. */
export interface RoleType extends SeenFont {
  /** What the style names. */
  readonly named: string
  /** The one that is seen: the nearest to what the style states. */
  readonly weight: number
  readonly italic: boolean
  readonly case: TextCase
  /** In em. */
  readonly tracking: number
  readonly writing?: Writing
}

type Typography = Pick<StyleDocument, 'fonts' | 'textStyles'>

/** The weight that the files of a typeface show for a wanted one; the wanted one itself without files. */
export function shownWeight(files: readonly FontFile[], wanted: number, italic = false): number {
  return nearestWeight(wanted, filesInSlant(files, italic).flatMap(fileWeights)) ?? wanted
}

const headlines: readonly string[] = ['display', 'heading']

/** How a style sets a kind of text. One that it doesn't state follows the headlines or the body text. */
export function typeOfRole({ fonts, textStyles }: Typography, role: string): RoleType | undefined {
  const main = headlines.includes(role) ? 'display' : 'body'
  const style: Pick<TextStyle, 'id' | 'font'> & Partial<TextStyle> = textStyles.find(
    ({ id, alsoFor }) => id === role || alsoFor?.includes(role),
  ) ??
    textStyles.find(({ id }) => id === main) ?? { id: role, font: main }
  const font = fonts.find(({ face }) => face === style.font)
  if (!font) return undefined
  const seen = seenFont(font)
  const italic = isItalic(style)
  return {
    ...seen,
    named: font.family,
    weight: shownWeight(seen.files, statedWeight(style), italic),
    italic,
    case: statedCase(style) ?? 'none',
    tracking: style.tracking ?? 0,
    writing: style.details?.writing,
  }
}
