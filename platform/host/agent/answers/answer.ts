import type { Language, Translated } from '../../design/plan/DesignPlan'
import type { Shown } from '../requests/Edit'
import { adviceFor, declined, type Part } from './declined'
import { speechIn } from './speech'

interface Outcome {
  /** What is different, from looking at the design before and after. */
  readonly done: readonly string[]
  /** Why some of it isn't. */
  readonly reasons: readonly Translated<string>[]
  /** The parts that were understood and changed nothing. */
  readonly unchanged: readonly string[]
  /** The orders that led to nothing. */
  readonly missed: readonly Part[]
  /** What is said without an order. */
  readonly besides: readonly string[]
  readonly shown: Shown
  readonly language: Language
  /** There is more to say than this, since the design itself or something else is made in the same turn. */
  readonly isRest: boolean
  /** A question follows. */
  readonly isAsking: boolean
}

/** What the agent says in the end: every part of a message has been done, has its reason, is asked about, or is named as left alone. */
export function answerOf(outcome: Outcome): string {
  const { done, reasons, unchanged, missed, besides, shown, language, isRest, isAsking } = outcome
  const { say, named } = speechIn(language)
  const same = say(
    `Nothing is different for ${named(unchanged)}: it is so already, has no room, or couldn’t be seen.`,
    `Für ${named(unchanged)} ist nichts anders: Es ist schon so, hat keinen Platz oder wäre nicht zu sehen.`,
  )
  const told = [...new Set([...done, ...reasons.map((reason) => reason[language]), ...(unchanged[0] ? [same] : [])])]
  const isAll = missed.length === 0 && told.length === 0 && !isAsking
  // What only gives a reason needs no answer: "our customers are elderly".
  const said = besides.map((said) => ({ said })).filter((part) => isAll || adviceFor(part, shown))
  const left = [...missed, ...said]
  if (isRest) {
    const nothing = `${named(left.map((part) => part.said))}`
    return [
      ...told,
      ...(left[0] ? [say(`I changed nothing for ${nothing}.`, `Für ${nothing} habe ich nichts geändert.`)] : []),
    ].join(' ')
  }
  const all = [
    ...told,
    ...declined(left, shown, language),
    ...(isAsking ? [say('I’d rather ask first.', 'Da frage ich lieber nach.')] : []),
  ]
  const gladly = say(
    'Gladly. Tell me whenever something is to be different.',
    'Gern. Sag Bescheid, wenn etwas anders werden soll.',
  )
  return all.join(' ') || gladly
}
