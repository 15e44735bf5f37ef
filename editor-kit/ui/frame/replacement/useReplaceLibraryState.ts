import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import {
  type ReplaceIntent,
  replaceEntriesForSelection,
  replacePanelId,
  selectedBlocksForReplace,
} from './replaceEntries'

/** What the replace panel is for at this moment, and what it can offer. To be read by an observer. */
export function useReplaceLibraryState() {
  const store = useUserInterfaceStore()
  const selectedBlocks = useEngineSelector(useEditorEngine(), selectedBlocksForReplace)
  const payload = store.panels.getPanelState(replacePanelId)?.payload as
    | { readonly replaceIntent?: ReplaceIntent }
    | undefined
  const replaceIntent = payload?.replaceIntent ?? 'fill'
  return {
    selectedBlocks,
    replaceIntent,
    entries: replaceEntriesForSelection(store, { selectedBlocks, replaceIntent }),
  }
}
