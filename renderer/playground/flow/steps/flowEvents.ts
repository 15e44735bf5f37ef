/*
 * Gives each recorded event a role by its kind and by its place relative to the edits and the
 * first-page checkpoint, then condenses the roles into counts. The counts shape the preview steps,
 * and the classified list is also used to look up times. Roles depend on order, so the events must
 * come in the order of the run.
 */
import type { FlowReplayEvent } from 'renderer/bridge'

export type FlowRole =
  | 'questions'
  | 'imagesLoading'
  | 'imagesLoadingLater'
  | 'imagesShown'
  | 'imageReview'
  | 'firstPage'
  | 'firstPageMore'
  | 'firstPageReview'
  | 'build'
  | 'look'
  | 'finalLook'
  | 'verdict'
  | 'finalVerdict'
  | 'changes'

export interface ClassifiedEvent {
  readonly index: number
  readonly role: FlowRole
  readonly event: FlowReplayEvent
}

/** What each event of a run meant for the design, told from its place among the others. */
export function classifyFlowEvents(events: readonly FlowReplayEvent[]): readonly ClassifiedEvent[] {
  const isEdit = ({ kind }: FlowReplayEvent) => kind === 'edit'
  const found = events.findIndex(isEdit)
  // Without an edit this lies past the end, so every generation counts as one before the design.
  // `lastEdit` is then -1, which makes every preview and scorecard a final one.
  const firstEdit = found < 0 ? events.length : found
  const lastEdit = events.findLastIndex(isEdit)
  // Without such a checkpoint this is -1, and all edits after the first are 'build'. With edits at
  // 1, 2 and 4 and the checkpoint at 3, they become 'firstPage', 'firstPageMore' and 'build'.
  const checkpoint = events.findIndex(({ kind, review }) => kind === 'checkpoint' && review === 'first_page')
  const roleOf = ({ kind, review }: FlowReplayEvent, index: number): FlowRole => {
    switch (kind) {
      case 'questions':
        return 'questions'
      case 'generate':
        return index < firstEdit ? 'imagesLoading' : 'imagesLoadingLater'
      case 'collect':
        return 'imagesShown'
      case 'checkpoint':
        return review === 'images' ? 'imageReview' : 'firstPageReview'
      case 'edit':
        if (index === firstEdit) return 'firstPage'
        return index > checkpoint ? 'build' : 'firstPageMore'
      case 'preview':
        return index > lastEdit ? 'finalLook' : 'look'
      case 'scorecard':
        return index > lastEdit ? 'finalVerdict' : 'verdict'
      default:
        return 'changes'
    }
  }
  return events.map((event, index) => ({ index, role: roleOf(event, index), event }))
}

/** How much there was to see of a run. */
export interface FlowSummary {
  readonly generates: boolean
  readonly restEdits: number
  readonly checks: number
  /** The pages that each build, and each look at the finished design, was about. */
  readonly builds?: readonly (readonly number[])[]
  readonly tours?: readonly (readonly number[])[]
}

const isNamed = (pages: readonly number[] | null | undefined): pages is readonly number[] => !!pages?.length

export function summarizeFlow(events: readonly FlowReplayEvent[]): FlowSummary {
  const classified = classifyFlowEvents(events)
  const pagesOf = (role: FlowRole) => classified.filter((event) => event.role === role).map(({ event }) => event.pages)
  const built = pagesOf('build')
  // One build without a page list makes the whole list unusable, whereas an empty list only drops
  // that build. So [1] and null give no `builds` but 2 rest edits; [1] and [] give one build and 1
  // rest edit.
  const builds = built.every((pages) => !!pages) ? built.filter(isNamed) : undefined
  const tours = pagesOf('finalLook').filter(isNamed)
  return {
    generates: classified.some(({ role }) => role === 'imagesLoading'),
    restEdits: Math.max(1, (builds ?? built).length),
    checks: Math.max(1, pagesOf('finalVerdict').length),
    ...(builds?.length && { builds }),
    ...(tours.length > 0 && { tours }),
  }
}

/** For a run of which no events are known. */
export const defaultFlowCounts = (pageCount: number): FlowSummary => ({
  generates: true,
  restEdits: Math.max(1, pageCount - 1),
  checks: 1,
})
