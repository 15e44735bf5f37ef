/*
 * Watches the classic view's sections with an IntersectionObserver and returns the first one, in
 * the order of styleSections, that lies in the reading zone, or null.
 */
import { useEffect, useState } from 'react'
import type { NotesSection } from 'renderer/bridge'
import { sectionElementId, styleSections } from '../../document'

/** The section of the classic view that one is reading. */
export function useActiveSection(scroller: Element | null, enabled: boolean, top = 0): NotesSection | null {
  const [active, setActive] = useState<NotesSection | null>(null)
  useEffect(() => {
    if (!enabled || !scroller || typeof IntersectionObserver === 'undefined') return undefined
    // The observer reports only sections whose state changed, so this set remembers the others
    // between callbacks.
    const inView = new Set<string>()
    // The zone leaves out 64 pixels plus top above, so 100 for a top of 36, and the lower 55%.
    const observer = new IntersectionObserver(
      (entries) => {
        for (const { target, isIntersecting } of entries) {
          if (isIntersecting) inView.add(target.id)
          else inView.delete(target.id)
        }
        setActive(styleSections.find(({ id }) => inView.has(sectionElementId(id)))?.id ?? null)
      },
      { root: scroller, rootMargin: `-${64 + top}px 0px -55%` },
    )
    for (const { id } of styleSections) {
      const section = scroller.querySelector(`#${sectionElementId(id)}`)
      if (section) observer.observe(section)
    }
    return () => {
      observer.disconnect()
      setActive(null)
    }
  }, [scroller, enabled, top])
  return active
}
