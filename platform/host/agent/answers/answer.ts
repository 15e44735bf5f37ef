import { isSpoken } from '../../design/plan/brief/wholly'
import type { Language, Translated } from '../../design/plan/DesignPlan'
import type { ShownRow } from '../requests/Edit'
import { hasWords, wordsIn } from '../requests/Found'
import { isNameOfThing } from '../requests/meant'
import { fillers, isOrder, saysNothing } from '../requests/vocabulary'
import { speechIn } from './speech'

interface Outcome {
  /** What is different, from looking at the design before and after. */
  readonly done: readonly string[]
  /** Why some of it isn't. */
  readonly reasons: readonly Translated<string>[]
  /** The parts that were understood and changed nothing. */
  readonly unchanged: readonly string[]
  /** The parts of the message that nothing explains. */
  readonly other: readonly string[]
  readonly rows: readonly ShownRow[]
  readonly language: Language
  /** There is more to say than this, since the design itself or something else is made in the same turn. */
  readonly isRest: boolean
}

/** What the agent says in the end: every part of a message has been done, has its reason, or is named as left alone. */
export function answerOf({ done, reasons, unchanged, other, rows, language, isRest }: Outcome): string {
  const { say, named } = speechIn(language)
  const same = say(
    `Nothing is different for ${named(unchanged)}: it is so already, isn’t there, has no room, or couldn’t be seen.`,
    `Für ${named(unchanged)} ist nichts anders: Es ist schon so, fehlt, hat keinen Platz oder wäre nicht zu sehen.`,
  )
  const told = [...new Set([...done, ...reasons.map((reason) => reason[language]), ...(unchanged[0] ? [same] : [])])]
  const isOn = (word: string) =>
    /\d/.test(word) || isNameOfThing(word) || rows.some((row) => hasWords([word], row.text))
  // What only gives a reason needs no answer: "our customers are elderly".
  const isWish = (part: string) =>
    (!isSpoken(part) && / .* /.test(part)) || isOrder(part) || wordsIn(part.replace(fillers, ' ')).some(isOn)
  const left = other.filter((part) => !saysNothing(part) && (told.length === 0 || isWish(part)))
  const nothing = say(`I changed nothing for ${named(left)}.`, `Für ${named(left)} habe ich nichts geändert.`)
  if (told.length > 0 || isRest) return [...told, ...(left[0] ? [nothing] : [])].join(' ')
  if (left.length > 0) return declined(rows, language)
  return say(
    'Gladly. Tell me whenever something is to be different.',
    'Gern. Sag Bescheid, wenn etwas anders werden soll.',
  )
}

/** One sentence with what would work on this very design. */
function declined(rows: readonly ShownRow[], language: Language): string {
  const { say, quoted } = speechIn(language)
  const [headline, row = headline] = rows.filter(({ text }) => text.length < 32).map(({ text }) => quoted(text))
  const change = row ? say(`change ${row} to “…”, remove ${row}, `, `ändere ${row} in „…“, entferne ${row}, `) : ''
  return say(
    `I can’t do this or didn’t understand it, so nothing has changed; say, for example: ${change}add “…”, or show me variations.`,
    `Das kann oder verstehe ich nicht, also ist alles wie zuvor; sag zum Beispiel: ${change}ergänze „…“, oder zeig mir Varianten.`,
  )
}
