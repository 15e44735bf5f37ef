/*
 * Checks how a flow's settings and the events of a recorded run become preview steps, which times
 * those steps get, and how the player moves through them. `stepsWith` builds steps from the
 * default settings, with single settings and parts of the replay replaced. `labels` reduces steps
 * to their texts, so that an expected run can be written as a plain list in which brackets mean
 * preview only.
 */
import { defaultFlowSettings, type FlowSettingKey, type FlowSettingValue, withFlowSetting } from 'configurations'
import type { FlowReplayEvent } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { flowPlayerReducer, type PlayerAction, phaseStates } from './player/flowPlayer'
import { buildPreviewSteps, type ReplayedFlow } from './steps/buildPreviewSteps'
import { phaseMarks } from './steps/phaseMarks'

const event = (at: number, kind: string, more: Partial<FlowReplayEvent> = {}): FlowReplayEvent => ({
  kind,
  at,
  ...more,
})

const pages = ['Cover', 'Why', 'How', 'Price'].map((label) => ({
  label,
  width: 1600,
  height: 900,
  url: `${label}.png`,
}))
const images = [{ url: 'one.png', ratio: 1 }]

/**
 * Holds odd cases too: the edit at 1900 is listed after the one at 2000, page 9 doesn't exist
 * among four pages, and two scorecards make two rounds of checking.
 */
const recorded: readonly FlowReplayEvent[] = [
  event(100, 'questions'),
  event(200, 'generate'),
  event(900, 'collect'),
  event(950, 'checkpoint', { review: 'images' }),
  event(1200, 'edit', { pages: [0] }),
  event(1300, 'preview', { pages: [0] }),
  event(1400, 'checkpoint', { review: 'first_page' }),
  event(2000, 'edit', { pages: [1, 2] }),
  event(1900, 'edit', { pages: [3, 9] }),
  event(2500, 'preview', { pages: [0, 3] }),
  event(2600, 'scorecard', { verdict: 'revise' }),
  event(3000, 'scorecard', { verdict: 'pass' }),
]

const stepsWith = (
  replay: Partial<ReplayedFlow>,
  settings: Partial<Record<FlowSettingKey, FlowSettingValue>> = {},
  mode: 'manual' | 'auto' = 'manual',
) => {
  const entries = Object.entries(settings) as [FlowSettingKey, FlowSettingValue][]
  // Each setting is laid over the result of the one before, starting from the defaults, so a test
  // names only what it changes.
  const flow = entries.reduce((changed, [key, value]) => withFlowSetting(changed, key, value), defaultFlowSettings)
  return buildPreviewSteps(flow, { pages, images, video: false, ...replay }, mode)
}
const labels = (steps: ReturnType<typeof stepsWith>) =>
  steps.map(({ label, previewOnly }) => (previewOnly ? `(${label})` : label))

test('a recorded run is shown step by step, each at its time, which never runs backwards', () => {
  const steps = stepsWith({ events: recorded })
  const marks = phaseMarks(steps, recorded)
  // `Building Price` was recorded at 1900 but stands at 2000, as the step before it is already
  // there; the unknown page 9 leaves no trace in its label. `The agent plans the layout` has no
  // event of its own and shares 1200 with the edit after it.
  expect(steps.map(({ label }, index) => [label, marks.find((mark) => mark.index === index)?.at])).toEqual([
    ['The agent asks about imagery, then plans', 100],
    ['Generating 1 image', 200],
    ['The agent inspects the images', 900],
    ['You review the images', 950],
    ['The agent plans the layout', 1200],
    ['Building Cover', 1200],
    ['Cover is built', 1300],
    ['The agent checks Cover', 1300],
    ['You review Cover', 1400],
    ['Building Why and How', 2000],
    ['Building Price', 2000],
    ['The agent checks every page (1 of 2)', 2500],
    ['The agent checks every page (2 of 2)', 3000],
    ['The editor opens', 3000],
  ])
  // Step 9 is `Building Why and How`: Cover is there and finished, the two others are being worked
  // on. Step 11 is the first check, whose lenses are the pages 0 and 3 of the preview at 2500.
  expect(steps[9]!.screen.tiles.map(({ busy }) => busy)).toEqual([false, true, true])
  expect(steps[11]!.screen.lenses).toEqual([['page:0', 'page:3']])
})

test.each<[string, Parameters<typeof stepsWith>, readonly string[]]>([
  [
    'nothing is known of the run',
    [{ pages: [], images: [] }, {}, 'auto'],
    ['Building Page 1', 'Page 1 is built', 'The agent checks every page', 'The editor opens'],
  ],
  [
    'pages come one by one',
    [{ images: [] }, { 'build.order': 'pageByPage', 'reviews.final': true }],
    [
      'Building Cover',
      'Cover is built',
      'The agent checks Cover',
      'You review Cover',
      '(Building Why)',
      '(Building How)',
      '(Building Price)',
      'The agent checks every page',
      '(You review the finished design)',
      'The editor opens',
    ],
  ],
  [
    'pages appear when they are done, in a film',
    [
      { images: [], video: true },
      { 'stage.tilesAsBuilt': false, 'stage.lens': 'final', 'build.order': 'allAtOnce' },
      'auto',
    ],
    [
      '(Building Cover to Price, shown when done)',
      '(The agent checks every page)',
      'The editor opens, timeline collapsed',
    ],
  ],
  [
    'a build of unknown pages',
    [{ images: [], events: [event(1, 'edit'), event(2, 'edit', { pages: [7] })] }, {}, 'auto'],
    ['Building Cover', 'Cover is built', 'Building the design', 'The agent checks every page', 'The editor opens'],
  ],
])('when %s', (_, given, expected) => {
  const steps = labels(stepsWith(...given))
  // Compares only what follows the layout planning. In a run without that step `indexOf` gives -1,
  // so the slice starts at 0 and the whole run is compared.
  expect(steps.slice(steps.indexOf('The agent plans the layout') + 1)).toEqual(expected)
})

test('the player waits for approvals, goes back for changes, and keeps its phase when the flow changes', () => {
  const steps = stepsWith({})
  // Each call starts afresh from a playing state at `index`, so no result carries over into the
  // next expectation.
  const play = (index: number, action: PlayerAction, list = steps) =>
    flowPlayerReducer({ index, playing: true }, action, list)
  const review = steps.findIndex(({ phase }) => phase === 'imageReview')
  const last = steps.length - 1
  // A tick doesn't get past the review, yet the state goes on playing, so that an approval is
  // enough to continue.
  expect(play(review, { type: 'tick' })).toEqual({ index: review, playing: true })
  expect(play(review, { type: 'approve' })).toEqual({ index: review + 1, playing: true })
  // The step just before the review belongs to a phase that begins at step 1, and that beginning
  // is where the work is taken up again.
  expect(play(review, { type: 'requestChanges' })).toEqual({ index: 1, playing: true })
  expect(play(last, { type: 'tick' })).toEqual({ index: last, playing: false })
  expect(play(last, { type: 'play' })).toEqual({ index: 0, playing: true })
  const without = stepsWith({}, { 'reviews.images': false, 'stage.layoutPlanning': false })
  const next = without.findIndex(({ phase }) => phase === 'firstPage')
  // The new flow has neither the image review nor the layout planning, so the player lands on the
  // next phase that is left, the first page.
  expect(play(review, { type: 'rebuild', previous: steps }, without)).toEqual({ index: next, playing: true })
  // Counts phases, not steps: two of them lie before the review, however many steps they have.
  expect(
    phaseStates(steps, review)
      .map(({ state }) => state)
      .slice(0, 4),
  ).toEqual(['done', 'done', 'current', 'upcoming'])
})
