/** Fields commit what was typed when they are left, which one that is taken away never is. */
export function leaveField(around: Element | null): void {
  const focused = document.activeElement
  if (focused instanceof HTMLElement && around?.contains(focused)) focused.blur()
}
