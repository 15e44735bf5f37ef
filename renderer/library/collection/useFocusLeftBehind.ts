import { type RefObject, useLayoutEffect, useRef } from 'react'

/** When something has closed and nobody else has taken the focus from it, `target` gets it. */
export function useFocusLeftBehind(isOpen: boolean, target: RefObject<HTMLElement | null>): void {
  const wasOpen = useRef(isOpen)
  useLayoutEffect(() => {
    if (wasOpen.current && !isOpen && document.activeElement === document.body) target.current?.focus()
    wasOpen.current = isOpen
  }, [isOpen, target])
}
