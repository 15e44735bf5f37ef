/*
 * Watches the selected element inside the scroller and tells when it has left the view. On
 * leaving, the inspector's field is given up first, then the selection's key is noted.
 */
import { useEffect, useState } from 'react'
import { leaveField } from 'renderer/interface'
import { type StyleSelection, selectionKey } from '../document'

/** Whether the selected element has left the view. `changes`: whatever may draw another element in its place. */
export function useSelectionOffscreen(
  scroller: Element | null,
  selection: StyleSelection | null,
  changes: readonly unknown[],
): boolean {
  const key = selectionKey(selection)
  const [left, setLeft] = useState('')
  useEffect(() => {
    const element = key ? scroller?.querySelector('.sc .is-selected') : null
    if (!element || typeof IntersectionObserver === 'undefined') return undefined
    const observer = new IntersectionObserver(
      (entries) => {
        // Entries come in the order of time, so the last one holds the present state.
        const isSeen = entries.at(-1)?.isIntersecting
        if (!isSeen) leaveField(document.querySelector('.style-inspector'))
        setLeft(isSeen ? '' : key)
      },
      { root: scroller },
    )
    observer.observe(element)
    return () => {
      observer.disconnect()
      setLeft('')
    }
  }, [scroller, key, ...changes])
  // Comparing keys keeps a note about an earlier selection from counting for the present one.
  return key !== '' && left === key
}
