/**
 * Tells by type whether an element takes typing; null and inputs of unlisted types, such as a
 * checkbox, give false.
 */
const textInputTypes = new Set(['text', 'number', 'url', 'email', 'search', 'tel'])

/** Whether a person types into the element. */
export function takesText(element: EventTarget | null): boolean {
  if (element instanceof HTMLTextAreaElement) return true
  if (element instanceof HTMLInputElement) return textInputTypes.has(element.type)
  return element instanceof HTMLElement && element.isContentEditable
}
