import { type RefObject, useLayoutEffect, useRef } from 'react'
import { innermostFocus } from 'renderer/interface'

/** What a gate stands before loses the focus to it. Afterwards that goes back to where it was, or to where the person writes. */
export function useFocusAfterGate(isGated: boolean, area: RefObject<HTMLElement | null>): void {
  const before = useRef<HTMLElement>(undefined)
  useLayoutEffect(() => {
    if (isGated) before.current = innermostFocus() as HTMLElement
    else if (before.current && document.activeElement === document.body) {
      const isThere = before.current !== document.body && before.current.isConnected
      const target = isThere ? before.current : area.current?.querySelector('textarea')
      target?.focus({ preventScroll: true })
    }
  }, [isGated, area])
}
