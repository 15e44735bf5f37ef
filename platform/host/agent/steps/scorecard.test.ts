/*
 * Checks that an unreadable file and a PNG cut off at its start both count as broken, and that
 * such a count turns a passing card into a failing one.
 */
import { expect, test } from 'vitest'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { laidOut } from '../../design/scene/planAsEdited'
import { brokenFiles, checked } from './scorecard'

test('a picture that is gone, or was cut off, fails the check and is told', () => {
  const files = ['a', 'b'].map((letter) => `${letter.repeat(64)}.png`)
  const plan = { ...planFromMessage('Carousel about our clay days, 2 pages'), pictures: files }
  const open = laidOut(plan)
  const readFile = (_: unknown, name: string) => {
    if (name === files[0]) throw new Error('Gone')
    // Just the eight bytes that a PNG begins with, and no picture after them.
    return Buffer.from('\x89PNG\r\n\x1a\n', 'latin1')
  }
  expect(brokenFiles({ readFile }, '', open)).toBe(2)
  expect([checked(open, plan, 0), checked(open, plan, 2)]).toMatchObject([
    { card: { verdict: 'pass' } },
    { card: { verdict: 'fail' }, told: expect.stringContaining('can’t be opened') },
  ])
})
