/*
 * Drives the debounce on a fake clock, stopping one millisecond before a wait should end to see
 * that nothing has run yet.
 */
import { expect, test, vi } from 'vitest'
import { AcceleratingDebounce } from './AcceleratingDebounce'

test('it waits little after fast calls, longer after slow ones, and runs only the last', () => {
  vi.useFakeTimers()
  const calls = new AcceleratingDebounce()
  const ran: string[] = []
  const waitsFor = (name: string, delay: number) => {
    calls.schedule(() => ran.push(name), {})
    vi.advanceTimersByTime(delay - 1)
    expect([ran.splice(0), calls.isReady()]).toEqual([[], false])
  }
  waitsFor('a', 300)
  vi.advanceTimersByTime(1)
  expect([ran.splice(0), calls.isReady()]).toEqual([['a'], true])
  calls.schedule(() => ran.push('b'), {})
  vi.advanceTimersByTime(100)
  // The call for 'b' came 100 ms earlier, so the wait is 300 + 0.5 × 100 = 350, and 'b' itself
  // never runs.
  waitsFor('c', 350)
  vi.advanceTimersByTime(1)
  expect(ran.splice(0)).toEqual(['c'])
  vi.advanceTimersByTime(60_000)
  // Some 60 seconds have passed since 'c', so half of that would be far too long and the wait is
  // cut to the maximum of 1000.
  waitsFor('d', 1000)
  calls.clear()
  vi.advanceTimersByTime(1000)
  expect([ran, calls.isReady()]).toEqual([[], null])
  vi.useRealTimers()
})
