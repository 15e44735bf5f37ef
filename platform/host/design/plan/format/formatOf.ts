import { setupFacts } from 'configurations'
import { secondsIn, secondsSaid, usualSeconds } from '../../values/secondsIn'
import { anyOf } from '../brief/briefText'
import { isPlaced, isPriced, type Ledger } from '../brief/ledger'
import { hasKind, sounds } from '../brief/vocabulary'
import { isContact } from '../brief/wholly'
import type { Format, Sound } from '../DesignPlan'
import { shirtColorIn } from '../look/shirtColors'
import { type Gathered, pagesNeeded } from '../texts/groups'
import { type BriefRule, businessCardRule, cardRule, menuRule } from './briefRules'
import { planPages } from './planPages'
import { ruleFor } from './ruleFor'

/** What kind of design a brief asks for, by what it `told` the agent and by what is to stand on it. */
export function kindMeant(brief: string, told: string, ledger: Ledger): BriefRule {
  const placed = ledger.filter(isPlaced)
  // "Seating plan for the party" and "Party menu" may stand on the page and say what to make of paper.
  const title = placed[0]?.text ?? ''
  const titled = ruleFor(title)
  const isTitled = titled.paper && new RegExp(`^${titled.words.source}|${titled.words.source}$`, 'iu').test(title)
  const rule = isTitled && !hasKind(told) ? titled : ruleFor(told, brief)
  if (rule !== cardRule) return rule
  // "I'm a plumber and need cards", "Unsere alte Karte ist nicht mehr schön"
  if (placed.filter(isPriced).length > 1) return menuRule
  return placed.some(({ text }) => isContact(text)) ? businessCardRule : cardRule
}

/** What to make of these words, with as many pages as there is to tell. */
export function formatOf(rule: BriefRule, told: string, groups: readonly Gathered[]): Format {
  const { setup, designType, jobId } = rule
  const pages = planPages(rule, told, pagesNeeded(rule, groups))
  const seconds = secondsSaid.test(told) ? secondsIn(told) / pages.length : usualSeconds
  return {
    setup,
    designType,
    jobId,
    pages,
    ...(setup === 'product-mockup' && { shirt: shirtColorIn(told) ?? 'white' }),
    ...(setupFacts[setup].kind === 'film' && { seconds, sounds: soundsIn(told) }),
  }
}

/** What is to be heard in a film. */
export const soundsIn = (brief: string): readonly Sound[] =>
  sounds.flatMap(([sound, words]) => {
    const [said] = brief.match(words) ?? []
    return said && !anyOf(`(?:no|without(?: any)?|ohne|keine) ${said}`).test(brief) ? [sound] : []
  })
