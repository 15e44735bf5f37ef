import type { TimelineItem } from 'renderer/bridge'
import type { Draft } from '../store/Draft'
import type { StoredDesign, StoredStyle } from '../store/records'
import type { Store } from '../store/Store'
import { clipSteps } from './steps/clipSteps'
import { editSteps } from './steps/editSteps'
import { pageSteps } from './steps/pageSteps'
import { personSteps } from './steps/personSteps'
import { pictureSteps } from './steps/pictureSteps'
import { styleSteps } from './steps/styleSteps'
import { variantSteps } from './steps/variantSteps'
import type { StepAction } from './Turn'
import { changeAnswer, end } from './turns'

/** What a step brings to the design, as it stands by then. */
export type StepChange = (design: StoredDesign, draft: Draft) => StoredDesign

export interface Workshop {
  readonly design: StoredDesign
  readonly store: Store
  /** Where styles are found; among the stored ones unless others are still to be stored. */
  readonly styles?: { get(id: string): StoredStyle | undefined }
  /** The longer side of drawn pictures, in pixels; as large as usual without it. */
  readonly pictureSide?: number
}

type Action<Do extends StepAction['do']> = Extract<StepAction, { readonly do: Do }>

/** How steps are carried out: what they need is made first, which may take long and holds nobody up, then the change is applied. */
export type StepTable<Do extends StepAction['do']> = {
  readonly [Name in Do]: (step: Action<Name>, workshop: Workshop) => StepChange | Promise<StepChange>
}

const tellingSteps: StepTable<'work' | 'write' | 'show' | 'handOver' | 'finish' | 'fail'> = {
  work: ({ label }) => adding({ type: 'activity', label, at: Date.now() }, label),
  write: ({ text }) => adding({ type: 'text', text }, 'Writing a response'),
  show: ({ item }) => adding(item),
  handOver: ({ text }) => {
    const add = adding({ type: 'text', text }, 'Writing a response')
    return (design) => {
      const told = add(design)
      return { ...told, activity: [], turn: told.turn && { ...told.turn, handedOver: true } }
    }
  },
  finish: ({ nextSteps }) => {
    const add = nextSteps && adding({ type: 'nextSteps', steps: nextSteps })
    return (design) => end(add ? add(design) : design, { label: 'Finished' })
  },
  fail:
    ({ label, error, notice }) =>
    (design) =>
      end(design, { label, error, notice }),
}

const steps: StepTable<StepAction['do']> = {
  ...tellingSteps,
  ...pictureSteps,
  ...clipSteps,
  ...pageSteps,
  ...editSteps,
  ...variantSteps,
  ...styleSteps,
  ...personSteps,
}

export async function performStep(step: StepAction, workshop: Workshop): Promise<StepChange> {
  return (steps[step.do] as (step: StepAction, workshop: Workshop) => StepChange | Promise<StepChange>)(step, workshop)
}

/** One more item on the agent's timeline; a label also says what the agent is doing now. */
function adding(item: TimelineItem, label?: string): (design: StoredDesign) => StoredDesign {
  return (design) =>
    changeAnswer(design, (message) => ({
      ...message,
      timeline: [...(message.timeline ?? []), item],
      progress: message.progress && { ...message.progress, label: label ?? message.progress.label },
    }))
}
