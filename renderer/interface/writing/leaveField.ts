/** Fields commit what was typed when they are left, which one that is taken away never is. */
export function leaveField(around: Element | null): void {
  let focused = document.activeElement
  if (!around?.contains(focused)) return
  // An editor's own fields lie in its shadow root.
  while (focused?.shadowRoot?.activeElement) focused = focused.shadowRoot.activeElement
  if (focused instanceof HTMLElement) focused.blur()
}
