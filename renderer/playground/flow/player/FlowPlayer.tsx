/*
 * Draws the controls, the label and the row of phases for the current step of a run, and reports
 * each press as an action. It keeps neither state nor timer: its parent has to turn the actions
 * into a new `state` and to send the ticks that make a run play.
 */
import { PauseIcon } from '@phosphor-icons/react/dist/csr/Pause'
import { PlayIcon } from '@phosphor-icons/react/dist/csr/Play'
import { SkipBackIcon } from '@phosphor-icons/react/dist/csr/SkipBack'
import { SkipForwardIcon } from '@phosphor-icons/react/dist/csr/SkipForward'
import { flowPhaseLabels, type PreviewStep } from '../steps/PreviewStep'
import { hasApproval, type PlayerAction, type PlayerState, phaseStates } from './flowPlayer'
import './flow-player.css'

interface Properties {
  readonly steps: readonly PreviewStep[]
  readonly state: PlayerState
  readonly onAction: (action: PlayerAction) => void
}

const icon = { size: 16, weight: 'bold' } as const

/** Walks through a run like a film that waits wherever the person has a say. */
export function FlowPlayer({ steps, state, onAction }: Properties) {
  // `state.index` may come from a longer list of steps, so it is held within this one: index 9 of
  // 4 steps shows the last, index 3. Without steps both numbers are 0 and `step` is undefined,
  // which the optional accesses below allow for.
  const last = Math.max(0, steps.length - 1)
  const index = Math.min(state.index, last)
  const { playing } = state
  const step = steps[index]
  // While a run plays, the status is kept from being announced, as a screen reader would otherwise
  // speak at every step; once paused, changes are read out politely. Phases are jumped to by name,
  // not by place, and `Open editor` is such a jump to `handOver`. `Request changes` shows only at
  // a step that asks for approval.
  return (
    <div className="flow-player">
      <div className="flow-player-controls">
        <button
          type="button"
          className="icon-button"
          aria-label="Back"
          disabled={index === 0}
          onClick={() => onAction({ type: 'back' })}
        >
          <SkipBackIcon {...icon} />
        </button>
        <button
          type="button"
          className="round-button is-small"
          aria-label={playing ? 'Pause' : 'Play'}
          onClick={() => onAction({ type: playing ? 'pause' : 'play' })}
        >
          {playing ? <PauseIcon {...icon} /> : <PlayIcon {...icon} />}
        </button>
        <button
          type="button"
          className="icon-button"
          aria-label="Forward"
          disabled={index >= last}
          onClick={() => onAction({ type: 'next' })}
        >
          <SkipForwardIcon {...icon} />
        </button>
        <span role="status" aria-live={playing ? 'off' : 'polite'} className="small muted tabular">
          Step {index + 1} of {steps.length}
          {step && ` · ${flowPhaseLabels[step.phase]}`}
        </span>
        {step?.previewOnly && <PreviewOnlyBadge />}
        <span className="flow-player-ends">
          {hasApproval(step) && (
            <button type="button" className="button is-small" onClick={() => onAction({ type: 'requestChanges' })}>
              Request changes
            </button>
          )}
          <button
            type="button"
            className="button is-small"
            onClick={() => onAction({ type: 'jump', phase: 'handOver' })}
          >
            Open editor
          </button>
        </span>
      </div>
      <p className="flow-player-label">{step?.label}</p>
      <ol className="flow-phases" aria-label="Phases">
        {phaseStates(steps, index).map(({ phase, state: progress, previewOnly }) => (
          <li key={phase}>
            <button
              type="button"
              data-state={progress}
              data-preview-only={previewOnly || undefined}
              aria-current={progress === 'current' ? 'step' : undefined}
              onClick={() => onAction({ type: 'jump', phase })}
            >
              {flowPhaseLabels[phase]}
            </button>
          </li>
        ))}
      </ol>
    </div>
  )
}

/**
 * Shared with the settings card, so that a choice and the steps it leads to carry the same mark.
 */
export const PreviewOnlyBadge = () => <span className="badge flow-preview-only">Preview only</span>
