import type { PageSize } from 'configurations'
import type { ComponentProps } from 'react'
import { useLingering } from 'renderer/chat/stage'
import type { PreviewStep } from '../flow/steps/PreviewStep'
import { StepInspector } from '../turns/StepInspector'
import { AgentViewer } from './AgentViewer'
import { seenStep } from './SeenStep'
import { StepPeek } from './StepPeek'
import type { ViewerSelection } from './useViewerSelection'

interface Properties extends Pick<ComponentProps<typeof AgentViewer>, 'id' | 'theme' | 'version' | 'header' | 'marks'> {
  readonly selection: ViewerSelection
  /** What the milestones stand for. */
  readonly steps: readonly PreviewStep[]
  readonly page: PageSize
  /** A picture of the design. */
  readonly look: string | undefined
  /** Shows a step in the replay. */
  readonly onOpen: (step: number) => void
}

/** The steps of a design as the agent took them, with what is known of the one that is chosen. */
export function ViewerPane({ selection, steps, page, look, onOpen, marks, ...viewer }: Properties) {
  const { step, turn, ask, pick, peek } = selection
  const picked = pick && seenStep(steps, marks ?? [], pick)
  // A picture goes a moment after the pointer, so that the next milestone's can take its place.
  const lingering = useLingering(peek, peekLingerMs)
  const peeked = lingering && seenStep(steps, marks ?? [], lingering.box)
  return (
    <>
      <AgentViewer
        {...viewer}
        marks={marks}
        ask={ask}
        onStep={selection.onStep}
        onTurn={selection.onTurn}
        onPeek={selection.onPeek}
        onPick={selection.onPick}
      />
      <StepInspector
        step={step}
        turn={turn}
        onSelect={selection.select}
        seen={picked && { ...picked, page, look, onOpen: () => onOpen(picked.index) }}
      />
      {lingering && peeked && (
        <StepPeek seen={peeked} mark={lingering.box} frame={lingering.frame} page={page} look={look} hidden={!peek} />
      )}
    </>
  )
}

const peekLingerMs = 400
