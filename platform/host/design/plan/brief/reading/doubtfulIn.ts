import { anyOf } from '../briefText'
import { hasKind } from '../vocabulary'
import { readWords } from './readWords'
import { isOnPage } from './rolesOf'
import { betweenClauses, runsOf } from './wordsOf'

/** Who speaks of themselves or to whoever designs says nothing to those who look at the page. */
const personal = anyOf(
  "i|me|my|you|we|our|us|please|can|could|don[’']t|never|thanks?|ich|mir|mich|mein\\p{L}*|wir|uns\\p{L}*|ihr|du|bitte|danke|keine?n?|nicht",
)

/** What may have been meant for the page, though it was read as said to whoever designs. */
export function doubtfulIn(message: string): readonly string[] {
  const words = readWords(message)
  const found: { from: number; to: number }[] = []
  for (const { from, to } of new Set(runsOf(words, betweenClauses))) {
    const clause = words.slice(from, to)
    const isTold = !clause.some(({ role }) => isOnPage(role))
    if (!isTold || clause.filter(({ isDoubtful }) => isDoubtful).length * 2 <= clause.length) continue
    const last = found.at(-1)
    if (last?.to === from && words[from]?.gap === 'item') last.to = to
    else found.push({ from, to })
  }
  return found
    .map(({ from, to }) => message.slice(words[from]?.from, words[to - 1]?.to))
    .filter((text) => !personal.test(text) && !hasKind(text))
}
