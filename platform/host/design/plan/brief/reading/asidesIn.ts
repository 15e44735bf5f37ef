import { anyOf } from '../briefText'
import { hasKind } from '../vocabulary'
import { readWords } from './readWords'
import { isOnPage } from './rolesOf'
import { betweenClauses, runsOf } from './wordsOf'

/** What of a sentence was read as said to whoever designs, and neither asks for the design nor says what it is to look like. */
export interface Aside {
  readonly text: string
  /** It may as well have been meant for the page. */
  readonly isDoubtful: boolean
}

/** Reasons, and what somebody tells of themselves or asks: nobody wonders what became of it. */
const talk = anyOf(
  "i|im|ive|i[’'](?:m|ve|d|ll)|me|my|mine|you|your|please|pls|need (?:it|them)|sorry|dear|thank(?:s| you)|because|ich|mir|mich|meine?[mnrs]?|du|dir|dich|ihnen|könnte?t|kannst|bitte|bräuchten|sehr geehrte[nrs]?|grüß gott|danke?|merci|weil|damit|deshalb|deswegen|darum|(?<=^(?:and |but |und |aber )?)(?:so|since|who|which|that|dass|denn|da|der|die|das|wegen)",
)

const greeting =
  /^(?:hi|hiya|hello|hey|hallo|hoi|servus|moin|liebe[rs]?|(?:good )?(?:morning|afternoon|evening)|(?:\S+ ){0,2}guten (?:tag|morgen|abend))(?: \S+){0,2}$/iu

export function asidesIn(message: string): readonly Aside[] {
  const words = readWords(message)
  const clauses = [...new Set(runsOf(words, betweenClauses))].flatMap(({ from, to }) => {
    const [clause, next] = [words.slice(from, to), words[to]]
    const text = message.slice(clause[0]?.from, clause.at(-1)?.to)
    // "Inside should say: …"
    const isLabel = next?.gap === 'colon' || next?.isQuoted
    const isMore = clause.some(({ role }) => role === 'wished' || isOnPage(role))
    if (isLabel || isMore || hasKind(text) || greeting.test(text)) return []
    return { text, clause, from }
  })
  return [...new Set(runsOf(words, ['paragraph', 'line', 'sentence']))].flatMap((sentence) => {
    const own = clauses.filter(({ from }) => from >= sentence.from && from < sentence.to)
    const told = own.flatMap(({ clause }) => clause)
    // Between two that follow each other stands what the person wrote there.
    const text = own.reduce((before, { text, clause, from }, place) => {
      const last = own[place - 1]
      const isNext = last && last.from + last.clause.length === from
      return `${before}${isNext ? message.slice(last.clause.at(-1)?.to, clause[0]?.from) : last ? ', ' : ''}${text}`
    }, '')
    const isDoubtful = told.filter((word) => word.isDoubtful).length * 2 > told.length
    return text && (isDoubtful || !talk.test(text)) ? { text, isDoubtful } : []
  })
}
