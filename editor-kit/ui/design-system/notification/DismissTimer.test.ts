/*
 * Drives the timer with a fake clock, which replaces both `setTimeout` and the `Date.now` by which
 * the timer measures how long it ran.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DismissTimer } from './DismissTimer'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('only the time in which it runs counts, however often it is held', () => {
  const action = vi.fn()
  const timer = new DismissTimer(action)
  timer.restart(5000)
  // Of 5000, 2000 and 1000 are used up and 2000 remain. The second `pause` must not subtract
  // again, nor the second `resume` start another timeout.
  for (const ran of [2000, 1000]) {
    vi.advanceTimersByTime(ran)
    timer.pause()
    timer.pause()
    vi.advanceTimersByTime(10_000)
    timer.resume()
    timer.resume()
  }
  vi.advanceTimersByTime(1999)
  expect(action).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(action).toHaveBeenCalledOnce()
  // Once the action has run no time remains, so resuming starts nothing.
  timer.pause()
  timer.resume()
  vi.advanceTimersByTime(10_000)
  expect(action).toHaveBeenCalledOnce()
})

test('another delay begins anew, and waits while it is held', () => {
  const action = vi.fn()
  const timer = new DismissTimer(action)
  timer.restart(1000)
  vi.advanceTimersByTime(900)
  timer.restart(2000)
  vi.advanceTimersByTime(1900)
  timer.pause()
  // The new delay is stored while the timer is held and begins to run only at `resume`.
  timer.restart(500)
  vi.advanceTimersByTime(10_000)
  expect(action).not.toHaveBeenCalled()
  timer.resume()
  vi.advanceTimersByTime(500)
  expect(action).toHaveBeenCalledOnce()
  timer.restart(undefined)
  vi.advanceTimersByTime(10_000)
  expect(action).toHaveBeenCalledOnce()
})
