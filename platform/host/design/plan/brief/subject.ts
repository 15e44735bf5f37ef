import { type About, instructionIn } from './instructions'
import { clausesIn, itemsIn, masked, type Phrase, part } from './phrases'
import { isSpoken, isWhen } from './wholly'
import { wordsIn } from './wordsIn'

/** What a design is about, in the pieces in which it stands there. */
export interface Subject {
  readonly title: Phrase
  /** "Exhibition", before the name of it. */
  readonly before?: Phrase
  /** "On Saturday at the old mill, 5 €" */
  readonly after?: Phrase
  readonly isQuote?: boolean
}

const article =
  /^(?:with |mit )?(?:(?:the|an?|our|my|their|eine?[nrms]?|unsere?[nrms]?|meine?[nrms]?|de[nrms]|die|das) (?=\S))?/u
const said = /,? (?:saying|that says|which says|mit der aufschrift|mit dem text):? /i
/** What is shorter isn't cut at its commas, or at its brackets. */
const longestTitle = 32
const longestWhole = 60

export function subjectIn(phrase: Phrase, about: About): Subject {
  const { text } = phrase
  // "Our exhibition “Between trains”", but no "Talk by Ada on".
  const [, lead = '', quote] = /^([^“"„«,;]{0,60})[“"„«]([^”"“»]+)[”"“»]/.exec(text) ?? []
  const before = wordsIn(lead)
  const isOpen = before.at(-1)?.means !== undefined && before.some(({ means }) => !means)
  if (quote && !isOpen) {
    const [start, end] = [lead.length + 1, lead.length + 1 + quote.length]
    const kind = withoutArticle(part(phrase, 0, lead.length))
    return { title: part(phrase, start, end), before: kind, after: withoutOn(part(phrase, end + 1)), isQuote: true }
  }
  // "A sign for the fridge saying Please label your food, in red"
  const saying = masked(text).match(said)
  if (saying?.index) {
    const [spoken = phrase] = itemsIn(part(phrase, saying.index + saying[0].length))
    const before = withoutArticle(part(phrase, 0, saying.index))
    return { title: spoken, before, after: part(phrase, spoken.to - phrase.from), isQuote: true }
  }
  const colon = masked(text).search(/:(?=\s|$)/)
  const [first = phrase, next] = clausesIn(colon < 0 ? phrase : part(phrase, 0, colon))
  const isLonger = next && /^[(“"„«]/.test(next.text) && next.to - phrase.from <= longestWhole
  const clause = isLonger ? part(phrase, 0, next.to - phrase.from) : first
  const end = endOf(clause, about)
  const rest = part(phrase, end)
  const isShort = text.length <= longestTitle && colon < 0 && end === clause.text.length && !/\d/.test(rest.text)
  if (isShort && !instructionIn(rest.text, about)) return { title: withoutArticle(phrase) }
  return { title: withoutArticle(part(phrase, 0, end)), after: withoutOn(rest) }
}

const withoutLead = (lead: RegExp) => (phrase: Phrase) => part(phrase, lead.exec(phrase.text)?.[0].length ?? 0)
const withoutArticle = withoutLead(article)
const withoutOn = withoutLead(/^(?:on|am) (?=[\p{L}\d])/iu)

/** Jan and May are people, too, and 3 – 1 is no hour. */
const named = /\p{L}{2}.*\d|\d.*\p{L}{2}|day|tag|mittwoch|tonight|tomorrow|heute|morgen|weekend|wochenende/iu

/** Where a title has said what it is about, and the day, or something about the look, follows: "Quiz night | every Wednesday at 8". */
function endOf({ text }: Phrase, about: About): number {
  // What goes on for longer is no title.
  const starts = text.length > 200 ? [] : [...masked(text).matchAll(/ (?=\S)/g)].map(({ index }) => index)
  for (const start of starts) {
    const rest = text.slice(start + 1)
    const words = rest.split(' ')
    const isOpen = wordsIn(text.slice(0, start)).every(({ means }) => means)
    // "Our sourdough weekend, 14 and 15 March"
    if (isOpen || /^(?:(?:and|und) |weekend|wochenende)/i.test(rest)) continue
    const isDay = [1, 2, 3]
      .map((count) => words.slice(0, count).join(' '))
      .some((day) => named.test(day) && isWhen(day))
    const isLook = /^(?:in|with|as|from|mit|als|aus) /i.test(rest) && instructionIn(rest, about) !== undefined
    // "Why we should close on Mondays" stays a question.
    if ((isDay && !isSpoken(text.slice(0, start))) || isLook) return start
  }
  return text.length
}
