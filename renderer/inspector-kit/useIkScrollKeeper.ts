import { useCallback, useLayoutEffect, useRef, useState } from 'react'

interface Place {
  readonly offset: number
  readonly label: string | null
}

/**
 * Lets a part replace its content with a view of a detail, and brings the person back to where they were: the same place in the
 * scrolling ancestor marked `data-ik-scroll`, the focus on what had opened the view.
 */
export function useIkScrollKeeper<View>() {
  const [view, setView] = useState<View | null>(null)
  const element = useRef<HTMLElement | null>(null)
  const remembered = useRef<Place | null>(null)
  const change = useRef<'opening' | 'closing' | null>(null)
  const root = useCallback((next: HTMLElement | null) => {
    element.current = next
  }, [])
  const container = useCallback(() => element.current?.closest<HTMLElement>('[data-ik-scroll]'), [])

  const open = (next: View) => {
    if (view === null) {
      const focused = document.activeElement
      remembered.current = {
        offset: container()?.scrollTop ?? 0,
        label: focused && element.current?.contains(focused) ? focused.getAttribute('aria-label') : null,
      }
    }
    change.current = 'opening'
    setView(next)
  }
  const close = () => {
    change.current = 'closing'
    setView(null)
  }

  useLayoutEffect(() => {
    const place = remembered.current
    const kind = change.current
    change.current = null
    if (kind === 'opening') {
      container()?.scrollTo({ top: 0, behavior: 'instant' })
      element.current?.querySelector<HTMLElement>('.ik-header button')?.focus({ preventScroll: true })
    }
    if (kind === 'closing' && place) {
      container()?.scrollTo({ top: place.offset, behavior: 'instant' })
      const opener =
        place.label && element.current?.querySelector<HTMLElement>(`[aria-label="${CSS.escape(place.label)}"]`)
      if (opener) opener.focus({ preventScroll: true })
      remembered.current = null
    }
  }, [view, container])

  return { root, view, open, close }
}
