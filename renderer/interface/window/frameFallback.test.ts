/*
 * Puts the frame fallback on a made-up target and checks when callbacks run. Each test delivers
 * native frames by hand through `frame`, while the fake clock fires the 250 ms timer, so both ways
 * to a callback are under its control.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { installFrameFallback } from './frameFallback'

// The fallback hands `performance.now()` to callbacks, so that clock has to be faked along with
// the timers for the times to be exact.
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] }))
afterEach(() => void vi.useRealTimers())

/** A window whose frames come when the test says so. */
function window(report = () => {}) {
  const native = new Map<number, FrameRequestCallback>()
  let id = 0
  const target = {
    requestAnimationFrame: (callback: FrameRequestCallback) => {
      native.set(++id, callback)
      return id
    },
    cancelAnimationFrame: (frame: number) => void native.delete(frame),
  }
  installFrameFallback(target, 250, report)
  const frame = (time: number) => {
    // Copied and cleared first, so a callback that asks again waits for the next frame.
    const due = [...native.values()]
    native.clear()
    for (const callback of due) callback(time)
  }
  return { target, frame }
}

test('callbacks run once, with their frame or 250 ms later without one', () => {
  const { target, frame } = window()
  const ran: string[] = []
  const loop = (time: number) => {
    ran.push(`loop at ${time}`)
    if (ran.length < 4) target.requestAnimationFrame(loop)
  }
  target.requestAnimationFrame(loop)
  target.cancelAnimationFrame(target.requestAnimationFrame(() => ran.push('cancelled')))
  frame(16)
  frame(32)
  // The timer at 250 sees that frames came and only starts over. Those at 500 and 750 run the
  // loop, which then stops asking, so the frame at 2000 finds nothing.
  vi.advanceTimersByTime(1000)
  frame(2000)
  expect(ran).toEqual(['loop at 16', 'loop at 32', 'loop at 500', 'loop at 750'])
})

test('one callback that fails is reported, one that is cancelled in time doesn’t run, and the others do', () => {
  const report = vi.fn()
  const { target, frame } = window(report)
  const last = vi.fn()
  const cancelled = vi.fn()
  target.requestAnimationFrame(() => {
    target.cancelAnimationFrame(id)
    throw new Error('Broken.')
  })
  const id = target.requestAnimationFrame(cancelled)
  target.requestAnimationFrame(last)
  frame(16)
  expect(report).toHaveBeenCalledExactlyOnceWith(new Error('Broken.'))
  expect(cancelled).not.toHaveBeenCalled()
  expect(last).toHaveBeenCalledExactlyOnceWith(16)
})
