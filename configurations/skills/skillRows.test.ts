/*
 * Checks the skill table's totals, filters and sort values against the real job and placement
 * data, so a change in that data can alter the expected counts.
 */
import { expect, test } from 'vitest'
import {
  categoryGroup,
  filterSkillRows,
  skillFilterDefaults,
  skillRows,
  skillSortValue,
  skillTotals,
} from './skillRows'

test('the figures count jobs, not placements, and a job with advice alone counts in neither column', () => {
  expect(skillTotals).toEqual({ jobs: 121, setups: 8, placements: 45, zones: 16, previews: 6, neither: 96 })
  // These nine and the 16 jobs with zones make 25, and 121 - 25 = 96, so every job with a preview
  // has zones or advice as well.
  expect(skillRows.filter(({ zones }) => zones.length > 0 && !zones.includes('zones'))).toHaveLength(9)
  expect([...new Set(skillRows.map(({ category }) => categoryGroup(category)))]).toEqual([
    'Social media',
    'Podcasts',
    'Videos',
    'Print',
    'Custom size',
    'Other',
    'Presentations',
    'App stores',
    'Websites',
  ])
})

// The searched text joins a row's fields with single spaces, so `px TikTok in` can match across
// two of them.
test.each([
  [{}, 121],
  [{ query: '  ' }, 121],
  [{ query: 'TIKTOK IN-FEED' }, 1],
  [{ query: 'px TikTok in' }, 1],
  [{ group: 'Print' }, 54],
  [{ setup: 'Slide deck' }, 1],
  [{ only: 'zones' as const }, 16],
  [{ only: 'preview' as const, group: 'App stores' }, 2],
  [{ only: 'neither' as const }, 96],
])('the filter %j leaves %i jobs', (filter, count) => {
  expect(filterSkillRows(skillRows, { ...skillFilterDefaults, ...filter })).toHaveLength(count)
})

test('an empty cell has nothing to sort by', () => {
  const row = skillRows.find(({ id }) => id === 'website')!
  expect([skillSortValue(row, 'placements'), skillSortValue(row, 'zones')]).toEqual([
    'Web page in a browser',
    undefined,
  ])
})
