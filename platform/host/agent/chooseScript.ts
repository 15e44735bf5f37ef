import type { DesignPlan } from '../design/plan/DesignPlan'
import type { Draft } from '../store/Draft'
import type { StoredAttachment, StoredTab } from '../store/records'
import { type Attached, broughtWith } from './attached'
import type { Shown } from './requests/Edit'
import { aboutStyle } from './scenarios/aboutStyle'
import { build, guidance } from './scenarios/build'
import { editExisting } from './scenarios/editExisting'
import { firstBuild, isBrief } from './scenarios/firstBuild'
import type { Step } from './Turn'

export interface Situation extends Attached {
  readonly tab: StoredTab
  /** The tab's design as it is by now, or the one that was about to come. */
  readonly shown?: Shown
  readonly isManual: boolean
  readonly text: string
  /** What came with the message. */
  readonly attachments: readonly StoredAttachment[]
  readonly draft: Draft
  /** What of the brief the person wants on the page, once they were asked. */
  readonly chosen?: readonly string[]
  /** What a check wants to see, whatever the message says. */
  readonly scenarios: readonly string[]
}

export interface Script {
  readonly script: readonly Step[]
  /** What the turn builds from, when that isn't there yet. */
  readonly plan?: DesignPlan
}

/** What the agent does about a message. */
export function chooseScript(situation: Situation): Script {
  const { tab, shown, text, scenarios } = situation
  if (/^\s*fail[.!]?\s*$/i.test(text)) return failing('Failed', 'The connection was lost.')
  if (scenarios.includes('timeout'))
    return failing('Timed out', 'The agent took too long. Send a message to try again.')
  if (tab.kind === 'style') return { script: aboutStyle(situation) }
  if (!shown || (!tab.scene && isBrief(text))) return firstBuild(situation)
  if (!tab.scene)
    return build(shown.plan, situation, {
      first: [{ waitMs: 600, do: 'carryOut', message: text, ...broughtWith(situation) }],
    })
  return { script: editExisting(situation, shown) }
}

const failing = (label: 'Failed' | 'Timed out', error: string): Script => ({
  script: [guidance, { waitMs: 1200, do: 'fail', label, error }],
})
