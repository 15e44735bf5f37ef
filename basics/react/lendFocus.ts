/**
 * As a `ref` of what is pressed in passing, such as a notice that is closed: its buttons take the keyboard from nobody who presses
 * them with a pointer, and when one goes that had it, it is back where it came from, or left to `otherwise`.
 */
export function lendFocus(element: HTMLElement | null, otherwise?: () => void): (() => void) | undefined {
  if (!element) return undefined
  const page = element.ownerDocument
  const isLost = () => page.activeElement === page.body
  let lender: HTMLElement | undefined
  let frame = 0
  const press = (event: MouseEvent) => {
    if ((event.target as Element).closest('button')) event.preventDefault()
  }
  const isOutside = (place: EventTarget | null): place is HTMLElement =>
    place instanceof HTMLElement && !element.contains(place)
  const enter = ({ relatedTarget }: FocusEvent) => {
    if (isOutside(relatedTarget)) lender = relatedTarget
  }
  const leave = ({ relatedTarget }: FocusEvent) => {
    // It may be all that still holds an editor.
    if (isOutside(relatedTarget)) lender = undefined
    cancelAnimationFrame(frame)
    frame = requestAnimationFrame(() => {
      if (isLost()) lender?.focus()
      if (isLost()) otherwise?.()
    })
  }
  element.addEventListener('mousedown', press)
  element.addEventListener('focusin', enter)
  element.addEventListener('focusout', leave)
  return () => {
    cancelAnimationFrame(frame)
    element.removeEventListener('mousedown', press)
    element.removeEventListener('focusin', enter)
    element.removeEventListener('focusout', leave)
  }
}
