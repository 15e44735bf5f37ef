/*
 * Checks how many pages withPageForEach gives a plan, and how many of the person's pictures
 * withoutPlace still finds unshown.
 */
import { expect, test } from 'vitest'
import { planFromMessage } from '../planFromMessage'
import { withoutPlace, withPageForEach } from './roomForPictures'

// Twelve photos end at ten pages because of mostPages; a brief that names 3 pages, or a poster,
// gets none added.
test.each([
  ['A carousel about our trip to the sea', 6, 6, 0],
  ['Photo book for our wedding', 9, 9, 0],
  ['Photo book for our wedding', 12, 10, 2],
  ['A carousel with 3 pages about our trip', 6, 3, 3],
  ['A poster for the harbour run', 2, 1, 1],
])('“%s” with %i photos has %i pages, and %i of them find no place', (brief, photos, pages, left) => {
  const pictures = Array.from({ length: photos }, (_, place) => `${place}.jpg`)
  const plan = withPageForEach({ ...planFromMessage(brief), pictures, ownPictures: pictures }, brief)
  expect([plan.pages.length, withoutPlace(plan).length]).toEqual([pages, left])
})
