import { hasKind } from '../vocabulary'
import { readWords } from './readWords'
import { isOnPage } from './rolesOf'
import { betweenClauses, runsOf } from './wordsOf'

/** A clause that was read as said to whoever designs, and neither asks for the design nor says what it is to look like. */
export interface Aside {
  readonly text: string
  /** It may as well have been meant for the page. */
  readonly isDoubtful: boolean
}

export function asidesIn(message: string): readonly Aside[] {
  const words = readWords(message)
  return [...new Set(runsOf(words, betweenClauses))].flatMap(({ from, to }) => {
    const [clause, next] = [words.slice(from, to), words[to]]
    const text = message.slice(clause[0]?.from, clause.at(-1)?.to)
    // "Inside should say: …"
    const isLabel = next?.gap === 'colon' || next?.isQuoted
    if (isLabel || hasKind(text) || clause.some(({ role }) => role === 'wished' || isOnPage(role))) return []
    return { text, isDoubtful: clause.filter(({ isDoubtful }) => isDoubtful).length * 2 > clause.length }
  })
}
