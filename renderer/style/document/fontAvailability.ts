/*
 * Turns the fonts that a style names but lacks into a short note for the person.
 * `fontAvailabilityNote` sorts them by state into groups, and each group that isn't empty adds its
 * wording, with the names joined as in running text.
 */
import type { StyleDocument, StyleFont } from 'renderer/bridge'

export const fontSourceLabels: Readonly<Record<NonNullable<StyleFont['source']>, string>> = {
  open: 'open licence',
  user: 'uploaded by you',
  system: 'installed on this computer',
}

/**
 * One name stands alone, and three read as "A, B and C".
 */
const joined = (names: readonly string[]) =>
  names.length < 2 ? names.join('') : `${names.slice(0, -1).join(', ')} and ${names.at(-1)}`

/** What the person should know about fonts that the style names and doesn't have. */
export function fontAvailabilityNote({ missingFonts }: StyleDocument): string | undefined {
  const away = missingFonts.filter(({ state }) => state !== 'uploaded')
  const uploaded = missingFonts.filter(({ state }) => state === 'uploaded')
  const lacking = uploaded.filter(({ weights }) => weights)
  // An uploaded font with neither `weights` nor `upload` falls in no group and goes unmentioned.
  const otherFont = uploaded.filter(({ weights, upload }) => !weights && upload)
  // An empty group gives an empty list, so spreading it adds no stray sentence.
  const sentence = (fonts: typeof missingFonts, text: (names: string, isOne: boolean) => string) =>
    fonts.length ? [text(joined(fonts.map(({ family }) => family)), fonts.length === 1)] : []
  const sentences = [
    ...sentence(away, (names, isOne) => {
      const shown = away.some(({ state }) => state === 'match') ? 'A closest match is shown.' : 'A fallback is shown.'
      return `${names} ${isOne ? "isn't" : "aren't"} available. ${shown}`
    }),
    ...sentence(lacking, (names, isOne) => `${names} ${isOne ? 'lacks' : 'lack'} a weight.`),
    ...sentence(otherFont, (names) => `A file uploaded for ${names} is another font.`),
  ]
  // No sentences join to an empty string, which becomes undefined so that callers can test for a
  // note.
  return sentences.join(' ') || undefined
}
