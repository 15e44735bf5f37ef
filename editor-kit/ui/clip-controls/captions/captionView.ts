import type { BlockId } from 'editor-kit/module'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { createContext } from 'react'

export const captionPanelId = '//zv.zelvan.panel/inspector/caption'
export const captionPanelArea = 'zv.zelvan.caption.panel'

/** What the panel shows. To be read by an observer. */
export function useCaptionView() {
  const store = useUserInterfaceStore()
  const { view, showTimings = false } = store.getActiveOrderContext(captionPanelArea) ?? {}
  return {
    view,
    showTimings,
    change: (change: { readonly view?: typeof view; readonly showTimings?: boolean }) =>
      store.setActiveOrderContext(captionPanelArea, change),
  }
}

/** Where the person goes on writing after captions were split or joined. */
export interface CaptionFocus {
  readonly block: BlockId
  /** The place in its text; its end without one. */
  readonly cursorIndex?: number
}

export const CaptionFocusContext = createContext<{
  readonly focus: CaptionFocus | undefined
  readonly setFocus: (focus: CaptionFocus | undefined) => void
}>({ focus: undefined, setFocus() {} })
