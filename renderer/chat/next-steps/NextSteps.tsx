/*
 * Draws a list of suggested steps as buttons and hands the prompt of the pressed one to `onPick`.
 * The `latest` flag chooses between two forms: rows with a heading, details and an arrow, or small
 * chips that keep the detail in their tooltip. The component holds no state, and its memo compares
 * the props by content, so a new but equal `steps` array doesn't draw it again.
 */
import { ArrowRightIcon } from '@phosphor-icons/react/dist/csr/ArrowRight'
import { ExportIcon } from '@phosphor-icons/react/dist/csr/Export'
import { PlusSquareIcon } from '@phosphor-icons/react/dist/csr/PlusSquare'
import { SparkleIcon } from '@phosphor-icons/react/dist/csr/Sparkle'
import { dequal } from 'dequal'
import { memo, useId } from 'react'
import type { NextStep } from 'renderer/bridge'
import './next-steps.css'

interface NextStepsProps {
  /**
   * Drawn in this order and keyed by position, which is enough because the items keep no state of
   * their own.
   */
  readonly steps: readonly NextStep[]
  /** They end the chat, and so get the room to explain themselves. */
  readonly latest?: boolean
  readonly disabled?: boolean
  /**
   * Receives the step's prompt, not its label. Without this callback the buttons are drawn but
   * disabled.
   */
  readonly onPick?: (prompt: string) => void
}

/**
 * Partial makes a lookup possibly undefined, so the code that reads it has to name a fallback
 * icon.
 */
const stepIcons: Readonly<Partial<Record<string, typeof SparkleIcon>>> = {
  improve: SparkleIcon,
  extend: PlusSquareIcon,
  deliver: ExportIcon,
}

/** What the agent suggests to do next; one press sends it. */
export const NextSteps = memo(function NextSteps({ steps, latest = false, disabled = false, onPick }: NextStepsProps) {
  // Ties the list to its visible heading. Chips have no heading, so the list then gets no
  // `aria-labelledby` that would point at nothing.
  const labelId = useId()
  const draw = (step: NextStep, index: number) => {
    const StepIcon = stepIcons[step.kind] ?? SparkleIcon
    return (
      <li key={index}>
        <button
          type="button"
          data-kind={step.kind}
          title={latest ? step.prompt : step.detail || step.prompt}
          disabled={disabled || !onPick}
          onClick={() => onPick?.(step.prompt)}
        >
          <StepIcon size={latest ? 16 : 14} aria-hidden />
          <span className="next-step-text">
            <span className="next-step-label">{step.label}</span>
            {latest && step.detail && <span className="next-step-detail">{step.detail}</span>}
          </span>
          {latest && <ArrowRightIcon className="next-step-arrow" size={14} aria-hidden />}
        </button>
      </li>
    )
  }
  return (
    <div className={`next-steps ${latest ? 'is-rows' : 'is-chips'}`}>
      {latest && (
        <p className="next-steps-label" id={labelId}>
          Suggested next
        </p>
      )}
      <ul aria-labelledby={latest ? labelId : undefined}>{steps.map(draw)}</ul>
    </div>
  )
}, dequal)
