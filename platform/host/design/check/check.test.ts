/*
 * Checks that faults in a laid-out page are measured and then put right. The first test spoils one
 * headline in an open scene and lets `mend` repair it there; the second gives a plan too much text
 * and lets `withRoom` return a larger one.
 */
import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import { planFromMessage } from '../plan/planFromMessage'
import { color } from '../scene/make'
import { contentsOf, pagesIn } from '../scene/OpenScene'
import { laidOut } from '../scene/planAsEdited'
import { readPage } from '../scene/readPage'
import { faultsOf, isOverfull, type PageFaults } from './faultsOf'
import { mend } from './mend'
import { withRoom } from './withRoom'

// Each row names a field of `PageFaults` and a write to the headline that brings it about. The
// last colour is almost that of the ground.
test.each([
  ['beyond', { x: 900 }],
  ['crowded', { 'text/fontSize': 600 }],
  ['palest', { 'fill/solid/color': color('#151515') }],
] as const)('a text that is %s is found and mended', (fault, change) => {
  const plan = { ...planFromMessage('Instagram post for the harbour run on 14 June, in blue'), isColored: false }
  const open = laidOut({ ...plan, palette: { ...plan.palette, ground: '#101010', ink: '#ffffff' } })
  const [page] = pagesIn(open)
  const headline = contentsOf(open, page!).find(({ values }) => values.name === 'Headline')!
  const found = () => {
    // The page is read anew each time, as both the write and `mend` change the open scene itself.
    const faults: PageFaults = faultsOf(readPage(open, page!))
    const { palest } = faults
    return fault === 'palest' ? palest!.contrast < palest!.least : faults[fault].length > 0
  }
  expect(found()).toBe(false)
  for (const [field, value] of Object.entries(change)) open.blocks.write(headline, field as 'x', value as number)
  // Without this, a spoiling write that did nothing would pass as mended.
  expect(found()).toBe(true)
  mend(open, plan.pages)
  expect(found()).toBe(false)
})

test('what one page has no room for gets more of them, with all that was to be said', () => {
  const rules = Array.from({ length: 80 }, (_, rule) => `Rule ${rule + 1}: be kind to everybody you meet in the hall`)
  const plan = planFromMessage(`Instagram post with our rules\n${rules.join('\n')}`)
  const next = withRoom(plan)
  const isFull = (each: typeof plan) => composePages(each).some((page) => isOverfull(faultsOf(page)))
  expect([isFull(plan), isFull(next)]).toEqual([true, false])
  const said = ({ texts }: typeof plan) => texts.groups.flatMap(({ rows }) => rows)
  // Same rows in the same order: room must not be won by dropping text.
  expect(said(next)).toEqual(said(plan))
})
