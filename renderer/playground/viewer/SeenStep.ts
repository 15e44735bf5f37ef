import { clockTime } from 'basics/words'
import { flowPhaseLabels, type PreviewStep } from '../flow/steps/PreviewStep'
import type { PhaseMark } from '../flow/steps/phaseMarks'
import type { MilestonePick } from './messages/viewerMessages'

/** A step of the flow that somebody points at in the agent viewer. */
export interface SeenStep {
  readonly step: PreviewStep
  readonly index: number
  readonly total: number
  /** In milliseconds from the start of its turn. */
  readonly offset: number
  readonly approx: boolean
}

/** Nothing for a milestone that stands for no step. */
export function seenStep(
  steps: readonly PreviewStep[],
  marks: readonly PhaseMark[],
  { step: index, offset }: MilestonePick,
): SeenStep | undefined {
  const step = steps[index]
  const mark = marks.find((each) => each.index === index)
  return step && { step, index, total: steps.length, offset, approx: mark?.approx ?? true }
}

export const stepCaption = ({ step, index, total, offset, approx }: SeenStep): string =>
  `Step ${index + 1} of ${total} · ${flowPhaseLabels[step.phase]} · ${approx ? 'at about' : 'at'} ${clockTime(offset)}`
