/*
 * Checks the placement data against itself, against the job catalogue and through the helpers that
 * read it. The expected counts and names are those of the JSON files, so adding or removing
 * entries there means changing them here too.
 */
import { jobEditorMap } from 'configurations/jobs'
import { expect, test } from 'vitest'
import { isSetupId } from '../setups/setupFacts'
import { categoryIds, categoryLabel } from './categories'
import { hasGuidance, hasZonesOrPreviews, placementCategories, resolvedPlacements } from './placements'
import { previewViewsOf } from './previewViews'

/**
 * An unknown id gives undefined despite the type, and the test then fails where the entry is used.
 */
const placement = (id: string) => resolvedPlacements.find((entry) => entry.id === id)!

test('the placements hold together: ids, categories, canvases and borrowed zones', () => {
  const ids = categoryIds(placementCategories)
  // A category with purposes adds an id for each purpose and none for itself, so the first id is
  // already a compound one.
  expect([ids.length, ids[0], ids.at(-1)]).toEqual([15, 'social-media/short-video', 'other'])
  expect(new Set(resolvedPlacements.map(({ id }) => id)).size).toBe(59)
  expect(resolvedPlacements.filter(({ category }) => !ids.includes(category))).toEqual([])
  const anySize = resolvedPlacements.filter(({ canvas }) => !canvas)
  // Without a canvas there is no size to measure zones for, so none of these may have zones or
  // previews.
  expect([anySize.length, anySize.filter(hasZonesOrPreviews).length]).toEqual([25, 0])
  expect(placement('macos-icon').zones).toEqual([expect.objectContaining({ shape: 'keep-path' })])
  expect(placement('macos-icon').zones).toEqual(placement('apple-icon').zones)
  // Advice alone counts as guidance, but not as zones or previews.
  expect([hasGuidance, hasZonesOrPreviews].map((has) => has(placement('youtube-thumbnail')))).toEqual([true, false])
  expect([hasGuidance, hasZonesOrPreviews].map((has) => has(placement('ig-carousel')))).toEqual([false, false])
})

// The bare `social-media` has no label because its category is split into purposes; `broadcast/x`
// has none because broadcast isn't.
test.each([
  ['social-media/short-video', 'Social media / Short video'],
  ['broadcast', 'Broadcast'],
  ...['social-media', 'broadcast/x', 'podcast/video', 'app/icon/extra', 'unknown'].map((id) => [id, undefined]),
])('the category id %s reads %s', (id, label) => {
  expect(categoryLabel(placementCategories, id!)).toBe(label)
})

test('the views of several placements stand once each, in the order in which they are first met', () => {
  const icons = resolvedPlacements.filter(({ category }) => category === 'app/icon')
  // Placements that share a view add it once, at its first place.
  expect(previewViewsOf(icons).map(({ label }) => label)).toEqual(['Home screen', 'App Store', 'Mac dock'])
})

test('jobs and placements name each other, and every job opens in a setup', () => {
  const { jobs } = jobEditorMap
  expect(new Set(jobs.map(({ id }) => id)).size).toBe(121)
  expect(jobs.every(({ setupId }) => isSetupId(setupId))).toBe(true)
  // Equal sets cover both directions: a job that no placement names fails, and so does a placement
  // that names an unknown job.
  expect(new Set(resolvedPlacements.flatMap((entry) => entry.jobs))).toEqual(new Set(jobs.map(({ id }) => id)))
})
