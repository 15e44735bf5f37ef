import type { Message } from 'renderer/bridge'
import { consistsOf } from '../design/plan/brief/wholly'
import type { BrokenOff, StoredDesign } from '../store/records'
import { saysNothing } from './requests/grammar'
import { fillers, pleasantries, wherever } from './requests/vocabulary'

const goingOn = wherever(
  'go on, go ahead, carry on, continue, keep going, proceed, resume, retry, again, once more, finish, rest',
  'weiter, weitermachen, geht’s, fertig, fertigmachen, noch ?mal, noch einmal, versuch, damit',
)
const asksToGoOn = (text: string): boolean => text.search(goingOn) >= 0 && consistsOf(text, goingOn, fillers)

const displeased = wherever(
  'no, nope, not, again, once, retry, better, change, instead, more',
  'nein, nicht, besser, ändere, anders, noch',
)

/** "Looks good", "weiter": said of something that waits for the person's approval. */
export const consents = (text: string): boolean =>
  text.search(displeased) < 0 && (asksToGoOn(text) || (text.search(pleasantries) >= 0 && saysNothing(text)))

/** Whether the person only says that the agent is to go on with what was broken off. */
function asksToResume({ messages }: StoredDesign, text: string): boolean {
  const answer = messages.findLast(({ role, relay }) => role === 'assistant' && !relay)
  // A stop while it waited for the person leaves the label of that.
  return !!answer?.progress && answer.progress.label !== 'Finished' && asksToGoOn(text)
}

/** What the agent has still to do in a tab, for a person who only says that it is to go on. */
export const restOf = (design: StoredDesign, tabId: string, text: string): BrokenOff | undefined =>
  design.brokenOff?.turn.tabId === tabId && asksToResume(design, text) ? design.brokenOff : undefined

/** What the agent was told before it failed with nothing done, for a person who only says that it is to try again. */
export function failedWish(design: StoredDesign, tabId: string, text: string): Message | undefined {
  if (!asksToResume(design, text)) return undefined
  const wish = design.messages.findLast(({ role, content }) => role === 'user' && !asksToGoOn(content))
  return wish?.tabId === tabId ? wish : undefined
}

const former = wherever(
  'undo, revert, back, before, old, previous, former, as it was, how it was, restore',
  'rückgängig, zurück, vorher, letzte (?:bitte )?wieder weg, wie es war, vorige, vorherige, alte',
)
const besides = wherever(
  'no, nope, go, bring, prefer, liked, better, last, first, version, step, one',
  'nein, nee, hol, besser, letzte, erste, version, schritt, war, wie, wieder, nicht',
)

/** Whether the agent's last change is to go. */
export const isTakenBack = (asked: string): boolean =>
  asked.search(former) >= 0 && !returned.test(asked) && consistsOf(asked, former, besides, fillers)
/** "He’s back!" */
const returned = /^(?:he|she|they|er|sie)(?:[’' ])/i
