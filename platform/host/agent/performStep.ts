import type { Connectors } from '../connectors/Connectors'
import type { Draft } from '../store/Draft'
import type { StoredDesign, StoredStyle } from '../store/records'
import type { Store } from '../store/Store'
import { learnTypefaces } from '../styles/fonts/ownTypefaces'
import { editSteps } from './steps/editSteps'
import { mediaSteps } from './steps/mediaSteps'
import { pageSteps } from './steps/pageSteps'
import { personSteps } from './steps/personSteps'
import { styleSteps } from './steps/styleSteps'
import { tellSteps } from './steps/tellSteps'
import { toolSteps } from './steps/toolSteps'
import { undoSteps } from './steps/undoSteps'
import { variantSteps } from './steps/variantSteps'
import type { StepAction } from './Turn'

/** What a step brings to the design, as it stands by then. */
export type StepChange = (design: StoredDesign, draft: Draft) => StoredDesign

export interface Workshop {
  readonly design: StoredDesign
  readonly store: Store
  /** Where styles are found; among the stored ones unless others are still to be stored. */
  readonly styles?: { get(id: string): StoredStyle | undefined }
  /** The person's own tools, where there are any. */
  readonly connectors?: Connectors
  /** The longer side of drawn pictures, in pixels; as large as usual without it. */
  readonly pictureSide?: number
}

/** How steps are carried out: what they need is made first, which may take long and holds nobody up, then the change is applied. */
export type StepTable = {
  readonly [Name in StepAction['do']]: (
    step: Extract<StepAction, { readonly do: Name }>,
    workshop: Workshop,
  ) => StepChange | Promise<StepChange>
}

const steps: StepTable = {
  ...tellSteps,
  ...mediaSteps,
  ...pageSteps,
  ...editSteps,
  ...undoSteps,
  ...variantSteps,
  ...styleSteps,
  ...personSteps,
  ...toolSteps,
}

export async function performStep(step: StepAction, workshop: Workshop): Promise<StepChange> {
  learnTypefaces(workshop.store, [workshop.design])
  return (steps[step.do] as (step: StepAction, workshop: Workshop) => StepChange | Promise<StepChange>)(step, workshop)
}
