/*
 * Sets the order of the steps and sends the events counted along the way.
 */
import { sendAnalytics, sendUiEvent } from 'renderer/bridge'

/**
 * The order is the route: `useSteps` moves by index, and the same index is sent as `step_index`.
 */
export const steps = ['welcome', 'consent', 'usecases', 'heard', 'agent'] as const
export type Step = (typeof steps)[number]

/**
 * The welcome step has index 0, so the consent step reads "1 of 4".
 */
export const lastStep = steps.length - 1

const about = (step: Step) => ({ step_name: step, step_index: steps.indexOf(step) })

/** What the maker counts of a first run. A replay isn't one. */
export const firstRunEvents = {
  viewed: (step: Step, first: boolean) => {
    if (first) sendUiEvent({ name: 'brisel.ui.onboard', fields: { step, action: 'view' } })
    sendAnalytics({ name: 'onboarding_step_viewed', fields: about(step) })
  },
  completed: (step: Step, skipped: boolean) => {
    sendAnalytics({ name: 'onboarding_step_completed', fields: { ...about(step), skipped } })
  },
  // The last step is completed here, as no step follows that `complete` could enter.
  finished: (skipped: boolean) => {
    sendUiEvent({ name: 'brisel.ui.onboard', fields: { step: 'agent', action: skipped ? 'skip' : 'finish' } })
    firstRunEvents.completed('agent', skipped)
  },
}

export const silentEvents: typeof firstRunEvents = { viewed: () => {}, completed: () => {}, finished: () => {} }
