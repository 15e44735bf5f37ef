import type { Message } from 'renderer/bridge'
import { anyOf, briefText } from '../design/plan/brief/briefText'
import type { StoredDesign, StoredTab } from '../store/records'
import { saysNothing } from './requests/answer'
import { isBrief } from './scenarios/firstBuild'

const goingOn = anyOf(
  'go on|go ahead|carry on|continue|keep going|proceed|resume|retry|again|once more|finish|(?:the |den )?rest|weiter(?: ?machen| geht’?s)?|fertig(?: ?machen)?|noch ?mal|noch einmal',
)
const besides =
  /(?<!\p{L})(?:please|ok(?:ay)?|yes|now|so|and|then|try|do|with|it|that|bitte|ja|jetzt|dann|und|mach|versuch|es|das|damit)(?!\p{L})/giu

const asksToGoOn = (text: string): boolean => {
  const asked = briefText(text)
  return goingOn.test(asked) && !/\p{L}/u.test(asked.replace(goingOn, '').replace(besides, ''))
}

const pleased = anyOf('ok(?:ay)?|yes|good|great|perfect|love|lovely|nice|fine|cool|ja|gut|super|toll|prima|schön|passt')
const displeased = anyOf('no|nope|not|again|once|retry|better|change|instead|more|nein|nicht|besser|ändere|anders|noch')

/** "Looks good", "weiter": said of something that waits for the person's approval. */
export const consents = (text: string): boolean =>
  !displeased.test(text) && (asksToGoOn(text) || (pleased.test(text) && saysNothing(briefText(text))))

/** Whether the person only says that the agent is to go on with what was broken off. */
export function asksToResume({ messages }: StoredDesign, text: string): boolean {
  const answer = messages.findLast(({ role, relay }) => role === 'assistant' && !relay)
  // A stop while it waited for the person leaves the label of that.
  return !!answer?.progress && answer.progress.label !== 'Finished' && asksToGoOn(text)
}

/**
 * What the agent was told before it was broken off, for a person who only says that it is to go on.
 * A brief needs no second reading: what is missing of its design is made as it was planned.
 */
export function brokenOffWish(design: StoredDesign, { id, scene }: StoredTab, text: string): Message | undefined {
  if (!scene || !asksToResume(design, text)) return undefined
  const wish = design.messages.findLast(({ role, content }) => role === 'user' && !asksToGoOn(content))
  return wish?.tabId === id && !isBrief(wish.content) ? wish : undefined
}
