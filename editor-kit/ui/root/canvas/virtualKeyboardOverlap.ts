import { isTouchDevice } from 'editor-kit/ui/design-system'

/** The frames around the editor may belong to others. That doesn't change while the page lives. */
let isUnknown = false

/** How much of the editor's window the on-screen keyboard covers, in pixels. */
export function virtualKeyboardOverlap(): number {
  if (!isTouchDevice || isUnknown) return 0
  const found = topWindow()
  if (!found) {
    isUnknown = true
    return 0
  }
  const { window: top, offset } = found
  const view = top.visualViewport
  if (view?.scale !== 1) return 0
  const end = Math.min(offset + window.innerHeight, top.innerHeight)
  return Math.max(0, end - Math.max(offset, view.offsetTop + view.height))
}

/** The outermost window, and how far down in it the editor's begins. */
function topWindow(): { readonly window: Window; readonly offset: number } | undefined {
  let current: Window = window
  let offset = 0
  try {
    while (current !== current.parent) {
      if (!current.frameElement) return undefined
      offset += current.frameElement.getBoundingClientRect().top
      current = current.parent
    }
    return { window: current, offset }
  } catch {
    return undefined
  }
}
