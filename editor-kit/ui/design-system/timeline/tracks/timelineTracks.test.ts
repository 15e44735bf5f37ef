/*
 * Plays whole drag gestures through the timeline's reducer, commit and cover reconciliation,
 * without a page or a real pointer. A table gives the rows before, one gesture and the rows
 * expected after it. `drag` turns the gesture into reducer events, hands the last state to the
 * commit and writes the outcome as text, so that a failing case reads as clips and times.
 */
import { expect, test } from 'vitest'
import { commitTimelineDrag, type TimelineLimits } from './drag/commitTimelineDrag'
import { idle } from './drag/TimelineDragState'
import { timelineDragReducer } from './drag/timelineDragReducer'
import { reconcileTimelineCovers } from './reconcileTimelineCovers'
import type { TimelineElement, TimelineTrack } from './TimelineTrack'

/**
 * A travel of 210 thus means 2.1 seconds, as clips are measured in seconds.
 */
const pxPerSec = 100
const clip = (id: string, start: number, duration: number, more: Partial<TimelineElement> = {}) => ({
  id,
  start,
  duration,
  ...more,
})
const row = (...elements: TimelineElement[]): TimelineTrack => ({ id: `row-${elements[0]?.id}`, elements })

interface Gesture {
  readonly press: string
  readonly initiator?: 'move' | 'trimStart' | 'trimEnd'
  /** In pixels. */
  readonly travel: number
  readonly over?: readonly [row: number, position: 'top' | 'middle' | 'bottom']
  /**
   * In seconds. With a 2 in here, a clip at 0-1 that travels 96 pixels would end at 1.96, four
   * pixels short, and lands on 1-2: it is the clip's end that snaps.
   */
  readonly snapTimes?: readonly number[]
  readonly limits?: TimelineLimits
}

/** Every row after the gesture, as `id start-end`. */
function drag(tracks: readonly TimelineTrack[], gesture: Gesture) {
  const { press, initiator = 'move', travel, over, snapTimes = [0], limits } = gesture
  const reduce = timelineDragReducer({
    tracks,
    pxPerSec,
    snapTimes: () => snapTimes,
    allowDropOnNewTrack: true,
    isConfined: limits?.isConfined ?? false,
    zeroX: () => 0,
  })
  // The first match is taken, so an id may stand in one row only. An id that is in none gives -1,
  // and the next line throws.
  const trackIndex = tracks.findIndex(({ elements }) => elements.some(({ id }) => id === press))
  const elementIndex = tracks[trackIndex]!.elements.findIndex(({ id }) => id === press)
  const { start, duration } = tracks[trackIndex]!.elements[elementIndex]!
  // Pressed at 0, so that the `clientX` sent later is the travel itself.
  const pressed = reduce(idle, {
    type: 'pointerDown',
    initiator,
    trackIndex,
    elementIndex,
    elementId: press,
    clientX: 0,
    clientY: 0,
    elementX: 0,
    elementY: 0,
    elementDuration: duration,
    elementStart: start,
  })
  const aimed = over
    ? reduce(pressed, { type: 'videoTrackPointerMove', trackIndex: over[0], position: over[1] })
    : pressed
  const moved = reduce(aimed, { type: 'pointerMove', clientX: travel, clientY: 0 })
  // Covers come last because they follow from the committed times: once b has gone from 1-2 to
  // 3-4, the group around it has to reach from 0 to 4.
  const committed = reconcileTimelineCovers(tracks, commitTimelineDrag(tracks, moved, limits), press)
  return committed.map(({ elements }) =>
    elements.map(({ id, start, duration }) => `${id} ${start}-${start + duration}`).join(', '),
  )
}

/**
 * Here the clips touch, so moving one displaces others. In `apart` two seconds lie free between
 * them, which lets a confined a get to 2-3 and a confined b back to 1-2.
 */
const three = [row(clip('a', 0, 2), clip('b', 2, 2), clip('c', 4, 2))]
const apart = [row(clip('a', 0, 1), clip('b', 3, 1))]

// The film's length bounds a trim: with an offset of 1 and a maximum of 4, three seconds are left,
// so pulling the end by 500 pixels gives 0-3 and not 0-7.
test.each<[string, readonly TimelineTrack[], Gesture, string[]]>([
  ['a clip is pushed between two others', three, { press: 'a', travel: 210 }, ['b 2-4, a 4-6, c 6-8']],
  ['a clip takes the place of one as long as it', three, { press: 'b', travel: -198 }, ['b 0-2, a 2-4, c 6-8']],
  ['a clip snaps to a time within five pixels', apart, { press: 'a', travel: 96, snapTimes: [2] }, ['a 1-2, b 3-4']],
  ['a clip that hardly moved stays', apart, { press: 'a', travel: 3 }, ['a 0-1, b 3-4']],
  [
    'packed clips close up when one becomes shorter',
    three,
    { press: 'a', initiator: 'trimEnd', travel: -100, limits: { packed: true } },
    ['a 0-1, b 1-3, c 3-5'],
  ],
  [
    'a clip is no longer than its film',
    [row(clip('a', 0, 2, { trimOffset: 1, maxDuration: 4 }))],
    { press: 'a', initiator: 'trimEnd', travel: 500 },
    ['a 0-3'],
  ],
  [
    'a clip gets a row of its own below the last',
    apart,
    { press: 'b', travel: 0, over: [0, 'bottom'] },
    ['a 0-1', 'b 3-4'],
  ],
  [
    'sound stays among sounds',
    [
      { ...row(clip('a', 0, 1)), typeId: 'audio' },
      { ...row(clip('b', 0, 1)), typeId: 'video' },
    ],
    { press: 'a', travel: 200, over: [1, 'middle'] },
    ['a 2-3', 'b 0-1'],
  ],
  [
    'a group ends with its last member',
    [row(clip('group', 0, 2, { covers: ['a', 'b'] })), row(clip('a', 0, 1)), row(clip('b', 1, 1))],
    { press: 'b', travel: 200 },
    ['group 0-4', 'a 0-1', 'b 3-4'],
  ],
  [
    'a caption goes as far as the next one',
    apart,
    { press: 'a', travel: 500, limits: { isConfined: true } },
    ['a 2-3, b 3-4'],
  ],
  [
    'and back as far as the one before',
    apart,
    { press: 'b', travel: -500, limits: { isConfined: true } },
    ['a 0-1, b 1-2'],
  ],
  [
    'it grows no further either',
    apart,
    { press: 'b', initiator: 'trimStart', travel: -500, limits: { isConfined: true } },
    ['a 0-1, b 1-4'],
  ],
])('%s', (_, tracks, gesture, after) => {
  expect(drag(tracks, gesture)).toEqual(after)
})
