import { focusedElement, isTextField } from 'editor-kit/api'
import type { RefObject } from 'react'

/** The element that has the focus, also inside shadow roots. */
export const getDeepActiveElement = (root: Document | ShadowRoot = document): Element | null => focusedElement(root)

export function isFocusInside(reference: RefObject<Element | null>): boolean {
  return Boolean(reference.current && containsDeeply(reference.current, getDeepActiveElement()))
}

/** Whether an element holds another, also when that lies in a shadow root below it. */
export function containsDeeply(container: Node, node: Node | null): boolean {
  for (let inner = node; inner; inner = hostOf(inner)) if (container.contains(inner)) return true
  return false
}

function hostOf(node: Node): Element | null {
  const root = node.getRootNode()
  return root instanceof ShadowRoot ? root.host : null
}

/** Whether the focus fell back to the page, as it does when the element that had it goes away. Not while another window has it. */
export function isDocumentFocusIdle(page: Document = document): boolean {
  if (!page.hasFocus()) return false
  return isPageItself(getDeepActiveElement(page))
}

/** Whether the focused element is only what stands for "nowhere". */
export function isPageItself(focused: Element | null): boolean {
  return !focused || focused.matches('html, body') || Boolean(focused.shadowRoot)
}

/** Whether keys write text into the element. */
export const isTextEntryElement = (element: Element | null | undefined): boolean => isTextField(element ?? null)
