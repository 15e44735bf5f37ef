import { anyOf } from '../briefText'
import { hasKind } from '../vocabulary'
import { readWords } from './readWords'
import { isOnPage } from './rolesOf'
import { betweenClauses, runsOf } from './wordsOf'

/** What was read as said to whoever designs, up to the end of its sentence, and neither asks for the design nor says what it is to look like. */
export interface Aside {
  readonly text: string
  /** It may as well have been meant for the page. */
  readonly isDoubtful: boolean
}

/** Greetings, reasons, and what somebody tells of themselves or asks: nobody wonders what became of it. */
const talk = anyOf(
  "i|im|ive|i[’'](?:m|ve|d|ll)|me|my|mine|you|your|please|pls|need (?:it|them)|sorry|dear|good (?:morning|afternoon|evening)|thank(?:s| you)|because|ich|mir|mich|meine?[mnrs]?|du|dir|dich|ihnen|könnte?t|kannst|bitte|bräuchten|sehr geehrte[nrs]?|grüß gott|guten tag|danke?|merci|(?<=^(?:hallo )?)(?:hallo|hey|hoi|servus|liebe[rs]?)(?: \\p{L}+){0,2}$|weil|damit|deshalb|deswegen|darum|(?<=^(?:and |but |und |aber )?)(?:so|since|who|which|that|dass|denn|da|der|die|das|wegen)",
)

export function asidesIn(message: string): readonly Aside[] {
  const words = readWords(message)
  const clauses = [...new Set(runsOf(words, betweenClauses))].filter(({ from, to }) => {
    const [clause, next] = [words.slice(from, to), words[to]]
    // "Inside should say: …"
    const isLabel = next?.gap === 'colon' || next?.isQuoted
    const isTold = !clause.some(({ role }) => role === 'wished' || isOnPage(role))
    return isTold && !isLabel && !hasKind(message.slice(clause[0]?.from, clause.at(-1)?.to))
  })
  const starts = clauses.filter(
    ({ from }, place) =>
      clauses[place - 1]?.to !== from || ['paragraph', 'line', 'sentence'].includes(words[from]?.gap ?? 'line'),
  )
  return starts.flatMap(({ from }, place) => {
    const last = clauses.findLast((clause) => clause.from < (starts[place + 1]?.from ?? words.length))
    const told = words.slice(from, last?.to)
    const text = message.slice(told[0]?.from, told.at(-1)?.to)
    const isDoubtful = told.filter((word) => word.isDoubtful).length * 2 > told.length
    return isDoubtful || !talk.test(text) ? { text, isDoubtful } : []
  })
}
