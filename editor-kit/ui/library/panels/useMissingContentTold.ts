import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { type LibraryEntryReference, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useEffect } from 'react'
import { missingContent } from '../navigation/missingContent'

/** Plugins may bring their sources later than the button that opens the library with them. */
const patienceMs = 1000

/** Names in the console what an open library was to show and nobody has added. */
export function useMissingContentTold(isOpen: boolean, entries: readonly LibraryEntryReference[] | undefined): void {
  const facade = useEngineFacade()
  const trelvo = useEditorSDK()
  const store = useUserInterfaceStore()

  useEffect(() => {
    if (!isOpen || !entries) return
    const tell = () => {
      const context = { trelvo, engine: trelvo.engine, currentIds: [] }
      for (const reason of missingContent(entries, store.assetLibraryEntries, context)) facade.log(reason, 'Warning')
    }
    const timer = setTimeout(tell, patienceMs)
    return () => clearTimeout(timer)
  }, [isOpen, entries, store, trelvo, facade])
}
