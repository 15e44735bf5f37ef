import { useEffect, useState } from 'react'
import { leaveField } from 'renderer/interface'
import { type StyleSelection, selectionKey } from '../../document'

/**
 * Whether the selected element has left the view, in all of its places: the style's highlight shows in several texts.
 * `changes`: whatever may draw another element in its place.
 */
export function useSelectionOffscreen(
  scroller: Element | null,
  selection: StyleSelection | null,
  changes: readonly unknown[],
): boolean {
  const key = selectionKey(selection)
  const [left, setLeft] = useState('')
  useEffect(() => {
    const elements = key ? [...(scroller?.querySelectorAll('.sc .is-selected') ?? [])] : []
    if (!elements.length || typeof IntersectionObserver === 'undefined') return undefined
    const seen = new Set<Element>()
    const observer = new IntersectionObserver(
      (entries) => {
        for (const { target, isIntersecting } of entries) {
          if (isIntersecting) seen.add(target)
          else seen.delete(target)
        }
        if (!seen.size) leaveField(document.querySelector('.style-inspector'))
        setLeft(seen.size ? '' : key)
      },
      { root: scroller },
    )
    for (const element of elements) observer.observe(element)
    return () => {
      observer.disconnect()
      setLeft('')
    }
  }, [scroller, key, ...changes])
  return key !== '' && left === key
}
