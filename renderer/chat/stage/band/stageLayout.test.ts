/*
 * Checks how tiles share a room, first through the row fit alone and then through the layout built
 * on it. The fit cases vary the count and the room and fix the height, the rows and the break. The
 * layout cases cover the choice between one large page with floating items and ordinary rows, in
 * which the pages follow the items.
 */
import { expect, test } from 'vitest'
import { fitStageRow } from './fitStageRow'
import { stageLayout } from './stageLayout'

const squares = (count: number) => Array.from({ length: count }, () => ({ ratio: 1 }))

// A room 300 high allows 120, two fifths of it, while 800 high would allow 320 and is held at 184.
test.each([
  ['one picture with room is as large as a tile gets', 1, { width: 1000, height: 800 }, { height: 184, rows: 1 }],
  ['a low canvas leaves it two fifths', 1, { width: 1000, height: 300 }, { height: 120, rows: 1 }],
  ['many share the width', 7, { width: 800, height: 800 }, { height: 98, rows: 1 }],
  ['seven in a narrow place take two rows', 7, { width: 400, height: 800 }, { height: 82, rows: 2, breakAt: 4 }],
  ['no tile is too small to see', 1, { width: 60, height: 800 }, { height: 56, rows: 1 }],
  ['an unmeasured stage has full tiles', 3, { width: 0, height: 0 }, { height: 184, rows: 1 }],
])('%s', (_, count, room, expected) => {
  expect(fitStageRow(squares(count), room)).toMatchObject(expected)
})

test('tiles keep their own ratios, and one marked failed takes no place', () => {
  const { widths } = fitStageRow([{ ratio: 0.5 }, { ratio: 1, failed: true }, { ratio: 2 }], {
    width: 2000,
    height: 900,
  })
  // Each width is the height of 184 times the ratio, and the failed entry stays in the list as 0
  // so that positions still match the input.
  expect(widths).toEqual([92, 0, 368])
})

test('a single rendered page stands large with the pictures floating at its side', () => {
  const room = { width: 1000, height: 800 }
  const items = [{ ratio: 1 }, { ratio: 1, failed: true }, { ratio: 0.5 }]
  const page = { ratio: 1, url: 'page.png' }
  // Offsets add up from the right edge: 12, then 12 + 88 + 12 = 112, with nothing added for the
  // failed item between them.
  expect(stageLayout(items, [page], room, true)).toMatchObject({
    large: true,
    rowHeight: 496,
    pages: [{ width: 496, height: 496 }],
    items: [{ width: 88, height: 88, right: 12 }, { width: 0 }, { width: 44, right: 112 }],
  })
  expect(stageLayout(items, [page], room, false)).toMatchObject({ large: false, rowHeight: 184 })
  // Without an address the page can't be seen yet, so it doesn't stand large even where that is
  // allowed.
  expect(stageLayout([], [{ ratio: 1 }], room, true)).toMatchObject({ large: false, rowHeight: 184 })
})

test('the second row begins with a page, where it begins among pages', () => {
  // The fit counts items before pages, so a break at 4 among all seven tiles is page 4 - 2 = 2.
  const layout = stageLayout(squares(2), squares(5), { width: 400, height: 800 }, true)
  expect(layout).toMatchObject({ rows: 2, breakAt: 2, rowHeight: 2 * 82 + 12 })
})
