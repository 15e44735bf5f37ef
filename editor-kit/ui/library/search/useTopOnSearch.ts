import { type RefObject, useEffect } from 'react'

/** What a search has found begins at the top, however far one had scrolled before. */
export function useTopOnSearch(scroller: RefObject<HTMLElement | null>, query: string): void {
  useEffect(() => {
    scroller.current?.scrollTo({ top: 0 })
  }, [scroller, query])
}
