/*
 * Walks a page's pictures and graphics states with visitPage and notes whether one of them has a
 * soft mask, an opacity below 1 or a blend mode outside `solidModes`.
 */
import { PDFDict } from 'pdf-lib'
import { entriesIn, entry, key, listOf, nameIn, nameOf, numberIn } from '../file/objects'
import { visitPage } from '../pages/visitPage'

const solidModes = ['Normal', 'Compatible']

/** Whether anything on a page lets through what lies below. */
export function isTransparent(page: PDFDict): boolean {
  let found = false
  visitPage(page, {
    picture: ({ dict }) => {
      found ||= dict.has(key('SMask')) || (numberIn(dict, 'SMaskInData') ?? 0) > 0
      return undefined
    },
    resources: (resources) => {
      for (const [, state] of entriesIn(resources, 'ExtGState')) if (state instanceof PDFDict) found ||= mixes(state)
    },
  })
  return found
}

function mixes(state: PDFDict): boolean {
  const mode = entry(state, 'BM')
  // A blend mode may be one name or a list, of which the first entry decides: [Multiply, Normal]
  // counts as transparent.
  const modes = mode ? [nameOf(mode) ?? nameOf(listOf(mode)[0])] : []
  const mask = entry(state, 'SMask')
  return (
    (numberIn(state, 'ca') ?? 1) < 1 ||
    (numberIn(state, 'CA') ?? 1) < 1 ||
    modes.some((name) => !solidModes.includes(name ?? '')) ||
    (mask !== undefined && nameIn(state, 'SMask') !== 'None')
  )
}
