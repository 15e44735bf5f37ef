/*
 * Shows details of what was chosen in the agent viewer, under two tabs. The context tab gives the
 * token figures of the step. The activity tab takes the first that exists of a milestone, a step,
 * or a hint with the steps of the turn. The tab is local state that starts from the stored choice.
 * Selection belongs to the owner and is changed through `onSelect`.
 */
import type { PageSize } from 'configurations'
import { useEffect, useState } from 'react'
import { IkTabs } from 'renderer/inspector-kit'
import { readStored, writeStored } from 'renderer/interface'
import { FlowMini } from '../flow/preview/FlowMini'
import { StepFigures } from '../usage/StepFigures'
import type { ViewerStep, ViewerTurn } from '../viewer/messages/viewerMessages'
import { type SeenStep, stepCaption } from '../viewer/SeenStep'
import { StepActivity } from './StepActivity'
import { TurnStepList } from './TurnStepList'
import './turns.css'

const inspectorTabs = [
  { id: 'activity', label: 'Activity' },
  { id: 'context', label: 'Context' },
] as const

/**
 * Derived from the list above, whose `as const` keeps the ids literal, so a new tab there widens
 * this type by itself.
 */
type InspectorTab = (typeof inspectorTabs)[number]['id']

const inspectorTabKey = 'brisel.explorerInspectorTab'

/**
 * Anything stored other than "context", including nothing at all, leads to the activity tab, so an
 * outdated value can't select a tab that doesn't exist.
 */
const readInspectorTab = (): InspectorTab => (readStored(inspectorTabKey) === 'context' ? 'context' : 'activity')

/** A step of the flow with what its picture needs. */
interface SeenStepView extends SeenStep {
  readonly page: PageSize
  readonly look?: string
  /** Shows it in the replay. */
  readonly onOpen: () => void
}

interface Properties {
  readonly step: ViewerStep | undefined
  /**
   * Used when neither a milestone nor a step is chosen, to offer its steps for picking.
   */
  readonly turn: ViewerTurn | undefined
  readonly onSelect: (turn: number, index: number) => void
  /** The milestone that was chosen. */
  readonly seen: SeenStepView | undefined
}

/** What is known of whatever was chosen in the agent viewer. */
export function StepInspector({ step, turn, onSelect, seen }: Properties) {
  // Passed as a function, not called, so storage is read for the first render and not again on
  // later ones.
  const [tab, setTab] = useState(readInspectorTab)
  useEffect(() => {
    // A milestone is visible in the activity tab alone, so choosing one has to bring that tab
    // forward. Comparing with `undefined` lets index 0 count. `setTab` is used instead of `choose`
    // so that this automatic switch doesn't overwrite the person's stored preference.
    if (seen?.index !== undefined) setTab('activity')
  }, [seen?.index])
  const choose = (chosen: InspectorTab) => {
    setTab(chosen)
    writeStored(inspectorTabKey, chosen)
  }
  // The order of the conditions matters: the context tab wins over everything, and a milestone
  // wins over a step if both are given.
  return (
    <aside className="flow-settings flow-card flow-step" aria-label="Selected step">
      <div className="flow-inspector-tabs ik">
        <IkTabs label="Step inspector" value={tab} options={inspectorTabs} onChange={choose} />
      </div>
      <div className="flow-inspector-panel flow-panel scrolls" role="tabpanel" data-tab={tab}>
        {tab === 'context' ? (
          <StepFigures step={step} />
        ) : seen ? (
          <WhatYouSaw seen={seen} />
        ) : step ? (
          <StepActivity step={step} onSelect={onSelect} />
        ) : (
          <>
            <p className="muted">Click a step in the session to see what the agent did there.</p>
            {turn && (
              <TurnStepList
                steps={turn.steps}
                milestones={turn.milestones}
                onSelect={(index) => onSelect(turn.turn, index)}
              />
            )}
          </>
        )}
      </div>
    </aside>
  )
}

const stepListShotWidth = 296

/**
 * The caption needs the whole `seen` object, while the picture takes the step, page and look from
 * it separately.
 */
const WhatYouSaw = ({ seen }: { readonly seen: SeenStepView }) => (
  <section className="flow-seen" aria-label="What you saw">
    <header>
      <i className="flow-milestone-mark" aria-hidden="true" />
      <h3>{seen.step.label}</h3>
    </header>
    <p className="small muted tabular">{stepCaption(seen)}</p>
    <fieldset>
      <legend>What you saw</legend>
      <FlowMini step={seen.step} page={seen.page} look={seen.look} width={stepListShotWidth} />
    </fieldset>
    <button type="button" className="button" onClick={seen.onOpen}>
      Open in replay
    </button>
  </section>
)
