import { pairIn } from './pairIn'
import type { Phrase } from './phrases'
import { isPlaced, type ReadPhrase } from './phrasesRead'
import { dayFirst } from './wholly'

/** Phrases that stand together, under a name of their own or without one. */
export interface Section {
  readonly name?: ReadPhrase
  readonly phrases: ReadPhrase[]
}

export function sectionsIn(brief: string, phrases: readonly ReadPhrase[]): readonly Section[] {
  const names = new Set(namesIn(brief, phrases))
  let last: Section = { phrases: [] }
  const sections = [last]
  for (const phrase of phrases) {
    const isName = names.has(phrase)
    const isOut = last.name && isPlaced(phrase) && !goesOn(phrase, last.name, last.phrases)
    if (isName || isOut) {
      last = { ...(isName && { name: phrase }), phrases: [] }
      sections.push(last)
    }
    if (!isName) last.phrases.push(phrase)
  }
  return sections
}

/** What heads a list. Without a colon it takes two of them to be sure. */
function namesIn(brief: string, phrases: readonly ReadPhrase[]): readonly ReadPhrase[] {
  const placed = phrases.filter(isPlaced)
  const heads = placed.filter((phrase, place) => isName(brief, phrase, placed[place + 1]))
  const names = heads.filter(({ fate }) => fate === 'row')
  return heads.length > 1 || names.some(({ to }) => heading.test(brief.slice(to))) ? names : []
}

export const isPriced = ({ text }: Pick<Phrase, 'text'>): boolean => pairIn(text, true)?.leads === 'last'

const heading = /^:\s/

/** "Ladies: cut 48 €", "for lunch we do soup 5", and "Starters" in the line above its dishes. */
function isName(brief: string, phrase: ReadPhrase, next: ReadPhrase | undefined): boolean {
  if (next?.fate !== 'row') return false
  const between = brief.slice(phrase.to, next.from)
  if (heading.test(between)) return true
  const isShort = !/[\d.,!?]/.test(phrase.text) && phrase.text.split(' ').length < 5
  return isShort && isPriced(next) && !/^(?:[,.!?]|(?: and| und|\/) ?$)/.test(between)
}

/** "Sausage roll £4, vegan one £4.20" */
const firstPrice = /^.*?(?:[€$£]\s?\d+|\d+[.,]\d\d|\d+\s?[€$£])(?![.,]?\d)/
const hasPrice = ({ text }: Phrase): boolean => isPriced({ text: firstPrice.exec(text)?.[0] ?? text })

/** A section ends with the sentence that lists its things, or with the last of its lines that is like the first. */
function goesOn(phrase: ReadPhrase, name: ReadPhrase, own: readonly ReadPhrase[]): boolean {
  const [first, second] = own.filter(isPlaced)
  if (!first || own.findLast(isPlaced)?.sentence === phrase.sentence) return true
  // "Week 38: Mon Anna. Tue Ben. Swap if you like"
  if (dayFirst.test(first.text)) return dayFirst.test(phrase.text)
  // "Starters: prawn cocktail 7.5. Soup 5. Mains: …"
  const listed = isPriced(first) ? second : first
  return listed?.sentence !== name.sentence && (!isPriced(first) || hasPrice(phrase))
}
