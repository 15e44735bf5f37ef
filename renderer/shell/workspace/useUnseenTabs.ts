/*
 * Compares what the tabs look like now with what was kept from the last render, and keeps the
 * result for the next one. What was kept for another design is ignored.
 */
import { useState } from 'react'
import type { Design, Snapshot } from 'renderer/bridge'
import { isJobRunning, type TabWatch, updateUnseenTabs, watchTabs } from 'renderer/rules'

interface Seen {
  readonly designId: string
  readonly watch: TabWatch
  readonly unseen: ReadonlySet<string>
}

const none: ReadonlySet<string> = new Set()

/** The tabs in which the agent did something while the person looked elsewhere. */
export function useUnseenTabs(snapshot: Snapshot, active: Design): ReadonlySet<string> {
  const [seen, setSeen] = useState<Seen | null>(null)
  const watch = watchTabs(active, isJobRunning(snapshot, active.id))
  const before = seen?.designId === active.id ? seen : null
  const unseen = updateUnseenTabs(before?.unseen ?? none, before?.watch, watch)
  // Setting state while rendering makes React render again at once, so it must stop when nothing
  // differs. An equal watch in a new object doesn't count as a change.
  if (!before || unseen !== before.unseen || !sameWatch(watch, before.watch))
    setSeen({ designId: active.id, watch, unseen })
  return unseen
}

const sameWatch = (one: TabWatch, other: TabWatch): boolean => JSON.stringify(one) === JSON.stringify(other)
