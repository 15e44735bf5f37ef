/*
 * Checks where dragged rows land, which rows a drag takes along and how fast a list scrolls near
 * its edges, all without a DOM. One outline of rows serves the cases. Short place names become
 * pointer pixels and targets become names again, so that each case can be read on its own.
 */
import { expect, test } from 'vitest'
import { outline } from '../testing/outline'
import { computeLayerDropTarget, type LayerListMode, rowsToDrag } from './computeLayerDropTarget'
import { edgeScrollSpeed } from './edgeScrolling'

/**
 * Rows of depth 2 therefore begin at 22 + 2 * 12 = 46.
 */
const geometry = { rowHeight: 32, indentWidth: 12, indentOffset: 22 }
/**
 * Each further space of indent is one level deeper. The cases below count on G2+ being closed and
 * G3! being locked.
 */
const rows = outline(`
  P1
   G1
    a
    b
   G2+
   G3!
    c
   T1
    d
    e
   f
  P2`)
const idOf = (name: string) => rows.find((row) => row.name === name)!.id
/**
 * The root id of 99 belongs to no row, so it reads as root.
 */
const nameOf = (id: number) => rows.find((row) => row.id === id)?.name ?? 'root'

/** `G1 .4` is the point 40 % down that row; `@2` is where rows of depth 2 begin. */
function dropAt(place: string, dragged: string, mode: LayerListMode = 'combined') {
  // The share may be below 0 or above 1, to point outside the row, and a missing depth counts as
  // 0.
  const [, name, share, depth = 0] = /^(\S+) (-?[.\d]+)(?: @(\d))?$/.exec(place)!
  // The extra pixel puts the pointer just inside its depth. `G1 .4` gives x = 23 and y = 1.4 * 32
  // = 44.8.
  const pointer = {
    x: geometry.indentOffset + Number(depth) * geometry.indentWidth + 1,
    y: (rows.findIndex((row) => row.name === name) + Number(share)) * geometry.rowHeight,
  }
  const target = computeLayerDropTarget(rows, pointer, dragged.split(' ').map(idOf), 99, mode, geometry)
  if (!target) return ''
  return target.kind === 'into' ? `into ${nameOf(target.parentId)}` : `${nameOf(target.parentId)} ${target.index}`
}

test.each([
  ['the middle of a group takes it in', 'f', 'G1 .4', 'into G1'],
  ['above a group, beside it', 'f', 'G1 .2 @2', 'P1 0'],
  ['below an open group, as its first child', 'f', 'G1 .8 @0', 'G1 0'],
  ['below a closed group, beside it', 'f', 'G2 .8 @2', 'P1 2'],
  ['a leaf takes nothing in: above', 'f', 'b .49', 'G1 1'],
  ['a leaf takes nothing in: below, still in the group', 'f', 'b .51 @2', 'G1 2'],
  ['below a group’s last child, out of the group', 'f', 'b .51 @1', 'P1 1'],
  ['not into itself', 'G1', 'G1 .5', ''],
  ['nor among its own children', 'G1', 'a .9 @2', ''],
  ['beside itself', 'G1', 'b .9 @1', 'P1 1'],
  ['not into a locked group', 'f', 'G3 .5 @2', ''],
  ['nor among what lies in it', 'f', 'c .2', ''],
  ['below a locked group', 'f', 'c .9 @1', 'P1 3'],
  ['not into a track', 'f', 'T1 .5', ''],
  ['nor between its clips', 'f', 'd .9', ''],
  ['what lies in a track stays there', 'd', 'G1 .5', ''],
  ['above everything, no page would hold it', 'f', 'P1 -.5', ''],
  ['between pages, it stays on the upper one', 'a', 'f .9 @0', 'P1 5'],
  ['into the last page', 'a', 'P2 .5', 'into P2'],
  ['below everything, the closed last page doesn’t hold it', 'a', 'P2 3', ''],
  ['pages go among pages', 'P2', 'P1 .1', 'root 0'],
  ['never into one', 'P1', 'P2 .5', 'root 2'],
  ['nor between its elements', 'P2', 'a .1', ''],
  ['pages and elements don’t go together', 'P2 a', 'G1 .5', ''],
  ['several at once', 'a f', 'G2 .5', 'into G2'],
])('%s', (_, dragged, place, expected) => {
  expect(dropAt(place, dragged)).toBe(expected)
})

test('in a list of one page’s layers, the top level takes them', () => {
  expect(dropAt('P1 .1', 'f', 'layers')).toBe('root 0')
  // The pointer is at 14 row heights, past the twelve rows, so the target is the end of the list.
  expect(dropAt('P2 3', 'f', 'layers')).toBe('root 2')
})

// A child goes along with its selected group and isn't listed again, so `G1 a f` gives `G1 f`.
// Locked rows and those in a track drop out.
test.each([
  ['f', 'a b', 'f'],
  ['a', 'a f', 'a f'],
  ['a', 'G1 a f', 'G1 f'],
  ['f', 'c G3 d f', 'f'],
  ['d', '', ''],
])('pressing %s while "%s" is selected drags "%s"', (pressed, selected, expected) => {
  const selection = new Set(selected.split(' ').filter(Boolean).map(idOf))
  expect(rowsToDrag(rows, selection, idOf(pressed)).map(nameOf).join(' ')).toBe(expected)
})

// The zones are 40 pixels deep. At 290 the pointer is 30 past 260, a third of which is 10; at 360
// a third of 100 is capped at 14; at 125 it is 15 short of 140, which gives -5.
test.each([
  [290, 10],
  [270, 10 / 3],
  [360, 14],
  [200, 0],
  [125, -5],
])('at %i in a list from 100 to 300, it scrolls by %d a frame', (y, speed) => {
  expect(edgeScrollSpeed(y, { top: 100, bottom: 300 })).toBeCloseTo(speed)
})
