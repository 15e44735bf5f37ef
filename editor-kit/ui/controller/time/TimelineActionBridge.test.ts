/*
 * Follows one bridge through a timeline that appears late, goes away and never comes back. Fake
 * timers let the waiting time pass at once.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { forgetTimelineActionBridge, getTimelineActionBridge, type TimelineHandlers } from './TimelineActionBridge'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

test('actions reach a timeline that appears in time, and say what keeps them from it', async () => {
  const trelvo = {} as EditorObject
  const bridge = getTimelineActionBridge(trelvo)
  const levels: number[] = []
  const early = bridge.executeZoomToLevel(3)
  bridge.setHandlers({ zoomToLevel: (level: number) => void levels.push(level) } as TimelineHandlers)
  await early
  await getTimelineActionBridge(trelvo).executeZoomToLevel(4)
  expect(levels).toEqual([3, 4])

  bridge.clearHandlers()
  // The expectation is attached before the promise can reject, so the rejection doesn't go
  // unhandled.
  const lost = expect(bridge.executeExpand()).rejects.toThrow(
    "'timeline.expand' failed: the timeline is no longer available.",
  )
  // Wakes the waiting call while there are still no handlers, so it fails now and not at the
  // timeout.
  bridge.clearHandlers()
  await lost
  const late = expect(bridge.executeCollapse()).rejects.toThrow("'timeline.collapse' timed out.")
  // Matches patienceMs in the bridge.
  await vi.advanceTimersByTimeAsync(5000)
  await late
  forgetTimelineActionBridge(trelvo)
  expect(getTimelineActionBridge(trelvo)).not.toBe(bridge)
})
