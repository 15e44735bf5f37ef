/*
 * Checks the sums behind the media controls: reading a timecode, choosing the frames of a strip,
 * and moving or trimming a window within its limits.
 */
import { expect, test } from 'vitest'
import { framesOfStrip, moveTrim, moveTrimEnd, moveTrimStart, parseTimecode } from './time'

test.each([
  ['1:02:03.5', 3723.5],
  ['1:2:3:4', 7384],
  ['90', 90],
  ['1:30', 90],
  ['', 0],
])('%j are %f seconds', (text, seconds) => {
  expect(parseTimecode(text)).toBe(seconds)
})

test('a strip shows its film from beginning to end', () => {
  // Tile 3 shows frame 19, as 3 * 64 / 10 is 19.2 and the part after the point is dropped.
  expect(framesOfStrip(64, 10)).toEqual([0, 6, 12, 19, 25, 32, 38, 44, 51, 57])
})

const limits = { mediaDuration: 10, shortest: 1 }
// Each row begins with the window from 2 to 6, so a beginning pushed by 99 stops at 6 - 1 = 5.
test.each([
  ['the window stops at the end of the media', moveTrim, 99, { offset: 6, length: 4 }],
  ['the beginning stops before the end', moveTrimStart, 99, { offset: 5, length: 1 }],
  ['the beginning stops at that of the media', moveTrimStart, -99, { offset: 0, length: 6 }],
  ['the end stops at that of the media', moveTrimEnd, 99, { offset: 2, length: 8 }],
])('%s', (_, move, by, after) => {
  expect(move({ offset: 2, length: 4 }, by, limits)).toEqual(after)
})
