/*
 * Counts how many updates lead to a flush of the reactor while a hand works, selects or rests. The
 * test sets time, signs and handwork itself. The waiting counts carry over from one step to the
 * next, so the order of the expectations matters.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Reactor } from '../reactor/Reactor'
import { CallbackList } from './CallbackList'
import type { Handwork } from './followWithReactor'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

test('reactions follow a hand at work at a slower pace, and what it selects on its way once it rests', async () => {
  vi.useFakeTimers()
  // Has to come before the import, since `hasFrames` is settled when the module loads.
  vi.stubGlobal('requestAnimationFrame', () => 0)
  const { followWithReactor } = await import('./followWithReactor')
  const updateDirtyReactions = vi.fn()
  const reactor = { decorateObject: () => () => {}, updateDirtyReactions, dispose() {} } as unknown as Reactor
  const afterUpdate = new CallbackList()
  let signs = 0
  let hurried = 0
  let handwork: Handwork
  let select = () => {}
  followWithReactor(reactor, [], afterUpdate, {
    block: {
      onSelectionChanged(listener) {
        select = listener
        return () => {}
      },
    },
    editor: { getEditMode: () => 'Transform', onStateChanged: () => () => {} },
    signs: () => signs,
    handwork: () => handwork,
    hurry: () => hurried++,
  })
  const flushesIn = (updates: number, then = () => {}) => {
    updateDirtyReactions.mockClear()
    for (let update = 0; update < updates; update++) {
      signs++
      then()
      // 16 ms exceed the throttle's 1000 / 120, so only `mustWait` holds these updates back.
      vi.advanceTimersByTime(16)
      afterUpdate.run()
    }
    return updateDirtyReactions.mock.calls.length
  }
  expect(flushesIn(12)).toBe(12)
  handwork = 'moving'
  expect(flushesIn(1)).toBe(1)
  expect(hurried).toBe(0)
  expect(flushesIn(40)).toBe(2)
  expect(hurried).toBe(38)
  // `select` sets the waiting count back before each update, so it never gets to 20.
  expect(flushesIn(20, select)).toBe(0)
  expect(flushesIn(20)).toBe(1)
  handwork = undefined
  expect(flushesIn(2)).toBe(0)
  expect(flushesIn(1)).toBe(1)
  handwork = 'typing'
  expect(flushesIn(1)).toBe(1)
  expect(flushesIn(80)).toBe(0)
  // Without handwork the pace falls back to 20, and 80 updates have waited already, so the first
  // one flushes.
  handwork = undefined
  expect(flushesIn(1)).toBe(1)
})
