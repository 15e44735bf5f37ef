/*
 * Derives each tab's drag flags and handlers from one shared state, so a drag begun on one tab is
 * known to the handlers of the others.
 */
import { useState } from 'react'
import type { TabDragHandlers } from './Tab'

interface TabDrag {
  readonly dragged: string
  readonly target?: string
}

/** Reordering by dragging one tab of this bar onto another. */
export function useTabDrag(onMove: ((tabId: string, targetId: string) => void) | undefined) {
  const [drag, setDrag] = useState<TabDrag | null>(null)
  return (tabId: string) => {
    const handlers: TabDragHandlers | null = onMove
      ? {
          onDragStart({ dataTransfer }) {
            dataTransfer.setData('text/plain', tabId)
            dataTransfer.effectAllowed = 'move'
            setDrag({ dragged: tabId })
          },
          onDragOver(event) {
            // A drag from outside this bar leaves the state null and is refused, since a drop
            // needs dragover's default prevented.
            if (!drag) return
            event.preventDefault()
            event.dataTransfer.dropEffect = 'move'
            // Dragover repeats while the pointer rests, so the state changes only on entering
            // another tab.
            if (drag.target !== tabId) setDrag({ ...drag, target: tabId })
          },
          onDrop(event) {
            if (!drag) return
            event.preventDefault()
            setDrag(null)
            if (drag.dragged !== tabId) onMove(drag.dragged, tabId)
          },
          onDragEnd: () => setDrag(null),
        }
      : null
    return { dragged: drag?.dragged === tabId, target: drag?.target === tabId, handlers }
  }
}
