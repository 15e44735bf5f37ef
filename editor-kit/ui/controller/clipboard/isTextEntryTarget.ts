/** Whether a copy or paste event is about text, which is then the page's own business. */
export function isTextEntryTarget(target: EventTarget | null | undefined): boolean {
  if (!(target instanceof Element) || target.matches('input, select, textarea')) return true
  if (target instanceof HTMLElement && target.isContentEditable) return true
  return !!document.getSelection()?.toString()
}
