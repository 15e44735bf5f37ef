import type { Language } from '../DesignPlan'
import { saidWhole } from './besideIn'
import { type Fact, factsIn, isOpening, withoutFacts } from './factsIn'
import { languageOf } from './languageOf'
import { withoutOffers } from './offersIn'
import { type Listed, rowsIn } from './rowsIn'
import { withoutQuotes } from './saidIn'

/** What a message says for the page, taken apart. */
export interface Brief {
  /** Without what is said to the agent. */
  readonly text: string
  /** What has to stay one sentence. It is no part of the text. */
  readonly sentence?: string
  readonly listed?: Listed
  readonly facts: readonly Fact[]
  /** The text without what it lists and without its facts. */
  readonly rest: string
  readonly language: Language
  /** Whether a day or an hour has people come. */
  readonly invites: boolean
  /** Whether it says when somebody is there. */
  readonly isAboutHours: boolean
}

export function readBrief(message: string): Brief {
  const whole = message.replace(asides, '').replace(greeting, '').replace(thanks, '')
  const sentence = saidWhole.exec(whole)?.[0]
  const text = sentence ? whole.replace(sentence, '') : whole
  const listed = rowsIn(text)
  const others = withoutOffers(text, listed?.rows ?? [])
  const facts = factsIn(withoutQuotes(others))
  const rest = withoutFacts(others, facts)
  const openings = facts.filter((fact) => isOpening(fact.text)).length
  const invites = facts.some((fact) => invitesTo(fact, others))
  return {
    text,
    sentence,
    listed,
    facts,
    rest,
    language: languageOf(rest, languageOf(whole)),
    invites,
    isAboutHours: openings > 1 || (openings === 1 && !invites),
  }
}

const invitesTo = ({ kind, text, from }: Fact, brief: string): boolean =>
  (kind === 'date' || kind === 'time') &&
  !isOpening(text) &&
  !/weekends/i.test(text) &&
  !/(?<!\p{L})open $/iu.test(brief.slice(0, from))

/** Said to the agent, not to whoever reads the page. */
const greeting =
  /^(?:hi|hello|hey|hallo|moin|guten (?:tag|morgen)|good morning)(?: (?:there|all|team|everyone|zusammen|brisel))?[!,.] ?/iu
const thanks =
  /(?<=[.!?\n] ?)(?:(?:many |vielen |lieben )?(?:thanks|thank you|thx|cheers|danke|dank))(?: (?:a lot|so much|very much|in advance|im voraus|schon mal))?[ .!]*$/iu

/** What the agent is asked to do on the way stands on no page. */
const asides = /(?<=^|[.!?…]\s)(?:ask|help|tell|show|frage?|hilf|zeige?)\s(?:me|mir|mich)\b[^.!?…]*[.!?…]?/giu
