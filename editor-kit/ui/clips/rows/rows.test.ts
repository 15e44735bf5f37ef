/*
 * Checks against a real engine how the blocks of a page are read as timeline rows, and how changed
 * rows are written back. A test builds its page with `pageInTime`, reads it, and compares ids and
 * times, or the children of the page after a write. One engine serves all tests, while `at` is
 * made anew before each, so a test can count only on what it has put on its own page. Rows run
 * from front to back, whereas the children of a page run from back to front.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { pageInTime } from '../testing/pageInTime'
import { frontFirst, type RowsFrontFirst } from './ClipRow'
import { expandGroupRows, visibleTrackRowsFor } from './groupRows'
import { findTrackIndexOfElement, pageTimelineTracks, snapshotTimeline } from './readRows'
import { applyTimelineDiff, writeTimelineTracks } from './writeRows'

let engine: TrelvoEngine
let at: ReturnType<typeof pageInTime>

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())
beforeEach(() => {
  at = pageInTime(engine)
})

/**
 * A row becomes its id, followed by `[id, start, end]` for each clip. The last number is an end,
 * not a duration.
 */
const rowsOf = (rows: RowsFrontFirst) =>
  rows.map(({ id, elements }) => [id, ...elements.map((element) => [element.id, element.start, endOf(element)])])

test('what is in front stands above; captions, mixed tracks and the background have no rows', () => {
  const { block } = engine
  const [background] = at.addTrack([0, 9])
  block.setPageDurationSource(at.page, background)
  const [track, first, second] = at.addTrack([0, 2], [3, 2])
  const [mixed] = at.addTrack([0, 1])
  at.addClip([0, 1], mixed, 'audio')
  const captions = block.create('captionTrack')
  block.appendChild(at.page, captions)
  at.addClip([0, 1], captions, 'caption')
  const title = at.addClip([1, 4], at.page, 'text')
  const rows = pageTimelineTracks(engine, at.page)
  // The text was appended last, so it lies in front and its row comes first. It was given a start
  // of 1 and a duration of 4, hence 1 to 5.
  expect(rowsOf(rows)).toEqual([
    [title, [title, 1, 5]],
    [track, [first, 0, 2], [second, 3, 5]],
  ])
  expect([second!, background, title].map((id) => findTrackIndexOfElement(rows, id))).toEqual([1, -1, 0])
})

test('members of open groups have rows of their own, in the time of the page and as far as the group shows them', () => {
  const inner = at.addGroup([2, 3], [at.addClip([-1, 2]), at.addClip([9, 2])])
  const group = at.addGroup([4, 4], [at.addClip([1, 9]), inner])
  const [track, before] = at.addTrack([0, 3])
  engine.block.appendChild(track, group)
  const wide = engine.block.getChildren(group)[1]!
  const [early, late] = engine.block.getChildren(inner)
  const closed = pageTimelineTracks(engine, at.page)
  const { rows, groups } = expandGroupRows(engine, closed, () => true)
  // Offsets add up through the groups, and ends are capped at 8, where the outer group ends. The
  // wide clip runs from 4 + 1 to 8 instead of 14, and `inner` from 4 + 2 to 8 instead of 9. The
  // late clip would begin at 6 + 9 = 15, so it is left at 8 without any length.
  expect(rowsOf(rows)).toEqual([
    [track, [before, 0, 3], [group, 4, 8]],
    [wide, [wide, 5, 8]],
    [inner, [inner, 6, 8]],
    [late, [late, 8, 8]],
    [early, [early, 6, 8]],
  ])
  // The limit is 3 because `before` ends there, on the track that holds the outer group. It holds
  // for members at both depths.
  expect(rows.slice(1).map(({ fixed, elements }) => [fixed, elements[0]!.minStart])).toEqual(Array(4).fill([true, 3]))
  expect(groups.map(({ element, row, firstChildRow, lastRow }) => [element.id, row, firstChildRow, lastRow])).toEqual([
    [group, 0, 1, 4],
    [inner, 2, 3, 4],
  ])
  // Only the groups around the given clip are opened, so `inner` has a row but its members have
  // none.
  expect(rowsOf(visibleTrackRowsFor(engine, at.page, wide)).map(([id]) => id)).toEqual([track, wide, inner])
  expect(visibleTrackRowsFor(engine, at.page, before!)).toEqual(closed)
})

test('rows are written as they were changed: a clip that joins a lone one makes a track, and empty tracks go', () => {
  const { block } = engine
  const [track, clip] = at.addTrack([5, 2])
  const lone = at.addClip([0, 3])
  const rows = pageTimelineTracks(engine, at.page)
  // The row keeps the id of the lone clip, which is no track, so `layerOf` has to create one for
  // the two clips.
  const [joined] = [{ ...rows[0]!, elements: [...rows[0]!.elements, ...rows[1]!.elements] }]
  writeTimelineTracks(engine, at.page, frontFirst([joined, { ...rows[1]!, elements: [] }]))
  const made = block.getParent(lone)!
  expect(rowsOf(pageTimelineTracks(engine, at.page))).toEqual([[made, [lone, 0, 3], [clip, 5, 7]]])
  expect([made === at.page, block.isValid(track), block.getChildren(at.page)]).toEqual([false, false, [made]])
})

test('rows that are written keep to their places among the layers of the page', () => {
  const { block } = engine
  const [ground] = at.addTrack([0, 9])
  const [track, , second] = at.addTrack([0, 2], [3, 2])
  const captions = block.create('captionTrack')
  block.appendChild(at.page, captions)
  // A row without clips gets no layer from `layerOf`, so the caption track needs a clip to be
  // written at all.
  at.addClip([0, 1], captions, 'caption')
  block.setPageDurationSource(at.page, ground)
  const above = at.addClip([0, 1])
  const write = (layers: readonly BlockId[]) => {
    const { tracks } = snapshotTimeline(engine, layers)
    writeTimelineTracks(engine, at.page, tracks)
    return block.getChildren(at.page)
  }
  const order = [ground, track, captions, above]
  // The second write works on the outcome of the first. Each names only some layers: the captions
  // stay in front of `track`, and `ground`, which has no written layer behind it, stays at the
  // back.
  expect([write([captions]), write([track, above])]).toEqual([order, order])
  // The clip leaves its track and becomes the frontmost layer, but it is named first in the write,
  // which puts it behind `track`.
  block.appendChild(at.page, second!)
  expect(write([second!, track, above])).toEqual([ground, second, track, captions, above])
})

test('only what differs is written, and groups follow their members', () => {
  const { block } = engine
  const group = at.addGroup([4, 4], [at.addClip([0, 2]), at.addClip([2, 2])])
  const [first, second] = block.getChildren(group)
  const { rows } = expandGroupRows(engine, pageTimelineTracks(engine, at.page), () => true)
  const shown = () => rowsOf(visibleTrackRowsFor(engine, at.page, first!)).map(([, times]) => times)
  const write = vi.spyOn(block, 'setTimeOffset')
  applyTimelineDiff(engine, rows, rows)
  expect(write).not.toHaveBeenCalled()
  write.mockRestore()
  // The clip is written at 3 - 4 = -1, counted from its group. The group then has to begin at 3,
  // while the other member still shows from 6 to 8.
  const moved = rows.map((row) =>
    row.id === first ? { ...row, elements: [{ ...row.elements[0]!, start: 3, duration: 1 }] } : row,
  )
  applyTimelineDiff(engine, rows, moved)
  expect(shown()).toEqual([
    [group, 3, 8],
    [second, 6, 8],
    [first, 3, 4],
  ])
})
