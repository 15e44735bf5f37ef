import type { Design } from 'renderer/bridge'
import { openTabs } from './tabs'

/** What is remembered of a design between two pushes to notice what the agent did in other tabs. */
export interface TabWatch {
  readonly busy: boolean
  readonly workingTabId?: string | null
  readonly selectedTabId?: string | null
  readonly agentOpened: readonly string[]
  /** The tab that the agent led the person away from. */
  readonly routedFrom?: string | null
}

export function watchTabs(design: Design, busy: boolean): TabWatch {
  const selected = design.tabs?.find(({ id }) => id === design.selectedTabId)
  return {
    busy,
    workingTabId: design.workingTabId,
    selectedTabId: design.selectedTabId,
    agentOpened: openTabs(design)
      .filter(({ openedBy }) => openedBy === 'agent')
      .map(({ id }) => id),
    routedFrom: selected?.handover ? selected.from?.tabId : null,
  }
}

/** The tabs with news that the person hasn't looked at. Nothing new gives back the same set. */
export function updateUnseenTabs(
  unseen: ReadonlySet<string>,
  before: TabWatch | null | undefined,
  now: TabWatch,
): ReadonlySet<string> {
  const next = new Set(unseen)
  if (before) {
    const finishedIn = before.busy && !now.busy ? before.workingTabId : null
    if (finishedIn && finishedIn !== now.routedFrom) next.add(finishedIn)
    for (const id of now.agentOpened) if (!before.agentOpened.includes(id)) next.add(id)
  }
  if (now.selectedTabId) next.delete(now.selectedTabId)
  return next.size === unseen.size && [...next].every((id) => unseen.has(id)) ? unseen : next
}
