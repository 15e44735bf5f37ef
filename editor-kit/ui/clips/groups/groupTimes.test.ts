/*
 * Tests how groups limit the time of their children, how they fit them again after changes, and
 * how a clip gets a new track. Before each test the helpers in `at` are made anew and their page
 * lasts 60 seconds. Times are pairs of start and duration counted from the parent, while absolute
 * ranges give start and end.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { moveBlockToNewTrack } from '../operations/moveBlockToNewTrack'
import { pageInTime, type Times } from '../testing/pageInTime'
import {
  collapseEmptyGroups,
  getAbsoluteTimeRange,
  getMaxDurationWithinGroups,
  refitEnclosingGroups,
} from './groupTimes'

let engine: TrelvoEngine
let at: ReturnType<typeof pageInTime>

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())
beforeEach(() => {
  at = pageInTime(engine)
  engine.block.setDuration(at.page, 60)
})

const timesOf = (...ids: BlockId[]) => ids.map((id) => at.timesOf(id))

/**
 * The group comes first in the result and its clips follow in the order given, so expected times
 * can be listed the same way.
 */
function addGroup(times: Times, ...clips: Times[]): readonly [group: BlockId, ...clips: BlockId[]] {
  const members = clips.map((clip) => at.addClip(clip))
  return [at.addGroup(times, members), ...members]
}

test('a clip plays while its groups let it', () => {
  // The group plays from 10 to 15. Its first clip starts at 12 and has 3 of its 10 seconds left;
  // the start of -1 counts as 0, which gives 10 to 13; the start of 7 lies behind the end and
  // leaves an empty range at 15.
  const [group, clip, early, late] = addGroup([10, 5], [2, 10], [-1, 3], [7, 1])
  const range = (id?: BlockId) => Object.values(getAbsoluteTimeRange(engine, id!))
  expect([range(clip), range(early), range(late)]).toEqual([
    [12, 15],
    [10, 13],
    [15, 15],
  ])
  engine.block.setBool(group, 'group/composition', true)
  engine.block.setPlaybackSpeed(group, 2)
  // The times are set again so that the group lasts 5 seconds whatever the speed did to them. At
  // speed 2 these hold 10 seconds for the children, of which 8 remain after the clip's start at 2.
  at.setTimes(group, [10, 5])
  expect(getMaxDurationWithinGroups(engine, clip!)).toBe(8)
  engine.block.setBool(group, 'playback/timeRemapEnabled', true)
  expect(getMaxDurationWithinGroups(engine, clip!)).toBe(10)
})

test('groups follow their children, and nothing moves on the timeline by that', () => {
  const cases: readonly (readonly [changed: Times, other: Times, startsBefore: boolean, result: readonly Times[]])[] = [
    [
      [0, 8],
      [2, 3],
      false,
      [
        [4, 8],
        [0, 8],
        [2, 3],
      ],
    ],
    [
      [0, 8],
      [2, 5],
      false,
      [
        [4, 8],
        [0, 8],
        [2, 4],
      ],
    ],
    [
      [1, 3],
      [2, 3],
      false,
      [
        [5, 4],
        [0, 3],
        [1, 3],
      ],
    ],
    [
      [-2, 6],
      [2, 3],
      true,
      [
        [2, 7],
        [0, 6],
        [4, 3],
      ],
    ],
    [
      [-2, 6],
      [2, 3],
      false,
      [
        [4, 6],
        [-2, 6],
        [2, 3],
      ],
    ],
  ] as const
  for (const [changed, other, startsBeforeGroup, result] of cases) {
    const ids = addGroup([4, 6], changed, other)
    // In the second case the changed clip ends at 8, so the group of 6 seconds grows to 8, while
    // the other clip is cut to end at 6, where it stopped showing before. In the fourth, the start
    // of -2 pulls the group from 4 to 2; without the option it counts as 0 and the group stays.
    refitEnclosingGroups(engine, ids[1]!, { startsBeforeGroup })
    expect(timesOf(...ids), `${changed} beside ${other}`).toEqual(result)
  }
})

test('a group that was emptied goes, and the one around it fits what is left', () => {
  const { block } = engine
  const [inner, ...clips] = addGroup([1, 2], [0, 2], [0, 1])
  const rest = at.addClip([5, 3])
  const outer = at.addGroup([0, 8], [inner, rest])
  for (const clip of clips) block.appendChild(at.page, clip)
  // The clips have left by now. Once the inner group is dissolved, the outer one holds only the
  // rest at 5, so it begins there and the rest at 0 within it.
  collapseEmptyGroups(engine, [inner])
  expect(block.isValid(inner)).toBe(false)
  expect(timesOf(outer, rest)).toEqual([
    [5, 3],
    [0, 3],
  ])
})

test('a clip moves to a track beside its own', () => {
  const { block } = engine
  const [track, moved] = at.addTrack([3, 2], [0, 2])
  const above = moveBlockToNewTrack(engine, moved!)
  expect(block.getChildren(at.page)).toEqual([track, above])
  expect(timesOf(moved!)).toEqual([[3, 2]])
  // The clip was alone on the track above, which is gone from the page once the clip has left it.
  expect(moveBlockToNewTrack(engine, moved!, 'down')).not.toBe(above)
  expect(block.getChildren(at.page)).toEqual([track, block.getParent(moved!)])
  expect(moveBlockToNewTrack(engine, at.addClip([0, 1]))).toBeNull()
})
