import type { FontRequest, StyleFontResult } from 'renderer/bridge'

type FontState = FontRequest['state']

/** The person still has to decide about it. */
export const isOpenRequest = ({ state }: FontRequest): boolean => state === 'missing' || state === 'match'

/** "A", "A and B", "A, B and C". */
function listNames(names: readonly (string | number)[]): string {
  if (names.length < 2) return names.join()
  return `${names.slice(0, -1).join(', ')} and ${names.at(-1)}`
}

/** Why the open families can't be in the style; empty when none is open. */
export function openFontsSentence(fonts: readonly FontRequest[]): string {
  const families = fonts.filter(isOpenRequest).map(({ family }) => family)
  if (families.length === 0) return ''
  // Whether it has an open licence nobody can tell without a file.
  const [are, files] = families.length === 1 ? ['it is', 'file of it'] : ['they are', 'files of them']
  return `${listNames(families)} can't be included in this style as ${are}: I have no font ${files}.`
}

/** What is missing of a family, to be read on from its name; empty when nothing is. */
export function gapText({ state, match, standIn, weights }: FontRequest): string {
  if (state === 'missing') return 'is not available. A fallback is shown.'
  if (state === 'match')
    return `is shown in ${match}${standIn ? ', your own font as a stand-in' : ''}. Upload the font to replace it.`
  if (!weights) return ''
  const [those, it] = weights.missing.length > 1 ? ['those weights', 'them'] : ['that weight', 'it']
  const has = `has no ${listNames(weights.missing)} among the uploaded files (${listNames(weights.have)})`
  return `${has}: text in ${those} is shown in the nearest one it has. Upload ${it} to show ${it}.`
}

/** How a family is shown now, as the chat reports it. */
export function shownAsText({ state, match, standIn, weights }: FontRequest): string {
  switch (state) {
    case 'missing':
      return match ? `A fallback is shown. Closest match: ${match}.` : 'A fallback is shown.'
    case 'match':
      return `Shown in ${match}, ${standIn ? 'your own font as a stand-in' : 'the closest match'}.`
    case 'installed':
      return 'Used from this computer.'
    case 'uploaded':
      return weights ? `Uploaded by you, without ${weights.missing.join(', ')}.` : 'Uploaded by you.'
  }
}

export const stateLabels: Readonly<Record<FontState, string>> = {
  missing: 'not available',
  match: 'closest match',
  uploaded: 'uploaded by you',
  installed: 'installed on this computer',
}

/** What a search of the computer for `family` came to. */
export function searchText(family: string, found: StyleFontResult): string {
  switch (found.result) {
    case 'installed':
      return `${found.family} is installed.`
    case 'file': {
      const others = (found.count ?? 1) - 1
      return `Found ${found.file}${others > 0 ? ` and ${others} more` : ''} in ${found.folder}.`
    }
    case 'none':
      return `${family} was not found on this computer.`
    default:
      return 'Searching this computer is not supported here.'
  }
}
