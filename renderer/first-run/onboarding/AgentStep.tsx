/*
 * Shows the connections it is handed above one button that ends the step, and keeps no state of
 * its own: the caller says whether an agent is connected and learns from the press whether the
 * step was skipped.
 */
import type { ReactNode } from 'react'
import { PrivacyLine } from './PrivacyLine'
import { StepFrame } from './StepFrame'

interface Properties {
  readonly connections: ReactNode
  /** An agent is connected. */
  readonly isReady: boolean
  readonly busy: boolean
  /**
   * `skipped` is the opposite of `isReady` at the press: leaving with no agent connected passes
   * true.
   */
  readonly onFinish: (skipped: boolean) => void
}

export const AgentStep = ({ connections, isReady, busy, onFinish }: Properties) => (
  <StepFrame
    step="agent"
    heading="Bring your own Agent"
    text={
      <p>
        Brisel runs on the Claude or ChatGPT plan you already have.
        <br />
        Connect it once and you’re set.
      </p>
    }
  >
    <div className="agent-connections">{connections}</div>
    <div className="step-actions" aria-busy={busy}>
      <button
        type="button"
        className={`${isReady ? 'primary' : 'button'} is-large continue-without`}
        disabled={busy}
        onClick={() => onFinish(!isReady)}
      >
        {isReady ? 'Continue' : 'Continue without an agent'}
      </button>
    </div>
    <PrivacyLine />
  </StepFrame>
)
