/*
 * Turns a recorded run plus a set of flow settings into an ordered list of screens. The settings
 * decide which screens appear, while the recording supplies pages, images and the number of builds
 * and checks. One `add` closure collects the steps, and the helpers run in the order of a run, so
 * the order of the calls is the order of the result. Without recorded events, default counts
 * derived from the number of pages take their place.
 */
import { type FlowSettingKey, type FlowSettings, flowSettingValue, isPreviewOnly } from 'configurations'
import type { DesignMode, FlowReplay, Review } from 'renderer/bridge'
import { countLabel, reviewStatusText } from 'renderer/rules'
import { defaultFlowCounts, type FlowSummary, summarizeFlow } from './flowEvents'
import type { FlowPhase, PreviewStep, StepScreen } from './PreviewStep'
import { lensTargets, pageRangeLabel, pageTile, pageTiles, type ReplayPage } from './pageTiles'

export interface ReplayedFlow extends Pick<FlowReplay, 'pages' | 'images' | 'events'> {
  readonly video: boolean
}

const defaultFlowPage: ReplayPage = { label: 'Page 1', width: 1080, height: 1080 }
const approveToFinishText = 'Design ready — approve to finish'

/** In a run that is being looked at. The first page comes alone, or all that follow it do. */
interface Build {
  readonly flow: FlowSettings
  readonly pages: readonly [ReplayPage, ...ReplayPage[]]
  readonly counts: FlowSummary
  readonly manual: boolean
  readonly add: AddStep
}

/**
 * Fields left out of `screen` come from the empty screen. `previewedBy` names the setting that may
 * turn the step into a preview-only one.
 */
type AddStep = (phase: FlowPhase, label: string, screen: Partial<StepScreen>, previewedBy?: FlowSettingKey) => void

const creating = 'Creating your design…'
const checking = 'Checking design quality…'
const waiting = 'Waiting for your review'

/** A recorded run as it would look under these settings, one screen after the other. */
export function buildPreviewSteps(flow: FlowSettings, replay: ReplayedFlow, mode: DesignMode): readonly PreviewStep[] {
  const steps: PreviewStep[] = []
  // A replay without pages gets one default square page, so `pages[0]` exists for all the helpers,
  // as the tuple type in `Build` demands.
  const [firstPage = defaultFlowPage, ...otherPages] = replay.pages
  const pages = [firstPage, ...otherPages] as const
  const counts = replay.events ? summarizeFlow(replay.events) : defaultFlowCounts(pages.length)
  const manual = mode === 'manual'
  const add: AddStep = (phase, label, screen, previewedBy) => {
    // Numbering restarts in each phase, so ids read `pages:0`, `pages:1`. phaseMarks counts places
    // in the same way, which is why steps of one phase must be added in the order they happen.
    const count = steps.filter((step) => step.phase === phase).length
    const isOnlyPreview = !!previewedBy && isPreviewOnly(previewedBy, flowSettingValue(flow, previewedBy))
    steps.push({
      id: `${phase}:${count}`,
      phase,
      label,
      ...(isOnlyPreview && { previewOnly: true }),
      screen: { ...emptyScreen, allowLarge: flow.stage.firstPageLarge, ...screen },
    })
  }
  const build: Build = { flow, pages, counts, manual, add }

  const asksAboutImages = manual && flow.imagery.generate && flow.imagery.askInIntake
  add('plan', asksAboutImages ? 'The agent asks about imagery, then plans' : 'The agent plans the design', {
    status: 'Thinking about your idea…',
  })
  addImages(build, replay.images)
  if (flow.stage.layoutPlanning)
    add('layout', 'The agent plans the layout', { status: 'Planning the layout…', planning: true })
  // The argument is evaluated first, so the first-page steps are added before the others, and its
  // result tells addPages where to go on.
  addPages(build, addFirstPage(build))
  addChecks(build)
  if (manual && flow.reviews.final) {
    const screen = { status: waiting, approval: approveToFinishText, editor: { firstPageOnly: false } }
    add('finalReview', 'You review the finished design', screen, 'reviews.final')
  }
  const opening = replay.video ? `The editor opens, timeline ${flow.editor.timeline}` : 'The editor opens'
  // Only a video names the timeline in its label, so only then can that setting mark the step as a
  // preview.
  add('handOver', opening, { editor: { firstPageOnly: false } }, replay.video ? 'editor.timeline' : undefined)
  return steps
}

const emptyScreen: Omit<StepScreen, 'allowLarge'> = {
  status: '',
  generation: null,
  tiles: [],
  lenses: [],
  planning: false,
  review: null,
  approval: null,
  editor: null,
}

const reviewScreen = (review: Review): Partial<StepScreen> => ({
  status: waiting,
  review,
  approval: reviewStatusText(review) ?? null,
})

function addImages({ flow, counts, manual, add }: Build, all: FlowReplay['images']): void {
  // The setting and the recording must both have images. `slice` takes at most the set count: a
  // count of 4 with 2 recorded images gives 2.
  const images = flow.imagery.generate && counts.generates ? all.slice(0, flow.imagery.count) : []
  if (images.length === 0) return
  const count = countLabel(images.length, 'image')
  const items = images.map(({ ratio }, index) => ({ key: `image:${index}`, ratio }))
  // Shared by the inspection and the review. Unlike the items of the generating step, these carry
  // urls, so the pictures can be shown.
  const inspecting = {
    phase: 'inspecting',
    items: images.map(({ ratio, url }, index) => ({ key: `image:${index}`, ratio, url })),
    startedAt: 0,
    settledAt: 0,
  }
  add('images', `Generating ${count}`, {
    status: `Generating ${count}…`,
    generation: { phase: 'generating', items, startedAt: 0 },
  })
  add('images', 'The agent inspects the images', { status: 'Collecting generated images…', generation: inspecting })
  if (!manual || !flow.reviews.images) return
  const reviewed = images.map(({ url, ratio }, index) => ({ uri: `sample://image/${index}`, url, ratio }))
  add('imageReview', 'You review the images', {
    ...reviewScreen({ kind: 'images', items: reviewed }),
    generation: inspecting,
  })
}

/** Says how many pages are built then. */
function addFirstPage({ flow, pages, manual, add }: Build): 0 | 1 {
  const isReviewed = manual && flow.reviews.firstPage && pages.length > 1
  // The first page has its own steps if the order asks for it, if it is reviewed, or if it is the
  // only page. Otherwise 0 leaves every page to addPages.
  if (flow.build.order !== 'firstThenRest' && !isReviewed && pages.length > 1) return 0
  const { label } = pages[0]
  const tiles = pageTiles(pages, 1)
  add('firstPage', `Building ${label}`, { status: creating, tiles: pageTiles(pages, 0, 1) })
  add('firstPage', `${label} is built`, { status: creating, tiles })
  if (!isReviewed) return 1
  // `false` says that this is not the final check, so a lens set to 'final' stays away here.
  add('firstPage', `The agent checks ${label}`, { status: checking, tiles, lenses: lensTargets(flow, tiles, false) })
  add('firstPageReview', `You review ${label}`, {
    ...reviewScreen({ kind: 'first_page' }),
    editor: { firstPageOnly: true },
  })
  return 1
}

function addPages({ flow, pages, counts, add }: Build, built: number): void {
  const end = pages.length
  const left = end - built
  if (left === 0) return
  const addRange = (from: number, to: number, more = '', previewedBy?: FlowSettingKey) => {
    const label = `Building ${pageRangeLabel(pages, from, to)}${more}`
    // Pages before `from` count as built and those in the range as busy; pages from `to` onwards
    // have no tile yet.
    add('pages', label, { status: creating, tiles: pageTiles(pages, from, to - from) }, previewedBy)
  }
  // Only pages that are already built get a tile, so the pages in progress are named in the label
  // but not drawn.
  if (!flow.stage.tilesAsBuilt) {
    const label = `Building ${pageRangeLabel(pages, built, end)}, shown when done`
    add('pages', label, { status: creating, tiles: pageTiles(pages, built) }, 'stage.tilesAsBuilt')
  } else if (flow.build.order === 'allAtOnce') addRange(built, end, ' at once')
  else if (flow.build.order === 'firstThenRest' && counts.builds) {
    let shown = built
    for (const recorded of counts.builds) {
      // Indexes past the end are dropped, since a run may name a page that the replay lacks. With
      // 4 pages, 1 shown and a record of [1, 2, 7], pages 1 and 2 remain, `shown` becomes 3, and
      // tiles 1 and 2 are busy. If nothing remains, `shown` stays and the label says "the design".
      const indexes = recorded.filter((index) => index < end)
      shown = Math.max(shown, ...indexes.map((index) => index + 1))
      const names = indexes.flatMap((index) => pages[index]?.label ?? []).join(' and ') || 'the design'
      const tiles = pages.slice(0, shown).map((page, index) => pageTile(page, index, indexes.includes(index)))
      add('pages', `Building ${names}`, { status: creating, tiles })
    }
  } else {
    // Never more steps than pages left, so that no range is empty; `restEdits` is at least 1, so
    // the division below is sound too.
    const count = flow.build.order === 'pageByPage' ? left : Math.min(left, counts.restEdits)
    // Spreads the pages left evenly over the steps. With 1 built, 4 left and 3 steps the edges are
    // 1, 2, 3 and 5, so the last step takes two pages.
    const edge = (step: number) => built + Math.floor((step * left) / count)
    for (let step = 0; step < count; step++) addRange(edge(step), edge(step + 1), '', 'build.order')
  }
}

function addChecks({ flow, pages, counts: { checks, tours }, add }: Build): void {
  const tiles = pageTiles(pages, pages.length)
  for (let check = 0; check < checks; check++) {
    // When there are more checks than tours, the last tour serves the remaining checks: 3 checks
    // with 2 tours use tours 0, 1 and 1. Without tours, lensTargets takes every tile that has a
    // picture.
    const tour = tours?.[Math.min(check, tours.length - 1)]
    const place = checks > 1 ? ` (${check + 1} of ${checks})` : ''
    const lenses = lensTargets(flow, tiles, check === checks - 1, tour)
    add('check', `The agent checks every page${place}`, { status: checking, tiles, lenses }, 'stage.lens')
  }
}
