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
  return [...new Set(runsOf(words, betweenClauses))].flatMap(({ from, to }) => {
    const clause = words.slice(from, to)
    const isTold = !clause.some(({ role }) => isOnPage(role))
    if (!isTold || clause.filter(({ isDoubtful }) => isDoubtful).length * 2 <= clause.length) return []
    const text = message.slice(clause[0]?.from, clause.at(-1)?.to)
    return personal.test(text) || hasKind(text) ? [] : [text]
  })
}
