import type { Message } from 'renderer/bridge'
import { anyOf, briefText } from '../design/plan/briefText'
import type { StoredDesign, StoredTab } from '../store/records'
import { isBrief } from './scenarios/firstBuild'

const goingOn = anyOf(
  'go on|go ahead|carry on|continue|keep going|proceed|resume|retry|again|once more|finish|weiter(?:machen)?|noch ?mal|noch einmal',
)
const besides =
  /(?<!\p{L})(?:please|ok(?:ay)?|yes|now|so|and|then|try|do|with|it|that|bitte|ja|jetzt|dann|und|mach|versuch|es|das|damit)(?!\p{L})/giu

const asksToGoOn = (text: string): boolean => {
  const asked = briefText(text)
  return goingOn.test(asked) && !/\p{L}/u.test(asked.replace(goingOn, '').replace(besides, ''))
}

const brokenOff = ['Stopped', 'Interrupted', 'Failed', 'Timed out']

/**
 * What the agent was told before it was broken off, for a person who only says that it is to go on.
 * A design that isn't there yet needs none: it is made as it was planned.
 */
export function brokenOffWish({ messages }: StoredDesign, { id, scene }: StoredTab, text: string): Message | undefined {
  const answer = messages.findLast(({ role, relay }) => role === 'assistant' && !relay)
  if (!scene || !brokenOff.includes(answer?.progress?.label ?? '') || !asksToGoOn(text)) return undefined
  const wish = messages.findLast(({ role, content }) => role === 'user' && !asksToGoOn(content))
  return wish?.tabId === id && !isBrief(wish.content) ? wish : undefined
}
