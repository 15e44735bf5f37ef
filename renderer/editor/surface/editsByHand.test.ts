/*
 * Checks how history updates are sorted into the person's edits and everything else, and when the
 * update counter stops reporting the content as unchanged.
 */
import { expect, test } from 'vitest'
import { classifyHistoryUpdate, UpdateCounter } from './editsByHand'

const free = { reloading: false, rendering: false }

test.each([
  ['an edit by hand', 'Updated', free, 'edit'],
  ['a revision on its way in', 'Updated', { ...free, reloading: true }, 'none'],
  ['another history', 'Activated', free, 'none'],
  ['a picture being drawn', 'Updated', { ...free, rendering: true }, 'maybe'],
  ['an edit that ends just after the agent took over', 'Updated', { ...free, heldFor: 999 }, 'edit'],
  ['the agent’s work', 'Updated', { ...free, heldFor: 1000 }, 'none'],
] as const)('%s', (_, kind, now, change) => {
  expect(classifyHistoryUpdate(kind, now)).toBe(change)
})

test('an editor equals what is stored until something can be undone, or too much has happened', () => {
  const counter = new UpdateCounter()
  expect([counter.countsAsUnchanged(false), counter.countsAsUnchanged(true), counter.countsAsUnchanged(false)]).toEqual(
    [true, false, true],
  )
  // Three updates are counted above and this loop adds 896, so the next call is the 900th, which
  // still passes as unchanged; the 901st does not.
  for (let update = 4; update < 900; update++) counter.countsAsUnchanged(false)
  expect([counter.countsAsUnchanged(false), counter.countsAsUnchanged(false)]).toEqual([true, false])
  counter.reset(true)
  // After the reset alone the next call would give true; departing makes it false though nothing
  // can be undone.
  counter.depart()
  expect(counter.countsAsUnchanged(false)).toBe(false)
})
