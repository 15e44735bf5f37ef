/*
 * Asks for consent and hands the answer to `onConsent` through `steps.request`, which also keeps
 * the choices disabled while it is busy.
 */
import {
  type ConsentAnswer,
  ConsentBody,
  ConsentChoices,
  ConsentDetails,
  consentQuestion,
} from '../consent/AnalyticsConsent'
import { StepFrame } from './StepFrame'
import type { Steps } from './useSteps'

interface Properties {
  readonly steps: Steps
  readonly onConsent: (answer: ConsentAnswer) => Promise<unknown>
}

export const ConsentStep = ({ steps, onConsent }: Properties) => (
  <StepFrame step="consent" heading={consentQuestion} text={<ConsentBody />}>
    <div className="step-actions" aria-busy={steps.busy}>
      <ConsentChoices
        disabled={steps.busy}
        onAnswer={async (answer) => {
          // A refusal is an answer too, so it completes the step as not skipped. After a failed
          // request the step stays.
          if (await steps.request(() => onConsent(answer))) steps.complete(false)
        }}
      />
    </div>
    <ConsentDetails />
  </StepFrame>
)
