/*
 * Checks placeMenu and menuDistance together on plain numbers, without a browser. The place helper
 * puts a menu of 200 by 40 into an area 800 high, and the table compares its results with
 * positions worked out by hand.
 */
import type { Box } from 'basics/geometry'
import { expect, test } from 'vitest'
import { type MenuSubject, menuDistance, placeMenu } from './menuPlacement'

const menu = { width: 200, height: 40 }
const padding = { top: 60, right: 24, bottom: 50, left: 24 }
/**
 * Upright and alone, so the handle for turning counts as below: the menu keeps 14 * 4 = 56 away
 * there, but 4 * 4 = 16 above.
 */
const block: MenuSubject = { isVisible: true, isPage: false, isUpsideDown: false, isAlone: true }

const place = (
  anchor: Box,
  { width = 1000, subject = block, pointer = undefined as Pick<Box, 'x' | 'y'> | undefined } = {},
) =>
  placeMenu(anchor, menu, {
    area: { width, height: 800 },
    padding,
    spare: subject.isPage ? 0 : 136,
    distance: (side) => menuDistance(subject, side) * 4,
    pointer,
  })

// In the second case, above would be 100 - 40 - 16 = 44, short of the spare 136, so the menu goes
// to 200 + 56 = 256. In the last, neither side has its spare room and the top one, clamped to 60,
// lies under the pointer; the bottom one is clamped to 800 - 50 - 40 = 710.
test.each<[string, ReturnType<typeof place>, ReturnType<typeof place>]>([
  ['above, in the middle', place({ x: 400, y: 300, width: 100, height: 100 }), { side: 'top', x: 350, y: 244 }],
  [
    'below the handle for turning, with no room above',
    place({ x: 400, y: 100, width: 100, height: 100 }),
    { side: 'bottom', x: 350, y: 256 },
  ],
  [
    'close below one that stands on its head, whose handle is above',
    place({ x: 400, y: 100, width: 100, height: 100 }, { subject: { ...block, isUpsideDown: true } }),
    { side: 'bottom', x: 350, y: 216 },
  ],
  [
    'close below several',
    place({ x: 400, y: 100, width: 100, height: 100 }, { subject: { ...block, isAlone: false } }),
    { side: 'bottom', x: 350, y: 216 },
  ],
  [
    'above a page, which needs no more than its own room',
    place({ x: 200, y: 120, width: 600, height: 600 }, { subject: { ...block, isPage: true } }),
    { side: 'top', x: 400, y: 64 },
  ],
  [
    'over what is larger than the canvas, below the bars',
    place({ x: -500, y: -500, width: 2000, height: 2000 }),
    { side: 'top', x: 400, y: 60 },
  ],
  ['within the right edge', place({ x: 950, y: 300, width: 100, height: 100 }), { side: 'top', x: 776, y: 244 }],
  [
    'in the middle of the free room, where it is too wide',
    place({ x: 50, y: 300, width: 50, height: 50 }, { width: 220 }),
    { side: 'top', x: 10, y: 244 },
  ],
  [
    'on the other side, where the pointer is on the first one',
    place({ x: 300, y: 90, width: 400, height: 620 }, { pointer: { x: 500, y: 80 } }),
    { side: 'bottom', x: 400, y: 710 },
  ],
])('the canvas menu stands %s', (_, placed, expected) => expect(placed).toEqual(expected))
