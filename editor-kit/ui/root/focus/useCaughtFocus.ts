import { isDocumentFocusIdle } from 'editor-kit/ui/design-system'
import { useEditorContainer } from 'editor-kit/ui/editor-context'
import { useFocusActions } from 'editor-kit/ui/frame'
import { useEffect } from 'react'

const canHoldFocus = (element: Element) => !element.matches(':disabled') && element.checkVisibility()

/**
 * A menu closes, a pressed button greys out, a press meets the ground of a panel: the focus would be nowhere and the editor's
 * keys dead. It goes to what is selected, unless some part has a better place for it.
 */
export function useCaughtFocus(): void {
  const container = useEditorContainer()
  const { focusSelectedElementOrDocument, focusDocument } = useFocusActions()
  useEffect(() => {
    let frame = 0
    const catchFocusIf = (isLost: () => boolean) => {
      cancelAnimationFrame(frame)
      // Panels and lists give the focus back within a frame.
      frame = requestAnimationFrame(() => {
        frame = requestAnimationFrame(() => {
          if (!isDocumentFocusIdle() || !isLost()) return
          focusSelectedElementOrDocument()
          // What is selected may have no place for the keyboard.
          if (isDocumentFocusIdle()) focusDocument()
        })
      })
    }
    const loseFocus = (event: Event) => {
      const [left] = event.composedPath()
      // Whoever presses beside the editor, or leaves the window, means to.
      if (left instanceof Element && !(event as FocusEvent).relatedTarget) catchFocusIf(() => !canHoldFocus(left))
    }
    const afterPress = () => catchFocusIf(() => true)
    container.addEventListener('focusout', loseFocus)
    container.addEventListener('click', afterPress)
    return () => {
      cancelAnimationFrame(frame)
      container.removeEventListener('focusout', loseFocus)
      container.removeEventListener('click', afterPress)
    }
  }, [container, focusSelectedElementOrDocument, focusDocument])
}
