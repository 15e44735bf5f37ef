/** What has the focus, also within an editor, whose fields lie in its shadow root. */
export function innermostFocus(): Element | null {
  let focused = document.activeElement
  while (focused?.shadowRoot?.activeElement) focused = focused.shadowRoot.activeElement
  return focused
}

/** Fields commit what was typed when they are left, which one that is taken away never is. */
export function leaveField(around: Element | null): void {
  if (!around?.contains(document.activeElement)) return
  const focused = innermostFocus()
  if (focused instanceof HTMLElement) focused.blur()
}
