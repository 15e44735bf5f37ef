/*
 * Runs the clip watcher on a real engine that all tests share, with a new video scene for each
 * test. A test adds its clips, calls `watch`, changes one length through `retime` and compares the
 * times. Clips have to be there before `watch`, since the watcher measures every change against
 * the groups it read when it began.
 */
import { TrelvoEngine } from 'editor-kit'
import { afterAll, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { watchClipSync } from './watchClipSync'

let engine: TrelvoEngine
let page: number
let isSuspended = false

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())
beforeEach(() => {
  // One case below turns this on, and the watcher asks for it at every history update.
  isSuspended = false
  const { block, scene } = engine
  const video = scene.createVideo()
  page = block.create('page')
  block.appendChild(video, page)
  block.setDuration(page, 60)
})

/**
 * In seconds from the parent's start, with an end where the engine wants a length: [2, 4] is
 * offset 2, duration 2.
 */
type Times = readonly [start: number, end: number]

function addClip(
  [start, end]: Times,
  { leads = false, type = 'text' as 'text' | 'graphic', parent = page } = {},
): number {
  const { block } = engine
  const clip = block.create(type)
  block.appendChild(parent, clip)
  block.setTimeOffset(clip, start)
  block.setDuration(clip, end - start)
  // All clips share one name, so those on the same page form one group.
  block.setMetadata(clip, 'brisel/sync', 'caption')
  if (leads) block.setMetadata(clip, 'brisel/sync-lead', 'true')
  return clip
}

const timesOf = (clip: number): Times => {
  const start = engine.block.getTimeOffset(clip)
  return [start, start + engine.block.getDuration(clip)]
}

function watch(): void {
  // Closes the set-up as a step of its own, so that a later undo comes back to these clips.
  engine.editor.addUndoStep()
  engine.editor._update()
  onTestFinished(watchClipSync(engine, () => isSuspended))
}

/** As a person does it at the clip's end. */
function retime(clip: number, duration: number): void {
  engine.block.setDuration(clip, duration)
  engine.editor.addUndoStep()
  engine.editor._update()
}

test('a clip that leads takes the others with it, in one step of the history', () => {
  // The lead goes from 2–4 to 2–6, twice its length. Beside it, 3–4 is stretched to 4–6; 5–6 began
  // after its end and moves by 2; 0–1 lies before it and stays.
  const lead = addClip([2, 4], { leads: true })
  const others = (
    [
      [3, 4],
      [5, 6],
      [0, 1],
    ] as const
  ).map((times) => addClip(times))
  watch()
  retime(lead, 4)
  expect(others.map(timesOf)).toEqual([
    [4, 6],
    [7, 8],
    [0, 1],
  ])
  // One undo is enough because the watcher replaces the person's step with one that holds its own
  // changes too.
  engine.editor.undo()
  engine.editor._update()
  expect([lead, ...others].map(timesOf)).toEqual([
    [2, 4],
    [3, 4],
    [5, 6],
    [0, 1],
  ])
})

/** The clips beside the one from 3 to 4, of which the first is made longer. */
test.each<[string, () => number[]]>([
  ['one that does not lead is trimmed', () => [addClip([2, 4]), addClip([2, 4], { leads: true })]],
  ['two lead', () => [addClip([2, 4], { leads: true }), addClip([2, 4], { leads: true })]],
  [
    'a video leads',
    () => {
      // A graphic filled with a video can't lead, so the group has no lead despite the mark.
      const clip = addClip([2, 4], { leads: true, type: 'graphic' })
      engine.block.setFill(clip, engine.block.createFill('video'))
      return [clip]
    },
  ],
  [
    'a revision comes in',
    () => {
      isSuspended = true
      return [addClip([2, 4], { leads: true })]
    },
  ],
])('the others stay where they are when %s', (_, make) => {
  const [clip] = make()
  // Would become 4–6 if the first clip led.
  const other = addClip([3, 4])
  watch()
  retime(clip!, 4)
  expect(timesOf(other)).toEqual([3, 4])
})

test('clips that their track places only change their length', () => {
  const { block } = engine
  const track = block.create('track')
  block.appendChild(page, track)
  const lead = addClip([0, 2], { leads: true })
  // Both ask for offset 0, but the track puts the second at 1–2. Only lengths are written for
  // them; the track then moves the second to 2.
  const placed = [0, 1].map(() => addClip([0, 1], { parent: track }))
  watch()
  retime(lead, 4)
  expect(placed.map(timesOf)).toEqual([
    [0, 2],
    [2, 4],
  ])
})
