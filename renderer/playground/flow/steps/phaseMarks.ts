/*
 * Places preview steps on the time line of the recorded run. The events are classified once, then
 * each step asks for a time by its phase and its place within that phase. A step for which the run
 * offers no time gets no mark, so there may be fewer marks than steps.
 */
import type { FlowReplayEvent } from 'renderer/bridge'
import { type ClassifiedEvent, classifyFlowEvents, type FlowRole } from './flowEvents'
import type { PreviewStep } from './PreviewStep'

/** When a step of the preview happened in the recorded run. */
export interface PhaseMark {
  /**
   * Position in `steps`, not in `marks`, because steps without a time are skipped.
   */
  readonly index: number
  readonly label: string
  /** In milliseconds. */
  readonly at: number
  /** The run has no event of its own for it. */
  readonly approx: boolean
}

type Found = Pick<PhaseMark, 'at' | 'approx'> | undefined

export function phaseMarks(
  steps: readonly PreviewStep[],
  events: readonly FlowReplayEvent[] | null | undefined,
): readonly PhaseMark[] {
  if (!events?.[0]) return []
  const timeOf = findTimes(classifyFlowEvents(events))
  const marks: PhaseMark[] = []
  let latest = events[0].at
  for (const [index, { phase, label }] of steps.entries()) {
    const found = timeOf(phase, steps.slice(0, index).filter((step) => step.phase === phase).length)
    if (!found) continue
    // Marks never run backwards, though preview order may differ from the recorded one: times of
    // 5000 and then 3000 both give 5000.
    latest = Math.max(latest, found.at)
    marks.push({ index, label, at: latest, approx: found.approx })
  }
  return marks
}

function findTimes(events: readonly ClassifiedEvent[]) {
  const all = (...roles: readonly FlowRole[]) => events.filter(({ role }) => roles.includes(role))
  const exact = (found: ClassifiedEvent | undefined): Found => found && { at: found.event.at, approx: false }
  const about = (found: ClassifiedEvent | undefined): Found => found && { at: found.event.at, approx: true }

  const [firstPage] = all('firstPage')
  const [review] = all('firstPageReview')
  // `index` is a position in this very list, which holds only as long as the classified events are
  // passed in whole and unfiltered.
  const next = firstPage && events[firstPage.index + 1]
  const before = review ?? all('build')[0]
  const firstLook = all('look', 'finalLook').find(
    ({ index }) => firstPage && index > firstPage.index && (!before || index < before.index),
  )
  const loading = all('imagesLoading')
  // Builds with an empty page list are left out, as in summarizeFlow, so that places match its
  // builds. Those without any list stay.
  const builds = all('build').filter(({ event }) => event.pages?.length !== 0)
  const verdicts = all('finalVerdict')
  const passed = verdicts.findLast(({ event }) => event.verdict === 'pass')

  /** `place` counts the earlier steps of the phase. */
  return (phase: PreviewStep['phase'], place: number): Found => {
    switch (phase) {
      case 'plan':
        return about(events[0])
      case 'images':
        return place === 0 ? exact(loading[0]) : (exact(all('imagesShown')[0]) ?? about(loading.at(-1)))
      case 'imageReview':
        return exact(all('imageReview')[0])
      case 'layout':
        return about(firstPage)
      case 'firstPage':
        return place === 0 ? exact(firstPage) : place === 1 ? about(next ?? firstPage) : exact(firstLook)
      case 'firstPageReview':
        return exact(review)
      case 'pages':
        // Steps beyond the last build share its time. With no builds the index is -1, which finds
        // nothing and leaves the step unmarked.
        return exact(builds[Math.min(place, builds.length - 1)])
      case 'check':
        return exact(all('finalLook')[place] ?? verdicts[place])
      case 'finalReview':
      case 'handOver':
        return about(passed)
    }
  }
}
