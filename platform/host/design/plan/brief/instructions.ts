import { anyOf } from './briefText'
import {
  designWords,
  fillers,
  followedWords,
  heardWords,
  kinds,
  manners,
  spokenOf,
  unfollowedWords,
} from './vocabulary'
import { consistsOf, isContact, isPrice, isWhen } from './wholly'

/** Tells what is said to whoever designs from what is for whoever reads the page. */

export interface About {
  readonly isFilm: boolean
}

export type Heard = 'followed' | 'leftOut'

/** What becomes of a phrase that is said to the agent; nothing if it's for the page. */
export function instructionIn(text: string, about: About): Heard | undefined {
  if (asking.test(text) || forbidding.test(text)) return 'followed'
  if (consistsOf(text, ...heeded(about), designWords, fillers))
    return !consistsOf(text, fillers) || courtesy.test(text) ? 'followed' : undefined
  return isOrder(text, about) || speaksOfDesign(text) ? 'leftOut' : undefined
}

/** Whether a phrase says nothing but what kind of design is wanted, and how it is to be. */
export const isOrder = (text: string, about: About): boolean =>
  consistsOf(text, ...heeded(about), unfollowedWords, designWords, fillers) && !consistsOf(text, fillers)

const heeded = ({ isFilm }: About): readonly RegExp[] => (isFilm ? [...followedWords, heardWords] : followedWords)

export const hasKind = (text: string): boolean => kinds.some((words) => text.search(words) >= 0)

/** Where the words for a kind of design stand in a text. */
export const kindsIn = (text: string): readonly { readonly from: number; readonly to: number }[] =>
  kinds
    .flatMap((words) =>
      [...text.matchAll(words)].map(({ index, 0: said }) => ({ from: index, to: index + said.length })),
    )
    .sort((a, b) => a.from - b.from || b.to - a.to)

export const filmWords = anyOf(
  '\\p{L}*films?|\\p{L}*filme?|\\p{L}*videos?|reels?|clips?|animations?|teasers?|trailers?|\\p{L}*spots?|commercials?|opening titles|\\d{1,3}[ -]?(?:s|sec|secs|seconds?|sek|sekunden?)|(?:ten|fifteen|twenty|thirty|zehn|fünfzehn|zwanzig|dreißig)[ -](?:seconds?|sekunden?)|voice-?overs?',
)

/** "Ask me what it is and who it is for", "you decide the rest" */
export const asking =
  /^(?:please |bitte )?(?:(?:ask|help|tell|show|frage?t?|hilf|zeige?) (?:me|us|mir|mich|uns)|(?:you|du) (?:decide|choose|can (?:decide|choose|write)|entscheidest|darfst))(?!\p{L})/iu
const forbidding = /^(?:please )?(?:don[’']?t|do not|never) (?:promise|say|mention|write|invent)(?!\p{L})/iu
const courtesy = anyOf(
  "please|thanks?|thank you|hi|hello|hey|danke|dank|bitte|hallo|moin|as discussed|wie besprochen|mehr nicht|that’s all|that's all|nothing else",
)

/** "Classic but not stuffy", "night colours" */
const manner =
  /^(?:[\p{L}-]+,? ){1,3}(?:but|yet|aber|doch) (?:(?:not|never|nicht|nie)(?: too| zu)? )?[\p{L}-]+$|^(?:\S+ ){1,2}(?:colou?rs|farben|look|style|stil|tones|töne)$/iu

/** What the vocabulary doesn't explain wholly is still no text where it speaks of the design. Days, prices and addresses are for the page. */
const speaksOfDesign = (text: string): boolean =>
  !holdsFacts(text) &&
  !/[“"„«]/.test(text) &&
  (manner.test(text) || (text.search(spokenOf) >= 0 && text.search(manners) >= 0))

const holdsFacts = (text: string): boolean =>
  isWhen(text) ||
  isPrice(text) ||
  isContact(text) ||
  /[€$£@]|\d{1,2}[:.]\d{2}|\d ?(?:am|pm|uhr)(?!\p{L})|(?:\d[ ()/-]?){7,}|www\.|\.(?:com|org|net|de)(?!\p{L})/iu.test(
    text,
  )
