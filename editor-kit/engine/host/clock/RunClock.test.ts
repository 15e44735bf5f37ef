/*
 * Tests RunClock with two separate times: fake timers decide when a tick comes, and `now` decides
 * how much real time it sees. Moving them apart imitates late ticks and a clock that runs
 * backwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { RunClock } from './RunClock'

let now = 0
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  vi.spyOn(performance, 'now').mockImplementation(() => now)
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/** Lets so many ticks come, each after its own stretch of real time. */
function ticks(count: number, apart = 100) {
  for (let tick = 0; tick < count; tick++) {
    now += apart
    vi.advanceTimersByTime(100)
  }
}

// The last column is the due tick plus one: 3000 / 100 = 30 gives 31. With a second between ticks
// only 200 count for each, so 3000 / 200 = 15 gives 16.
test.each([
  ['punctual ticks', 3000, 100, 31],
  ['one tick a second', 3000, 1000, 16],
  ['no time at all', 0, 100, 2],
  ['time that runs backwards', 100, -50, Number.POSITIVE_INFINITY],
])('a deadline expires one tick after it is due: %s', (_, milliseconds, apart, expiresAt) => {
  const clock = new RunClock()
  const expired = vi.fn()
  clock.deadline(milliseconds, expired)
  // A deadline that never expires is watched for 100 ticks.
  const last = Math.min(expiresAt, 100)
  ticks(last - 1, apart)
  expect(expired).not.toHaveBeenCalled()
  ticks(1, apart)
  expect(expired).toHaveBeenCalledTimes(expiresAt === last ? 1 : 0)
  clock.stop()
})

test('stopping expires what is left, in order, and ends the ticks', () => {
  const clock = new RunClock()
  const expired: string[] = []
  clock.deadline(9000, () => expired.push('first'))
  const cancel = clock.deadline(1000, () => expired.push('cancelled'))
  clock.deadline(10, () => expired.push('last'))
  cancel()
  clock.stop()
  // The order is that of registration, not of due time.
  expect(expired).toEqual(['first', 'last'])
  expect(vi.getTimerCount()).toBe(0)
})
