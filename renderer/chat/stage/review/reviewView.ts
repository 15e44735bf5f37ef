import { itemAt } from 'basics/lists'
import { clamp } from 'basics/numbers'

/** Zoom and position of a single reviewed picture. */
export interface ReviewView {
  /** Index into `zoomSteps`. */
  readonly step: number
  /** In pixels from the middle. */
  readonly x: number
  readonly y: number
}

export const zoomSteps = [1, 1.5, 2, 3, 4]
export const fittedView: ReviewView = { step: 0, x: 0, y: 0 }

export const zoomOf = ({ step }: ReviewView): number => itemAt(zoomSteps, step)

/** Goes some steps in or out. A picture that fits again returns to the middle. */
export function zoomed(view: ReviewView, steps: number): ReviewView {
  const step = clamp(view.step + steps, 0, zoomSteps.length - 1)
  return step === 0 ? fittedView : { ...view, step }
}
