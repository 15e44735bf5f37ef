import { type About, instructionIn } from './instructions'
import { clausesIn, masked, type Phrase, part } from './phrases'
import { isWhen } from './wholly'

/** What a design is about, in the pieces in which it stands there. */
export interface Subject {
  readonly title: Phrase
  /** "Exhibition", before the name of it. */
  readonly before?: Phrase
  /** "On Saturday at the old mill, 5 €" */
  readonly after?: Phrase
  readonly isQuote?: boolean
}

const article = /^(?:the|an?|our|my|their|eine?[nrms]?|unsere?[nrms]?|meine?[nrms]?|de[nrms]|die|das) (?=\S)/u
const longestTitle = 32

export function subjectIn(phrase: Phrase, about: About): Subject {
  const { text } = phrase
  const colon = masked(text).search(/:(?=\s|$)/)
  const [first = phrase, second] = clausesIn(colon < 0 ? phrase : part(phrase, 0, colon))
  const isLonger =
    second &&
    /^[(“"„«]/.test(second.text) &&
    !/[,;]/.test(text.slice(first.to - phrase.from, second.from - phrase.from))
  const clause = isLonger ? part(phrase, 0, second.to - phrase.from) : first
  const end = endOf(clause, about)
  const whole = part(phrase, 0, end)
  const rest = part(phrase, end)
  const after = part(rest, /^(?:on|am) (?=[\p{L}\d])/iu.exec(rest.text)?.[0].length ?? 0)
  // "Our exhibition “Between trains”", "for my pottery class: “Get your hands dirty”"
  const quote = /[“"„«]([^”"“»]+)[”"“»]$/.exec(whole.text)
  if (quote) {
    const title = part(whole, quote.index + 1, whole.text.length - 1)
    return { title, before: withoutArticle(part(whole, 0, quote.index)), after, isQuote: true }
  }
  const said = /^[“"„«]([^”"“»]+)[”"“»]/.exec(after.text)
  if (colon === end && said)
    return {
      title: part(after, 1, said[0].length - 1),
      before: withoutArticle(whole),
      after: part(after, said[0].length),
      isQuote: true,
    }
  const isShort = text.length <= longestTitle && colon < 0 && end === clause.text.length && !/\d/.test(after.text)
  if (isShort && !instructionIn(after.text, about)) return { title: withoutArticle(phrase) }
  return { title: withoutArticle(whole), after }
}

const withoutArticle = (phrase: Phrase): Phrase => part(phrase, article.exec(phrase.text)?.[0].length ?? 0)

/** Jan and May are people, too, and 3 – 1 is no hour. */
const named = /\p{L}{2}.*\d|\d.*\p{L}{2}|day|tag|mittwoch|tonight|tomorrow|heute|morgen|weekend|wochenende/iu

/** Where a title has said what it is about, and the day, or something about the look, follows: "Quiz night | every Wednesday at 8". */
function endOf({ text }: Phrase, about: About): number {
  const starts = [...masked(text).matchAll(/ (?=\S)/g)].map(({ index }) => index)
  for (const start of starts) {
    const rest = text.slice(start + 1)
    const words = rest.split(' ')
    if (/^(?:and|und) /i.test(rest)) continue
    const isDay = [1, 2, 3]
      .map((count) => words.slice(0, count).join(' '))
      .some((day) => named.test(day) && isWhen(day))
    const isLook = /^(?:in|with|as|from|mit|als|aus) /i.test(rest) && instructionIn(rest, about) !== undefined
    if (isDay || isLook) return start
  }
  return text.length
}
