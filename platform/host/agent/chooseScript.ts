import type { DesignPlan } from '../design/plan/DesignPlan'
import type { Draft } from '../store/Draft'
import type { StoredAttachment, StoredTab } from '../store/records'
import type { Attached } from './attached'
import type { Shown } from './requests/Edit'
import { aboutStyle } from './scenarios/aboutStyle'
import { editExisting } from './scenarios/editExisting'
import { buildKnown, buildMissing, firstBuild, isBrief } from './scenarios/firstBuild'
import { failing, timingOut } from './scenarios/shortScripts'
import type { Step } from './Turn'

export interface Situation extends Attached {
  readonly tab: StoredTab
  /** The tab's design as it is by now, or the one that was about to come. */
  readonly shown?: Shown
  readonly isManual: boolean
  /** The person only says to go on with what was broken off. */
  readonly resumes: boolean
  readonly text: string
  /** What came with the message. */
  readonly attachments: readonly StoredAttachment[]
  readonly draft: Draft
  /** Whether a scenario is to be played: a check asked for it, or the message holds its words. */
  readonly plays: (scenario: string, words?: RegExp) => boolean
}

export interface Script {
  readonly script: readonly Step[]
  /** What the turn builds from; without one it builds nothing. */
  readonly plan?: DesignPlan
  /** The turn makes or changes a design; so does every one with a plan. */
  readonly builds?: boolean
}

/** What the agent does about a message. */
export function chooseScript(situation: Situation): Script {
  const { tab, shown, text, plays, resumes } = situation
  if (plays('fail', /^\s*fail[.!]?\s*$/i)) return failing
  if (plays('timeout')) return timingOut
  if (tab.kind === 'style') return aboutStyle(situation)
  if (!shown) return firstBuild(situation)
  if (tab.scene) return (resumes && buildMissing(tab, shown.plan)) || editExisting(situation, shown)
  return isBrief(text) ? firstBuild(situation) : buildKnown(situation, shown.plan)
}
