/*
 * Turns wishes about the focus into requests on the engine store; no element is focused here. The
 * selection is read from the engine at the time of each call, so the actions don't go stale as it
 * changes.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { documentFocusId, type EngineStore, useEngineStore } from 'editor-kit/ui/stores'
import { useMemo } from 'react'

const focusActions = (store: EngineStore, { block }: TrelvoEngine) => {
  // Undefined when nothing is selected; of several blocks the first counts.
  const selected = () => block.findAllSelected()[0] as BlockId | undefined
  return {
    clearFocusRequest: () => store.clearFocusRequest(),
    focusElement: (id: BlockId) => store.requestFocus(id),
    focusSelectedElement: () => store.requestFocus(selected()),
    focusSelectedElementOrDocument: () => store.requestFocus(selected() ?? documentFocusId),
    focusDocument: () => store.requestFocus(documentFocusId),
    setActiveFocusRegion: (region: string) => store.setActiveFocusRegion(region),
    clearFocusRegion: () => store.clearActiveFocusRegion(),
  }
}

/** Moves the keyboard's focus to what stands for a block, on the canvas or in the region that the person works in. */
export function useFocusActions(): ReturnType<typeof focusActions> {
  const store = useEngineStore()
  const { engine } = useEngineFacade()
  // The same object as long as store and engine stay, so it can stand in dependency lists.
  return useMemo(() => focusActions(store, engine), [store, engine])
}
