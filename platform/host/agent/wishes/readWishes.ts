/*
 * Turns a message into wishes and, once they have been tried, turns their outcomes into an answer.
 * `readWishes` reads the message as typed and, if parts stay unclear, once more with its spelling
 * corrected. In a reading, the readers run in a fixed order over the same text, and words that one
 * has used are blanked for those after it. Clauses that no wish touches are kept as unclear, and
 * `answerFor` quotes them or suggests what can be asked for.
 */
import { briefText } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import type { DesignPlan, Language, Translated } from '../../design/plan/DesignPlan'
import type { StyleLook } from '../../styles/styleLook'
import { additionReaders } from './additions'
import { abilities, beyond } from './beyond'
import { lookReaders } from './looks'
import { openings } from './openings'
import { headedPage, pageReaders } from './pages'
import { pageTextReaders } from './pageTexts'
import { pictureReaders } from './pictures'
import { saysNothing } from './saysNothing'
import { shorterWords } from './shorter'
import { sizeReaders } from './sizes'
import { tones } from './tones'
import { translation } from './translation'
import { clausesOf, closed, type Request, requestOf, type Wish } from './Wish'
import { wellSpelled } from './wellSpelled'
import { wordReaders } from './words'

export interface Wishes {
  readonly wishes: readonly Wish[]
  /** The parts of the message that nobody understood. */
  readonly unclear: readonly string[]
  readonly language: Language
}

/**
 * Order is priority: a reader sees what those before it have left. `beyond` comes last and gets
 * the remainder.
 */
const readers = [
  translation,
  openings,
  headedPage,
  ...pageTextReaders,
  shorterWords,
  ...wordReaders,
  ...additionReaders,
  ...pageReaders,
  tones,
  ...pictureReaders,
  ...sizeReaders,
  ...lookReaders,
  beyond,
]

/** The wishes in a message. What can't be understood as it was typed may have been meant otherwise. */
export function readWishes(message: string, plan: DesignPlan, style?: StyleLook): Wishes {
  const typed = readTyped(message, plan, style)
  if (typed.unclear.length === 0) return typed
  const meant = readTyped(wellSpelled(message), plan, style)
  // The corrected reading replaces the typed one as a whole, and only if it leaves fewer unclear
  // parts. On a tie the typed one stays.
  return meant.unclear.length < typed.unclear.length ? meant : typed
}

/** In the order in which they are said. Whoever finds one first has its words for itself. */
function readTyped(message: string, plan: DesignPlan, style?: StyleLook): Wishes {
  const request = requestOf(briefText(message), plan, style)
  const wishes: Wish[] = []
  // Both strings are blanked at the same offsets, and `unclearIn` cuts `text` at positions found
  // in `asked`, so the two must stay aligned.
  let { asked, text } = request
  for (const read of readers)
    for (const wish of read({ ...request, asked, text })) {
      wishes.push(wish)
      // Puts one `closed` per used character, so the length doesn't change and later offsets still
      // fit the original message. A wish from 11 to 15 leaves four of them.
      const without = (words: string) =>
        words.slice(0, wish.from) + closed.repeat(wish.to - wish.from) + words.slice(wish.to)
      asked = without(asked)
      text = without(text)
    }
  return {
    wishes: wishes.sort((a, b) => a.from - b.from),
    unclear: unclearIn(request, wishes),
    language: languageOf(request.asked.replaceAll(closed, ' '), plan.texts.language),
  }
}

/** "The date is wrong, it’s Sunday" */
const remarks =
  /(?<!\p{L})(?:wrong|mistake|typo|date|time|price|place|headline|not|falsch|fehler|datum|uhrzeit|preis|ort|überschrift|nicht)(?!\p{L})/giu

/**
 * Gets the request as it was before the readers blanked it, so the clauses are whole.
 */
const unclearIn = ({ asked, text }: Request, wishes: readonly Wish[]): readonly string[] =>
  clausesOf(asked).flatMap(({ from, text: clause }) => {
    const to = from + clause.length
    // One shared character is enough for the whole clause to count as heard. Ends are exclusive: a
    // wish that ends at 16 doesn't touch a clause that starts at 16.
    const isHeard = wishes.some((wish) => wish.from < to && from < wish.to)
    // Once something was understood, a remark such as "the date is wrong" is taken as the reason
    // for it, so its words are dropped before the test. With no wishes they stay.
    const said = wishes.length > 0 ? clause.replace(remarks, '') : clause
    return isHeard || saysNothing(said) ? [] : text.slice(from, to).trim()
  })

export interface Outcome {
  readonly wish: Wish
  readonly isDone: boolean
  /** In place of what the wish says by itself. */
  readonly said?: Translated<string>
}

/** What the agent did, and what it left as it was. */
export function answerFor(
  { unclear, language }: Wishes,
  outcomes: readonly Outcome[],
  /** What was done before any wish. */
  before = '',
): string {
  // What was done comes first, then what was not. `said` falls back to the sentence of the wish.
  const told = [
    ...(before ? [before] : []),
    ...outcomes.filter(({ isDone }) => isDone).map(({ wish, said = wish.done }) => said[language]),
    ...outcomes.filter(({ isDone }) => !isDone).map(({ wish, said = wish.failed }) => said[language]),
  ]
  // Two wishes may have the same sentence, which is told once.
  const answer = [...new Set(told)]
  if (unclear.length === 0) return answer.join(' ') || nothingAsked[language]
  const [open, close, and] = language === 'de' ? ['„', '“', ' und '] : ['“', '”', ' and ']
  const parts = [...new Set(unclear)]
    .slice(0, mostQuoted)
    .map((part) => `${open}${inShort(part)}${close}`)
    .join(and)
  // Nothing was done or refused. A single short part that doesn't sound like a request may be text
  // for the page, so adding it is suggested; otherwise the abilities are listed.
  if (told.length === 0) {
    const [said] = unclear
    const isForPage = unclear.length === 1 && said.length < 60 && !asking.test(said)
    return `${notUnderstood[language]} ${isForPage ? forPage[language](inShort(said)) : abilities[language]}`
  }
  return [
    ...answer,
    {
      en: `I didn’t understand ${parts} and left that as it was.`,
      de: `${parts} habe ich nicht verstanden und gelassen, wie es war.`,
    }[language],
  ].join(' ')
}

/** Nobody wants to hear a long letter again. */
const mostQuoted = 2
/**
 * Longer than 60 characters is cut to 50, and then back to the last space so that no word is left
 * in halves.
 */
const inShort = (part: string) => (part.length > 60 ? `${part.slice(0, 50).replace(/\s+\S*$/, '')} …` : part)

const nothingAsked: Translated<string> = {
  en: 'Gladly. Tell me whenever something is to be different.',
  de: 'Gern. Sag Bescheid, wenn etwas anders werden soll.',
}

/** "We also take card payments" may be meant for whoever reads the page. */
const forPage = {
  en: (said: string) => `If that is to stand on it, say: add “${said}”.`,
  de: (said: string) => `Wenn das darauf stehen soll, sag: Ergänze „${said}“.`,
}
/**
 * Signs of a request: a typical first word, a question mark at the end, a quotation mark, or
 * "should" anywhere.
 */
const asking =
  /^(?:(?:and|but|now|und|aber|jetzt) )*(?:please|bitte|as|als|can|could|would|why|what|how|who|when|where|make|let|put|give|do|use|turn|i |warum|was|wie|wer|wann|wo|mach|gib|nimm|setz|kannst|kann|ich )|\?$|[“"„]|(?<!\p{L})(?:should|sollte?n?)(?!\p{L})/iu

const notUnderstood: Translated<string> = {
  en: 'I don’t understand this one, so I changed nothing.',
  de: 'Das verstehe ich nicht, also habe ich nichts geändert.',
}
