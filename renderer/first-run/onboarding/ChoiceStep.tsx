/*
 * Draws a question whose answers are buttons and leaves the selection to its owner: a press only
 * reports the choice, and the new selection comes back through the properties. Going on runs the
 * store through `steps.request` and completes the step after that. With `single` the same buttons
 * act as a radio group, where arrow keys both move and press.
 */
import { type KeyboardEvent, useId } from 'react'
import { moveFocus } from 'renderer/interface'
import { StepFrame } from './StepFrame'
import type { Step } from './steps'
import type { Steps } from './useSteps'

interface Properties {
  readonly steps: Steps
  readonly step: Step
  readonly heading: string
  readonly choices: readonly string[]
  readonly selected: readonly string[]
  /** One answer out of all, rather than any number. */
  readonly single?: boolean
  readonly onPress: (choice: string) => void
  /** Stores the selection; not asked for an empty one. */
  readonly onStore: () => Promise<unknown>
}

/** A question that can be answered by pressing buttons, or left. */
export function ChoiceStep({ steps, step, heading, choices, selected, single = false, onPress, onStore }: Properties) {
  const headingId = useId()
  // Only choices offered here count. A selection that holds nothing but other strings leaves the
  // question unanswered, so it is skipped and not stored.
  const answered = choices.some((choice) => selected.includes(choice))
  const goOn = async () => {
    const settled = await steps.request(() => (answered ? onStore() : undefined))
    if (settled !== undefined) steps.complete(!answered)
  }
  const group = {
    'aria-labelledby': headingId,
    ...(single ? { role: 'radiogroup', onKeyDown: pickByArrow } : { role: 'group' }),
  }
  return (
    <StepFrame step={step} heading={heading} headingId={headingId}>
      <div className="use-cases" {...group}>
        {choices.map((choice, index) => {
          // In a radio group the chosen answer is the one Tab stops at, or the first while none is
          // chosen; without that fallback the keyboard couldn't enter an unanswered group.
          const chosen = selected.includes(choice)
          return (
            <button
              key={choice}
              type="button"
              className="choice"
              disabled={steps.busy}
              onClick={() => onPress(choice)}
              {...(single
                ? { role: 'radio', 'aria-checked': chosen, tabIndex: chosen || (!answered && index === 0) ? 0 : -1 }
                : { 'aria-pressed': chosen })}
            >
              {choice}
            </button>
          )
        })}
      </div>
      <div className="step-actions" aria-busy={steps.busy}>
        <button type="button" className="button is-large" disabled={steps.busy} onClick={steps.back}>
          Back
        </button>
        <button type="button" className="primary is-large" disabled={steps.busy} onClick={goOn}>
          Continue
        </button>
      </div>
    </StepFrame>
  )
}

const sideways: Readonly<Record<string, string>> = { ArrowRight: 'ArrowDown', ArrowLeft: 'ArrowUp' }

/** As in every radio group, the arrows move to the next answer and choose it. */
function pickByArrow(event: KeyboardEvent<HTMLElement>) {
  const answers = [...event.currentTarget.querySelectorAll('button')]
  // Keys that move nothing, such as Tab, keep what the browser does with them.
  if (!moveFocus(sideways[event.key] ?? event.key, answers)) return
  // The click has to follow the move, since it presses whatever has the focus by then.
  event.preventDefault()
  ;(document.activeElement as HTMLElement).click()
}
