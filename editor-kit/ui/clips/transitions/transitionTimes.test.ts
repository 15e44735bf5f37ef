/*
 * These tests follow a clip's times through a round trip: the halves of its transition are taken
 * off for a timeline, then added back when the user has changed something there. They run against
 * a real engine that is started once and shared, and every test that needs clips builds its own
 * track through addClips. The last one checks the other direction, where the engine's own offsets
 * are moved so that touching clips overlap.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { pageInTime } from '../testing/pageInTime'
import { canHaveTransition, getTransitionClips } from './transitions'
import {
  applyTransitionHalves,
  shrinkByTransitionHalves,
  syncClipOffsetsWithTransitions,
  transitionHalvesByElement,
} from './transitionTimes'

let engine: TrelvoEngine

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

/** Clips of 4 seconds on a track of its own times, with a transition of a second after the first. */
function addClips(...starts: number[]): readonly BlockId[] {
  const { block } = engine
  // The first id that addTrack returns is skipped, so that the list holds one id for each start
  // given.
  const [, ...clips] = pageInTime(engine).addTrack(...starts.map((start) => [start, 4] as const))
  const transition = block.createTransition('push')
  block.setDuration(transition, 1)
  block.setTransition(clips[0]!, transition)
  return clips
}

const elementsOf = (clips: readonly BlockId[]) =>
  clips.map((id) => ({ id, start: engine.block.getTimeOffset(id), duration: engine.block.getDuration(id) }))

test('two clips that a transition joins meet in its middle', () => {
  const clips = addClips(0, 4, 8)
  expect(getTransitionClips(engine, clips[1]!)).toEqual(clips.slice(0, 2))
  expect(clips.map((clip) => canHaveTransition(engine, clip))).toEqual([true, true, false])
  // Half of the one-second transition goes to either side: the first clip shows 4 - 0.5 = 3.5
  // seconds, the second starts at 4 + 0.5 = 4.5. The third has no halves and stays as it is.
  const rows = [clips.map((id, index) => ({ id, start: index * 4, duration: 4 }))]
  const [shown] = shrinkByTransitionHalves(rows, transitionHalvesByElement(engine, rows))
  expect(shown!.map(({ start, duration }) => [start, duration])).toEqual([
    [0, 3.5],
    [4.5, 3.5],
    [8, 4],
  ])
})

test('a clip that lies apart is shown as long as it is, whatever transition it had', () => {
  expect(transitionHalvesByElement(engine, [elementsOf(addClips(0, 6))]).size).toBe(0)
})

test('what a timeline shows of clips with a transition leads back to their times', () => {
  const rows = [elementsOf(addClips(0, 3))]
  const halves = transitionHalvesByElement(engine, rows)
  const [[first, second]] = shrinkByTransitionHalves(rows, halves) as [[(typeof rows)[0][0], (typeof rows)[0][0]]]
  expect([first.duration, second.start, second.duration]).toEqual([3.5, 3.5, 3.5])
  const timesAfter = (changed: Partial<typeof second>) => {
    const [row] = applyTransitionHalves([[first, { ...second, ...changed }]], halves)
    return row!.map(({ start, duration }) => [start, duration])
  }
  expect(timesAfter({})).toEqual([
    [0, 4],
    [3, 4],
  ])
  // The start without its half would be 5.5, but 6 lies past the first clip's end at 4 and the
  // length is unchanged, so the drop position counts.
  expect(timesAfter({ start: 6 })[1], 'dragged away').toEqual([6, 4])
  // A changed length rules out a move: 2.5 + 0.5 = 3 seconds, starting at 3.5 - 0.5 = 3.
  expect(timesAfter({ duration: 2.5 })[1], 'trimmed').toEqual([3, 3])
})

test('clips that touch overlap by their transition again, unless their track sees to it', () => {
  const { block } = engine
  const clips = addClips(0, 3)
  const second = clips[1]!
  block.setTimeOffset(second, 4)
  // Read while the second clip starts at 4, just where the first ends, so the rows count as
  // touching.
  const rows = [elementsOf(clips)]
  const track = block.getParent(second)!
  block.setBool(track, 'track/automaticallyManageBlockOffsets', true)
  // Read after the switch, because a track that manages offsets may place the clip elsewhere than
  // at 4.
  const managed = block.getTimeOffset(second)
  syncClipOffsetsWithTransitions(engine, rows)
  expect(block.getTimeOffset(second)).toBe(managed)
  block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
  // Sets the touching position again before the unmanaged case, which then has to give 4 - 1 = 3.
  block.setTimeOffset(second, 4)
  syncClipOffsetsWithTransitions(engine, rows)
  expect(block.getTimeOffset(second)).toBe(3)
})
