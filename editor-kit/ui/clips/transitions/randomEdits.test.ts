/*
 * Pulls clips about in 500 random films, six times each, and checks what must hold after every
 * pull. A step shows the real rows, plays a drag on them, and turns the outcome into the real rows
 * from which the next step starts, so small errors could add up. All choices draw on one shared
 * `state`: one draw more or less changes everything that comes after it.
 */
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import { commitTimelineDrag } from 'editor-kit/ui/design-system/timeline/tracks/drag/commitTimelineDrag'
import { idle } from 'editor-kit/ui/design-system/timeline/tracks/drag/TimelineDragState'
import { timelineDragReducer } from 'editor-kit/ui/design-system/timeline/tracks/drag/timelineDragReducer'
import { expect, test } from 'vitest'
import type { ClipElement, ClipRow } from '../rows/ClipRow'
import { realRows } from './realRows'
import { shownRows } from './shownRows'

/** Always the same numbers between 0 and 1. */
let state = 7919
const random = () => {
  // The product stays below 2 ** 53 and is therefore exact. The first one is 7919 * 16807 =
  // 133094633, which gives about 0.062.
  state = (state * 16807) % 2147483647
  return state / 2147483647
}
const pick = <T>(items: readonly T[]): T => items[Math.floor(random() * items.length)]!

/** Films of up to five seconds, of which some more is there on both sides. */
const newRow = (id: number, count: number): ClipRow => {
  // Ids count on from that of the row, here 1 to 4 and 11. They must differ across rows, since
  // clips are looked up by id alone.
  const elements: ClipElement[] = []
  for (let index = 1; index <= count; index++) {
    const duration = 1 + 4 * random()
    const start = elements.length > 0 ? endOf(elements.at(-1)!) + pick([0, 0, 0.7]) : 0
    // Two seconds are left on either side: for a duration of 3, the end has 7 - 2 - 3 = 2 to
    // spare.
    const medium = { trimOffset: 2, maxDuration: duration + 4 }
    elements.push({ id: id + index, start, duration, transition: pick([0, 0.5, 1, 2]), ...medium })
  }
  return { id, elements }
}

/** Pulls a clip anywhere on its row or the other one, or one of its edges. */
function pullSomething(tracks: readonly ClipRow[]) {
  // A row is empty once its last clip has moved to the other, and `pick` has nothing to give from
  // an empty list.
  const trackIndex = pick([0, 1].filter((index) => tracks[index]!.elements.length > 0))
  const element = pick(tracks[trackIndex]!.elements)
  const initiator = pick(['move', 'move', 'trimStart', 'trimEnd'] as const)
  const surroundings = { tracks, pxPerSec: 100, snapTimes: () => [0], allowDropOnNewTrack: false, isConfined: false }
  const reduce = timelineDragReducer({ ...surroundings, zeroX: () => 0 })
  const press = { trackIndex, elementIndex: tracks[trackIndex]!.elements.indexOf(element), elementId: element.id }
  const place = { clientX: 0, clientY: 0, elementX: 0, elementY: 0 }
  const times = { elementStart: element.start, elementDuration: element.duration }
  let drag = reduce(idle, { type: 'pointerDown', initiator, ...press, ...place, ...times })
  if (initiator === 'move')
    drag = reduce(drag, { type: 'videoTrackPointerMove', trackIndex: pick([0, 1]), position: 'middle' })
  // At most 300 pixels to either side, which are three seconds at 100 pixels per second.
  drag = reduce(drag, { type: 'pointerMove', clientX: 600 * (random() - 0.5), clientY: 0 })
  const pulled = commitTimelineDrag(tracks, drag, { minElementDuration: 0.1 }) as readonly ClipRow[]
  return { initiator, id: element.id, pulled }
}

const find = (rows: readonly ClipRow[], id: number) =>
  rows.flatMap(({ elements }) => elements).find((each) => each.id === id)!

test('whatever a hand pulls, clips stay within their films and in order, and edges lie where they were left', () => {
  for (let film = 0; film < 500; film++) {
    let rows: readonly ClipRow[] = [newRow(0, 4), newRow(10, 1)]
    for (let step = 0; step < 6; step++) {
      const { initiator, id, pulled } = pullSomething(shownRows(rows))
      rows = realRows(rows, pulled)
      for (const { start, duration, trimOffset = 0, maxDuration = 0 } of rows.flatMap(({ elements }) => elements)) {
        // The smallest of three numbers covers three rules: no clip starts before 0, is cut from
        // before its film begins, or runs past the end of its film.
        expect(Math.min(start, trimOffset, maxDuration - trimOffset - duration)).toBeGreaterThan(-1e-6)
      }
      const shown = shownRows(rows)
      for (const { elements } of shown)
        for (const [index, element] of elements.entries()) {
          expect(element.duration).toBeGreaterThan(0.04)
          // Real clips may overlap for a transition, but shown ones may only meet.
          if (index > 0) expect(element.start - endOf(elements[index - 1]!)).toBeGreaterThan(-1e-3)
        }
      // `left` is what the hand left behind, `is` what the timeline shows after the way through
      // the real rows.
      const [left, is] = [find(pulled, id), find(shown, id)]
      if (initiator === 'trimStart') expect(Math.abs(is.start - left.start)).toBeLessThan(0.15)
      if (initiator === 'trimEnd') expect(Math.abs(endOf(is) - endOf(left))).toBeLessThan(0.15)
    }
  }
})
