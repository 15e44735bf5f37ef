/*
 * Shows a small card with a step's label, caption and picture next to the milestone under the
 * pointer. Its size is worked out beforehand, so it can be placed without being measured.
 */
import type { PageSize } from 'configurations'
import { FlowMini, viewerFrameSize } from '../flow/preview/FlowMini'
import type { MilestoneBox } from './messages/viewerMessages'
import { placeStepPopover } from './placeStepPopover'
import { type SeenStep, stepCaption } from './SeenStep'
import './step-peek.css'

const stepShotWidth = 320
/**
 * The picture's height follows from its width by the proportions of the viewer's frame; 76 is
 * added for the rest of the card.
 */
const size: PageSize = {
  width: 344,
  height: (stepShotWidth * viewerFrameSize.height) / viewerFrameSize.width + 76,
}

interface Properties {
  readonly seen: SeenStep
  readonly mark: MilestoneBox
  /** Where the viewer's frame lies in the window. */
  readonly frame: DOMRect
  readonly page: PageSize
  readonly look?: string
  /**
   * Set while the card lingers after the pointer has left.
   */
  readonly hidden: boolean
}

/** What a milestone stands for, beside it. */
export function StepPeek({ seen, mark, frame, page, look, hidden }: Properties) {
  const { left, top } = placeStepPopover(mark, frame, size, { width: innerWidth, height: innerHeight })
  return (
    <div className="flow-peek" role="status" hidden={hidden} style={{ left, top, width: size.width }}>
      <strong>{seen.step.label}</strong>
      <small className="muted">{stepCaption(seen)}</small>
      <FlowMini step={seen.step} page={page} look={look} width={stepShotWidth} />
    </div>
  )
}
