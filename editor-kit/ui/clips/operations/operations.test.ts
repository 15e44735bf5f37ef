/*
 * Runs the clip operations on a real engine and compares the page with films written as words, one
 * string for each row, the topmost row first. setFilm puts a new film into the shared variable, so
 * it has to come before an operation, which then finds its clips there by name. The result is read
 * back from the engine in the same notation. In the tables, an undefined outcome stands for a
 * refused step: the operation gives false and the film reads as it did before.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { WavFile } from 'platform/engine-module/media/export/wav'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { type FilmInWords, filmInWords } from '../testing/filmInWords'
import { moveClipToAdjacentTrack, moveClipToNewTrack } from './changeRow'
import { changeSpeed } from './changeSpeed'
import { insertPushClip, nudgeClipToFreeGap } from './moveInTime'
import { canSplitAt, splitClipAt } from './splitClipAt'
import { trimClipEdgeByStep } from './trimClipEdgeByStep'

let engine: TrelvoEngine

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

let film: FilmInWords
const setFilm = (...rows: readonly string[]) => {
  film = filmInWords(engine, ...rows)
}

// A clip needs a gap of its full length: between B and C one second is too little for the 2 s of
// A, which lands behind C at 7, while two seconds from 5 to 7 are just enough.
test.each([
  ['later', 'A 0-2, B 3-5', 'A', 0.1, 'A 0.1-2.1, B 3-5'],
  ['past what it touches', 'A 0-2, B 2-5, C 6-7', 'A', 0.1, 'B 2-5, C 6-7, A 7-9'],
  ['into a gap that it fills', 'A 0-2, B 2-5, C 7-8', 'A', 0.1, 'B 2-5, A 5-7, C 7-8'],
  ['to the beginning', 'A 0.4-1', 'A', -1, 'A 0-0.6'],
  ['back before what it touches', 'A 1-2, B 2-2.5', 'B', -0.1, 'B 0.5-1, A 1-2'],
  ['nowhere, as there is no room before', 'A 0-2, B 2-5', 'B', -0.1, undefined],
])('a clip is nudged %s', (_, before, name, step, after) => {
  setFilm(before)
  expect(nudgeClipToFreeGap(engine, film.page, film.clips[name]!, step)).toBe(after !== undefined)
  expect(film.read()).toEqual([after ?? before])
})

test('a clip that is nudged up to another one touches it before it goes past', () => {
  setFilm('A 0-0.7, B 1-2')
  const nudge = () => nudgeClipToFreeGap(engine, film.page, film.clips.A!, 0.1)
  // The calls in the array run from left to right, so the film is read after three steps, when A
  // ends at 1 where B begins. The fourth step then jumps to the end of B at 2.
  expect([nudge(), nudge(), nudge(), film.read()]).toEqual([true, true, true, ['A 0.3-1, B 1-2']])
  expect([nudge(), film.read()]).toEqual([true, ['B 1-2, A 2-2.7']])
})

// What follows is pushed by as much as the clip would cover: A goes to the end of B at 5 and lasts
// until 7, so C moves from 5 to 7. Going back, C can't begin before A ends at 2, though 2 - 1
// would be 1, and B is pushed by 1 s.
test.each([
  ['A 0-2, B 2-5, C 5-6', 'A', 1, 'B 2-5, A 5-7, C 7-8'],
  ['A 0-2, B 2-5', 'B', -1, 'B 0-3, A 3-5'],
  ['A 0-2, B 2-4, C 4-5', 'C', -1, 'A 0-2, C 2-3, B 3-5'],
  ['A 0-2, B 2-5', 'A', -1, undefined],
  ['A 0-2, B 2-5', 'B', 1, undefined],
])('in %s, %s changes places', (before, name, step, after) => {
  setFilm(before)
  expect(insertPushClip(engine, film.page, film.clips[name]!, step)).toBe(after !== undefined)
  expect(film.read()).toEqual([after ?? before])
})

/** Of a second, to whatever follows. */
function addTransition(clip: BlockId): void {
  const { block } = engine
  const transition = block.createTransition('push')
  block.setDuration(transition, 1)
  block.setTransition(clip, transition)
}

test('clips that a transition joins come apart and together again, also with another one', () => {
  setFilm('A 0-4, B 4-8, C 9-11')
  const { A, B, C } = film.clips as Record<string, BlockId>
  addTransition(A!)
  // The transition pulls B forward by its own second, from 4 to 3, and leaves C where it was.
  expect(film.read()).toEqual(['A 0-4, B 3-7, C 9-11'])
  const nudge = (step: number) => nudgeClipToFreeGap(engine, film.page, B!, step)
  expect([nudge(-0.1), nudge(0.1), film.read()]).toEqual([false, true, ['A 0-4, B 3.1-7.1, C 9-11']])
  expect([nudge(-0.1), film.read()]).toEqual([true, ['A 0-4, B 3-7, C 9-11']])
  insertPushClip(engine, film.page, C!, -1)
  // The transition stays with A, so it now joins C, which begins at 4 - 1 = 3. B follows where C
  // ends.
  expect(film.read()).toEqual(['A 0-4, C 3-5, B 5-9'])

  setFilm('B 4-8', 'A 0-4, C 9-11')
  addTransition(film.clips.A!)
  moveClipToAdjacentTrack(engine, film.page, film.clips.B!, 'down')
  expect(film.read()).toEqual(['A 0-4, B 3-7, C 9-11'])
})

test('of clips that a transition joins, steps trim what is seen, and a faster one stays on its row', () => {
  setFilm('A 0-4, B 4-8')
  const [A, B] = [film.clips.A!, film.clips.B!]
  addTransition(A)
  const trim = (clip: BlockId, step: number, edge: 'in' | 'out') => [
    trimClipEdgeByStep(engine, film.page, clip, step, edge),
    ...film.read(),
  ]
  expect(trim(A, 0.1, 'out')).toEqual([false, 'A 0-4, B 3-7'])
  expect(trim(B, -0.5, 'in')).toEqual([true, 'A 0-4, B 2.5-7'])
  // B now begins 0.5 s before the transition needs it to, and that much of A is hidden. The first
  // step back takes it along: 4 - 0.5 - 0.1 = 3.4.
  expect(trim(A, -0.1, 'out')).toEqual([true, 'A 0-3.4, B 2.5-7'])
  // A can grow until the overlap is the full second again, from 2.5 to 3.5, however large the step
  // is.
  expect(trim(A, 9, 'out')).toEqual([true, 'A 0-3.5, B 2.5-7'])
  engine.block.setDuration(A, 4)
  changeSpeed(engine, A, 1.1)
  expect(film.read()).toHaveLength(1)
})

// The transition lasts from 3 to 4 with its middle at 3.5. A part too short for it gets two thirds
// of the distance between cut and middle: cut at 3, 0.5 * 2 / 3 = 0.333 s around 3.5, which gives
// 3.333 to 3.667. Cut at 2 the result would be 1 s, no shorter than before, so nothing changes.
test.each([
  ['in the middle', 2, 'A 0-2, C 2-4, B 3-7'],
  ['where the rest is short', 3, 'A 0-3, C 3-3.667, B 3.333-7'],
  ['while it goes over into the next', 3.2, 'A 0-3.2, C 3.2-3.6, B 3.4-7'],
])('a clip is split %s, and nothing else is seen at another time', (_, time, after) => {
  // The outcome has to be the same whether the track places its clips itself or they keep their
  // own offsets.
  for (const isOrdered of [false, true]) {
    setFilm('A 0-4, B 4-8')
    const { A } = film.clips as Record<string, BlockId>
    addTransition(A!)
    const track = engine.block.getParent(A!)!
    engine.block.setBool(track, 'track/automaticallyManageBlockOffsets', isOrdered)
    // Up to the middle of the transition at 3.5, a cut at 3.45 leaves 0.05 s and one at 3.3 leaves
    // 0.2 s.
    expect([3.45, 3.3].map((time) => canSplitAt(engine, A!, time))).toEqual([false, true])
    splitClipAt(engine, A!, time)
    // The new part lies right after A in the track. It needs a name here before the film is read.
    film.clips.C = engine.block.getChildren(track)[1]!
    expect(film.read()).toEqual([after])
  }
})

test('clips in a group go over into each other, also when one is pulled longer, and are split like those of a track', () => {
  const { block } = engine
  setFilm('A 0-2, B 2-6, C 6-10')
  const [B, C] = [film.clips.B!, film.clips.C!]
  addTransition(B)
  expect(film.read()).toEqual(['A 0-2, B 2-6, C 5-9'])
  const group = block.group([B, C])
  block.setDuration(B, 4.1)
  expect([5.3, 5.45].map((time) => canSplitAt(engine, B, time))).toEqual([true, false])
  splitClipAt(engine, B, 5.2)
  const times = block.getChildren(group).map((id) => [block.getTimeOffset(id), block.getDuration(id)])
  // Members count their time from the group, which begins at 2, so the cut at 5.2 is 3.2 here. The
  // transition shrinks to 0.2 s around 3.5, from 3.4 to 3.6.
  expect(times).toEqual([
    [0, 3.2],
    [3.2, 0.4].map((seconds) => expect.closeTo(seconds)),
    [3.4, 3.6].map((seconds) => expect.closeTo(seconds)),
  ])
})

test.each([
  ['joins the row above', ['A 0-2', 'B 2-3, C 4-5'], 'B', 'up', ['A 0-2, B 2-3', 'C 4-5']],
  ['gets a row between', ['A 0-3', 'B 2-3, C 4-5'], 'B', 'up', ['A 0-3', 'B 2-3', 'C 4-5']],
  ['passes a row that is taken', ['A 0-3', 'B 2-3', 'C 0-1'], 'A', 'down', ['B 2-3', 'A 0-3', 'C 0-1']],
  ['leaves the row on top', ['A 0-2, B 2-3'], 'A', 'up', ['A 0-2', 'B 2-3']],
  ['stays on top', ['A 0-2', 'B 2-3'], 'A', 'up', undefined],
  ['stays among sounds', ['A 0-2', 'b 2-3, c 4-5'], 'c', 'up', ['A 0-2', 'c 4-5', 'b 2-3']],
  ['stays alone below pictures', ['A 0-2', 'b 2-3'], 'b', 'up', undefined],
] as const)('a clip that changes its row %s', (_, before, name, direction, after) => {
  setFilm(...before)
  expect(moveClipToAdjacentTrack(engine, film.page, film.clips[name]!, direction)).toBe(after !== undefined)
  expect(film.read()).toEqual(after ?? before)
})

test('a clip gets a row of its own unless it has one, and none leaves the background', () => {
  setFilm('A 0-2', 'B 0-2, C 2-3')
  const move = (name: string, direction: 'up' | 'down') =>
    moveClipToNewTrack(engine, film.page, film.clips[name]!, direction)
  expect([move('A', 'up'), move('B', 'down'), film.read()]).toEqual([false, true, ['A 0-2', 'C 2-3', 'B 0-2']])
  const background = engine.block.getParent(film.clips.C!)!
  // The track that sets the page's duration is its background and no longer counts among the rows
  // that clips move between.
  engine.block.setPageDurationSource(film.page, background)
  expect([move('C', 'up'), moveClipToAdjacentTrack(engine, film.page, film.clips.C!, 'up')]).toEqual([false, false])
})

// The clip is already as short as one may be, so both steps that would shorten it are refused.
// Without a medium its start is held by the beginning of the page alone: -2 becomes -1.
test.each([
  ['out', 0.1, 'A 1-1.2'],
  ['out', -0.1, undefined],
  ['in', 0.1, undefined],
  ['in', -2, 'A 0-1.1'],
] as const)('of a clip of 0.1 s the %s point is moved by %d', (edge, step, after) => {
  setFilm('A 1-1.1')
  expect(trimClipEdgeByStep(engine, film.page, film.clips.A!, step, edge)).toBe(after !== undefined)
  expect(film.read()).toEqual([after ?? 'A 1-1.1'])
})

test('a clip is trimmed as far as its sound lasts, and its sound with it', async () => {
  const { block } = engine
  setFilm('a 1-3')
  const clip = film.clips.a!
  const { bytes } = new WavFile(4 * 8000, 8000, 1)
  block.setString(clip, 'audio/fileURI', `data:audio/wav;base64,${Buffer.from(bytes).toString('base64')}`)
  // Until the sound is loaded its length is unknown and sets no bound, so even 9 s are granted.
  expect(trimClipEdgeByStep(engine, film.page, clip, 9, 'out'), 'not loaded yet').toBe(true)
  block.setDuration(clip, 2)
  await block.forceLoadAVResource(clip)
  block.setTrimOffset(clip, 0.04)
  const shown = (seconds: number) => +seconds.toFixed(3)
  const trim = (step: number, edge: 'in' | 'out') => [
    trimClipEdgeByStep(engine, film.page, clip, step, edge),
    ...[block.getTimeOffset(clip), block.getDuration(clip), block.getTrimOffset(clip)].map(shown),
  ]
  // Just 0.04 s of sound lie before the clip, so the step of 0.1 s is cut to that and the next one
  // finds nothing left.
  expect(trim(-0.1, 'in')).toEqual([true, 0.96, 2.04, 0])
  expect(trim(-0.1, 'in')).toEqual([false, 0.96, 2.04, 0])
  expect(trim(9, 'out')).toEqual([true, 0.96, 4, 0])
  expect(trim(0.1, 'out')).toEqual([false, 0.96, 4, 0])
  expect(block.getTrimLength(clip)).toBeCloseTo(4)
})
