/*
 * Checks which page tiles the stage shows, which of them are busy and which ones a check looks at.
 * Small builders make the stage, the plan and the agent's activity, and the results are compared
 * by tile key. Page ids start at 10 so that an id can't be mistaken for a position.
 */
import type { AgentActivity, PageStage } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { stageTiles } from './stageTiles'

/**
 * The rendered list holds positions, but touched holds page ids: 12 is the third page.
 */
const stage = (
  names: readonly string[],
  rendered: readonly number[] = [],
  touched: readonly number[] = [],
): PageStage => ({
  pages: names.map((name, index) => ({
    id: 10 + index,
    name,
    ratio: 1,
    render: rendered.includes(index) ? `${name}.png` : null,
  })),
  touched,
})
const planned = (...labels: string[]) => labels.map((label) => ({ label, width: 4, height: 5 }))
const build = (fields: Partial<AgentActivity> = {}): AgentActivity => ({ kind: 'build', id: 'b', ...fields })
/**
 * Called without positions it gives null, which stands for a check of all pages.
 */
const check = (...pages: number[]): AgentActivity => ({
  kind: 'check',
  id: 'c',
  pages: pages.length > 0 ? pages : null,
})

test('nothing shows before the design has pages', () => {
  expect(stageTiles(null, [build()], planned('Cover'))).toEqual({ tiles: [], lenses: [] })
})

// In the case of three creating entries, the existing "agenda" stands for the planned "Agenda",
// which leaves plan positions 0 and 2. The first two entries take those, the second although it
// names a page, and the third finds nothing left.
test.each([
  ['untouched pages without a render are left out', stage(['A', 'B', 'C'], [1], [12]), [], [], ['page:11', 'page:12']],
  [
    'a planned page stands for an existing one of its name',
    stage(['Intro', 'Agenda']),
    [build()],
    planned('a genda'),
    [],
  ],
  ['the first page is no planned page', stage(['Cover']), [build()], planned('Cover'), ['planned:0*']],
  [
    'each creating entry takes the next page of the plan, as long as there is one',
    stage(['Intro', 'agenda']),
    [build(), build({ pages: [1] }), build()],
    planned('Cover', 'Agenda', 'Team'),
    ['planned:0*', 'planned:2*'],
  ],
  [
    'an entry that changes pages keeps them busy',
    stage(['A', 'B']),
    [build({ pages: [1, 7], creates: false })],
    planned('X', 'Y'),
    ['page:11*'],
  ],
  ['without a plan, building pages are busy', stage(['A', 'B']), [build({ pages: [0] })], [], ['page:10*']],
])('%s', (_, pages, activity, plan, expected) => {
  const { tiles } = stageTiles(pages, activity, plan)
  // A star after the key marks a busy tile.
  expect(tiles.map(({ key, busy }) => key + (busy ? '*' : ''))).toEqual(expected)
})

test('a lens looks at the rendered pages that a check names, or at all of them', () => {
  const pages = stage(['A', 'B', 'C'], [0, 2])
  const { lenses, tiles } = stageTiles(pages, [check(), check(2, 1), check(1), check(5)])
  // Positions 2 and 1 become ids 12 and 11, of which only 12 has a render. The checks of position
  // 1 alone and of the missing position 5 end up empty and give no lens.
  expect(lenses).toEqual([['page:10', 'page:12'], ['page:12']])
  // The check of everything also brings in the page without a render, so all three have tiles.
  expect(tiles).toHaveLength(3)
})
