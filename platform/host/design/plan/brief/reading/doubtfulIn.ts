import { learned } from './readWords'
import { type Role, rolesOf } from './rolesOf'
import { isLook, signsOf } from './signsOf'
import { betweenClauses, runsOf, wordsOf } from './wordsOf'

/** How much surer the reader would have to be of what it takes for no words of the page. */
const doubt = 1.5

const isOnPage = (role: Role | undefined): boolean => role !== 'told' && role !== 'leftOut'

/** What may have been meant for the page, though it was read as said to whoever designs. */
export function doubtfulIn(message: string): readonly string[] {
  const words = wordsOf(message)
  const signs = signsOf(words)
  const [roles, others] = [rolesOf(signs, learned()), rolesOf(signs, learned(), doubt)]
  const found: { readonly from: number; readonly to: number }[] = []
  for (const { from, to } of new Set(runsOf(words, betweenClauses))) {
    const isTold = !roles.slice(from, to).some(isOnPage) && !words.slice(from, to).some(isLook)
    if (!isTold || others.slice(from, to).filter(isOnPage).length * 2 <= to - from) continue
    const last = found.at(-1)
    const goesOn = last?.to === from && words[from]?.gap === 'item'
    found.splice(goesOn ? -1 : found.length, 1, { from: goesOn ? last.from : from, to })
  }
  return found.map(({ from, to }) => message.slice(words[from]?.from, words[to - 1]?.to))
}
