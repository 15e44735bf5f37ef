/*
 * Pins which other format `nextSteps` offers after a brief, and that `closingOf` lists slides with
 * a heading and nothing under it.
 */
import { expect, test } from 'vitest'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { closingOf, nextSteps } from './tellSteps'

// A plan that already holds a story is offered a poster; the plain poster is offered a story.
test.each([
  ['A poster for the jazz night', 'Make it a story too'],
  ['An Instagram story about our bread', 'Make it a poster too'],
  ['A story video about our bread, 12 seconds', 'Make it a poster too'],
  ['A campaign for our opening', 'Make it a poster too'],
])('after “%s” the agent offers: %s', (brief, label) => {
  expect(nextSteps(planFromMessage(brief))).toContainEqual(expect.objectContaining({ label }))
})

test('slides that have only their names are named', () => {
  const said = closingOf(planFromMessage('Presentation for the rowing club. Slides: Accounts, New boat, Elections'))
  expect(said).toContain('“Accounts”, “New boat” and “Elections”')
})
