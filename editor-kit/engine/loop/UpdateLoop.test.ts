/*
 * Drives the loop by hand: frames wait in an array until a test takes and calls them, and the
 * pauses of a resting loop run on fake timers. The tests settle when frames give way to pauses,
 * and what repeated failures do to the loop and to a callback list.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { CallbackList } from './CallbackList'
import { UpdateLoop } from './UpdateLoop'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  vi.useRealTimers()
})

/**
 * `push` returns the new length, a number, so the loop cancels through `cancelAnimationFrame`,
 * whose stub empties the queue whatever the id.
 */
function stubFrames(): (() => void)[] {
  const frames: (() => void)[] = []
  vi.stubGlobal('requestAnimationFrame', (frame: () => void) => frames.push(frame))
  vi.stubGlobal('cancelAnimationFrame', () => frames.splice(0))
  return frames
}

test('a loop that may rest takes no more frames after a few quiet updates, until something happens', () => {
  vi.useFakeTimers()
  const frames = stubFrames()
  const update = vi.fn()
  const loop = new UpdateLoop(update, () => {})
  loop.mayRest = true
  loop.start()
  // The first two updates ask for another frame; the third finds two quiet ones before it and sets
  // a pause of 100 ms instead, so 200 ms bring two resting updates.
  for (let quiet = 0; quiet <= 2; quiet++) frames.shift()!()
  vi.advanceTimersByTime(200)
  expect(frames).toEqual([])
  expect(update.mock.calls).toEqual([[false], [false], [false], [true], [true]])
  loop.wake()
  // Waking has replaced the pause with a frame, so time alone brings no sixth update.
  vi.advanceTimersByTime(200)
  expect(update).toHaveBeenCalledTimes(5)
  frames.shift()!()
  expect(frames).toHaveLength(1)
  expect(update).toHaveBeenLastCalledWith(false)
})

test('ten failures in a row stop the loop with one message, nine do not', () => {
  const frames = stubFrames()
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  let failing = true
  const loop = new UpdateLoop(
    () => {
      if (failing) throw new Error('update failed')
    },
    () => loop.stop(),
  )
  const run = (count: number) => {
    for (let index = 0; index < count; index++) expect(frames.shift()).toThrow('update failed')
  }
  loop.start()
  loop.start()
  run(9)
  failing = false
  // One success sets the count back to zero, so 9 and 9 failures stay silent.
  frames.shift()?.()
  failing = true
  run(9)
  expect(log).not.toHaveBeenCalled()
  run(1)
  expect(log.mock.calls).toEqual([['Repeated exceptions in update loop. Stopping loop.']])
  // Each update requests the next frame before it runs, so `stop` had one to cancel.
  expect(frames).toEqual([])
})

test('a callback that fails keeps neither the others nor the next frames from running, and is told of once', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const callbacks = new CallbackList()
  const next = vi.fn()
  callbacks.add(() => {
    throw new Error('callback failed')
  })
  callbacks.add(next)
  for (let frame = 0; frame < 3; frame++) callbacks.run()
  expect([next.mock.calls.length, log.mock.calls.length]).toEqual([3, 1])
})
