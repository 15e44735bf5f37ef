/*
 * Turns the recorded steps of a design's first build into a replay: its pages, its pictures and a
 * series of timed events. The build ends with the first `handOver`, and that step's tab supplies
 * plan and setup. `isReplayable` asks the same question on which `flowReplay` refuses, so callers
 * can check beforehand.
 */
import type { FlowReplay, FlowReplayEvent } from 'renderer/bridge'
import { pictureRatios } from '../agent/steps/mediaSteps'
import { Refusal } from '../Refusal'
import { designFile } from '../snapshot/addresses'
import type { StoredDesign } from '../store/records'
import type { RecordedStep } from './RecordedStep'
import { isGuidance } from './stepFacts'

/** The steps until a design was handed over for the first time; none while that has not happened. */
function firstBuild({ recording }: Pick<StoredDesign, 'recording'>): readonly RecordedStep[] {
  // A hand-over at index 6 gives the first seven steps. Without one, -1 + 1 makes the slice empty.
  return recording.slice(0, recording.findIndex(({ do: action }) => action === 'handOver') + 1)
}

/** The tab in which that design stands. It may have been deleted since. */
const builtTab = ({ tabs }: StoredDesign, build: readonly RecordedStep[]) =>
  tabs.find(({ id }) => id === build.at(-1)?.tabId)

export const isReplayable = (design: StoredDesign): boolean => builtTab(design, firstBuild(design)) !== undefined

export const setupBuilt = (design: StoredDesign): string | undefined =>
  builtTab(design, firstBuild(design))?.config?.setup

/** How a design was first built, as its steps tell. */
export function flowReplay(design: StoredDesign): FlowReplay {
  const build = firstBuild(design)
  const tab = builtTab(design, build)
  if (!tab) throw new Refusal('This design has no agent steps to replay.')
  const ratios = tab.plan ? pictureRatios(tab.plan) : []
  const pictures = build.findLast(({ do: action }) => action === 'settlePictures')?.pictures ?? []
  // The largest number of pages that a stored scene had: scenes of 2 and then 5 pages give 5. The
  // 0 covers builds that stored none, where `Math.max` would give -Infinity.
  const built = Math.max(0, ...build.map(({ do: action, pages = [] }) => (action === 'storeScene' ? pages.length : 0)))
  return {
    setup: tab.config?.setup,
    pages: (tab.plan?.pages.slice(0, built) ?? []).map(({ name, width, height }, page) => {
      // Places count from 0 here, like the index. The last rendering of a page wins, and a page
      // without one is marked as missing.
      const [render] = build.findLast((step) => step.do === 'renderPage' && step.pages?.[0] === page)?.pictures ?? []
      return { label: name, width, height, ...(render ? { url: designFile(design.id, render) } : { missing: true }) }
    }),
    images: pictures.map((file, index) => ({ url: designFile(design.id, file), ratio: ratios[index] ?? 1 })),
    events: build.flatMap((step) => eventOf(step) ?? []),
    source: 'steps',
  }
}

/** What a step was in the flow; nothing for those that only tell or prepare. */
function eventOf(step: RecordedStep): FlowReplayEvent | undefined {
  const { at, pages, review, check, failed } = step
  // Guidance and checks come before the switch, so a `checkPages` step that carries a result
  // becomes a scorecard and not a preview.
  if (isGuidance(step)) return { kind: 'guidance', at }
  if (check) return { kind: 'scorecard', verdict: check.verdict, at }
  switch (step.do) {
    case 'ask':
      return { kind: 'questions', at }
    case 'startPictures':
    case 'regenerate':
      return { kind: 'generate', at }
    case 'settlePictures':
      // A failed try collected nothing, so it leaves no event.
      return failed ? undefined : { kind: 'collect', at }
    case 'review':
      return { kind: 'checkpoint', review, at }
    case 'renderPage':
      return { kind: 'edit', pages, at }
    case 'checkPages':
      return { kind: 'preview', pages, at }
    case 'carryOut':
    case 'takeStyle':
      return { kind: 'change', at }
    default:
      return undefined
  }
}
