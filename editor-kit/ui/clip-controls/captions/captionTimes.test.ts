/*
 * Checks the arithmetic of caption times without an engine: reading typed text, moving a start or
 * an end between neighbours, and making room for a new caption.
 */
import { expect, test } from 'vitest'
import { readCaptionTime, withCaptionAfter, withCaptionEnd, withCaptionStart } from './captionTimes'

// Parts after a colon may exceed 59: "1:75" is 60 + 75 = 135. The 400 digits fail because a part
// may have nine at most.
test.each([
  ['1:75', 135],
  [' 1:02:03.5 ', 3723.5],
  ['75', 75],
  ['1:', undefined],
  ['-3', undefined],
  ['9'.repeat(400), undefined],
])('%j is read as %s', (text, seconds) => expect(readCaptionTime(text)).toBe(seconds))

/**
 * The caption runs from 60 to 65, with free time from 50 and up to 70.
 */
const times = { start: 60, duration: 5, previousEnd: 50, nextStart: 70 }

test.each([
  ['an earlier start', withCaptionStart, 55, { start: 55, duration: 10 }],
  ['a start inside the caption before', withCaptionStart, 40, { start: 50, duration: 15 }],
  ['a start past the end', withCaptionStart, 90, { start: 64.9, duration: 0.1 }],
  ['an end inside the next caption', withCaptionEnd, 75, { start: 60, duration: 10 }],
  ['an end before the start', withCaptionEnd, 10, { start: 60, duration: 5 }],
  ['an end at the start', withCaptionEnd, 60, { start: 60, duration: 5 }],
] as const)('%s', (_, change, typed, { start, duration }) => {
  const next = change(times, typed)
  expect([next.start, next.duration]).toEqual([start, expect.closeTo(duration)])
})

// In the last row no time is left between 4 and 4, so each gets (4 - 0) / 2 = 2.
test.each([
  ['after the last one', undefined, [4, 4, 3]],
  ['up to the next, however near', 4.5, [4, 4, 0.5]],
  ['in half of the time of one that the next touches', 4, [2, 2, 2]],
])('a caption is added %s', (_, nextStart, expected) => {
  const [former, added] = withCaptionAfter({ start: 0, duration: 4 }, nextStart)
  expect([former.duration, added.start, added.duration]).toEqual(expected)
})
