import { type FocusEvent, useLayoutEffect, useRef, useState } from 'react'

/**
 * Whether a button that has just been disabled can still be reached: while it has the keyboard's focus, which would otherwise drop
 * onto the page, as it does after the last step that can be undone.
 */
export function useHeldFocus(isDisabled: boolean) {
  const focused = useRef<HTMLElement>(null)
  const [isHeld, setHeld] = useState(false)
  useLayoutEffect(() => setHeld(isDisabled && focused.current !== null), [isDisabled])
  // Some browsers take the focus from what is disabled at once, others only as they draw.
  useLayoutEffect(() => {
    if (isHeld) focused.current?.focus()
  }, [isHeld])
  return {
    isHeld: isDisabled && isHeld,
    follow({ type, currentTarget }: FocusEvent<HTMLElement>) {
      focused.current = type === 'focus' && currentTarget.matches(':focus-visible') ? currentTarget : null
      if (type === 'blur') setHeld(false)
    },
  }
}
