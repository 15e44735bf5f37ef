import { type FocusEvent, useLayoutEffect, useRef, useState } from 'react'

/**
 * Whether a button that has just been disabled can still be reached: while it has the keyboard's focus, which would otherwise drop
 * onto the page, as it does after the last step that can be undone.
 */
export function useHeldFocus(isDisabled: boolean) {
  const focused = useRef<Element>(null)
  const [isHeld, setHeld] = useState(false)
  useLayoutEffect(() => setHeld(isDisabled && Boolean(focused.current?.matches(':focus-visible'))), [isDisabled])
  return {
    isHeld: isDisabled && isHeld,
    follow({ type, currentTarget }: FocusEvent) {
      focused.current = type === 'focus' ? currentTarget : null
      if (type === 'blur') setHeld(false)
    },
  }
}
