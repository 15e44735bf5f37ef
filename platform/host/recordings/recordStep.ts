/*
 * Appends one entry to the design's recording, built from the design as it stands after the step.
 * Tab, turn and times are the same for any step; the rest is picked by `step.do`, partly from the
 * step itself and partly from the plan, the staged pages or the newest timeline entry. The
 * exported helpers average scores and add up the time of recorded steps.
 */
import type { Step } from '../agent/Turn'
import { tabOf } from '../snapshot/designViews'
import type { StoredDesign } from '../store/records'
import type { RecordedStep, StepTimes } from './RecordedStep'

/** Writes a step down in the design that came of it. */
export function recordStep(design: StoredDesign, step: Step, tabId: string, times: StepTimes): StoredDesign {
  // Turns count from 1: with two user messages so far, the step belongs to turn 2.
  const turn = design.messages.filter(({ role }) => role === 'user').length
  const recorded = { do: step.do, tabId, turn, ...times, ...subjectOf(step, design, tabId) }
  return { ...design, recording: [...design.recording, recorded] }
}

type Subject = Omit<RecordedStep, 'do' | 'tabId' | 'turn' | keyof StepTimes>

function subjectOf(step: Step, design: StoredDesign, tabId: string): Subject {
  const made = tabOf(design, tabId).plan?.pictures ?? []
  const staged = design.pageStage?.pages ?? []
  const latest = design.messages.at(-1)?.timeline?.at(-1)
  switch (step.do) {
    case 'work':
      return { words: step.label }
    case 'write':
    case 'tellPlan':
    case 'handOver':
      // The words come from the last timeline entry, so the design must already hold what the step
      // wrote.
      return latest?.type === 'text' ? { words: latest.text } : {}
    case 'carryOut':
      return { words: step.message }
    case 'fail':
      return { words: step.error, failed: true }
    case 'scorePages': {
      if (latest?.type !== 'scorecard') return {}
      const { verdict, axes } = latest
      // Axes without a score drop out of the mean: 8, null and 6 give 7.
      return { check: { verdict, score: meanOf(axes.flatMap(({ score }) => score ?? [])) } }
    }
    case 'drawPicture':
      // A slice gives an empty list when the number lies past the end, where an index would give
      // `undefined`.
      return { pictures: made.slice(step.picture, step.picture + 1) }
    case 'settlePictures':
      return step.phase === 'failed' ? { failed: true } : { pictures: made.filter(Boolean) }
    case 'review':
      return { review: step.kind, ...(step.kind === 'images' && { pictures: made.filter(Boolean) }) }
    case 'stagePages':
      return { pages: design.pageStage?.touched }
    case 'renderPage':
      return {
        pages: [step.page],
        pictures: staged.flatMap(({ id, render }) => (id === step.page && fileIn(render)) || []),
      }
    case 'checkPages':
      return { pages: staged.map(({ id }) => id), pictures: staged.flatMap(({ render }) => fileIn(render) ?? []) }
    case 'storeScene':
      // Here `step.pages` is a count: 3 becomes the page numbers 0, 1 and 2.
      return { pages: Array.from({ length: step.pages }, (_, page) => page) }
    default:
      return {}
  }
}

/** The file that an address of the design leads to. */
const fileIn = (address: string | null | undefined) => address?.split('/').at(-1)

/** Of nothing there is none. */
export const meanOf = (values: readonly number[]): number | null =>
  values.length > 0 ? values.reduce((sum, value) => sum + value, 0) / values.length : null

/** How long the agent worked, without what the person took between steps. */
export const workOf = (steps: readonly RecordedStep[]): number =>
  steps.reduce((sum, { thoughtMs, workedMs }) => sum + thoughtMs + workedMs, 0)
