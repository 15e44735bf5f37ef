/*
 * Shares one set of exceptions among the components below the provider: an id is in it when its
 * row differs from how its kind starts. The actions change the set, and isExpanded is made anew
 * from it, so readers of the context are drawn again. The set is emptied when the active scene
 * changes.
 */
import type { BlockId } from 'editor-kit/module'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react'
import type { IsExpanded } from './rows/layerTreeSections'

interface ExpandedRows {
  readonly isExpanded: IsExpanded
  readonly toggle: (id: BlockId) => void
  /** Opens what is closed of these. */
  readonly reveal: (rows: { readonly groups: readonly BlockId[]; readonly pages: readonly BlockId[] }) => void
}

/**
 * Without a default, useExpandedRows can tell that the provider is absent.
 */
const ExpandedRowsContext = createContext<ExpandedRows | undefined>(undefined)
const none: ReadonlySet<BlockId> = new Set()

/** Remembers which rows are open: pages are at first, groups and tracks aren't. */
export function ExpandedRowsProvider({ children }: { readonly children: ReactNode }) {
  const { scene } = useEngineFacade().engine
  const [changed, setChanged] = useState(none)
  useEffect(() => scene.onActiveChanged(() => setChanged(none)), [scene])
  // These keep their identity while rows open and close. Otherwise an effect depending on reveal
  // would run after each toggle and could reopen what was just closed.
  const actions = useMemo(
    () => ({
      toggle: (id: BlockId) => setChanged((before) => changedTo(before, [id], !before.has(id))),
      reveal: ({ groups, pages }: Parameters<ExpandedRows['reveal']>[0]) =>
        setChanged((before) => {
          // For groups being in the set means open, for pages it means closed, hence the opposite
          // checks.
          const isOpen = groups.every((id) => before.has(id)) && !pages.some((id) => before.has(id))
          return isOpen ? before : changedTo(changedTo(before, groups, true), pages, false)
        }),
    }),
    [],
  )
  const value = useMemo<ExpandedRows>(
    () => ({ ...actions, isExpanded: (id, kind) => (kind === 'page') !== changed.has(id) }),
    [actions, changed],
  )
  return <ExpandedRowsContext value={value}>{children}</ExpandedRowsContext>
}

export function useExpandedRows(): ExpandedRows {
  const value = useContext(ExpandedRowsContext)
  if (!value) throw new Error('useExpandedRows must be used inside <ExpandedRowsProvider>.')
  return value
}

function changedTo(ids: ReadonlySet<BlockId>, some: readonly BlockId[], isIn: boolean): ReadonlySet<BlockId> {
  const next = new Set(ids)
  for (const id of some) {
    if (isIn) next.add(id)
    else next.delete(id)
  }
  return next
}
