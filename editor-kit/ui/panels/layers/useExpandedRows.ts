/*
 * Keeps which rows are open as one set of exceptions: an id is in it when its row differs from how
 * its kind starts. Toggling flips membership, revealing adds groups and removes pages, and
 * resetting empties the set.
 */
import type { BlockId } from 'editor-kit/module'
import { useState } from 'react'
import type { IsExpanded } from './layerRows'

const none: ReadonlySet<BlockId> = new Set()

/** Pages are open at first, groups and tracks closed. */
export function useExpandedRows() {
  const [changed, setChanged] = useState(none)
  // A page in the set is closed, while a group in it is open.
  const isExpanded: IsExpanded = (id, kind) => (kind === 'page') !== changed.has(id)
  return {
    isExpanded,
    reset: () => setChanged(none),
    toggle: (id: BlockId) => setChanged((before) => changedTo(before, [id], !before.has(id))),
    /** Opens what is closed of these. */
    reveal: ({ groups, pages }: { readonly groups: readonly BlockId[]; readonly pages: readonly BlockId[] }) =>
      setChanged((before) => {
        const isOpen = groups.every((id) => before.has(id)) && !pages.some((id) => before.has(id))
        // The same set is handed back when nothing changes, so React has no new state to draw.
        return isOpen ? before : changedTo(changedTo(before, groups, true), pages, false)
      }),
  }
}

function changedTo(ids: ReadonlySet<BlockId>, some: readonly BlockId[], isIn: boolean): ReadonlySet<BlockId> {
  // Copied, because React compares the state by identity.
  const next = new Set(ids)
  for (const id of some) {
    if (isIn) next.add(id)
    else next.delete(id)
  }
  return next
}
