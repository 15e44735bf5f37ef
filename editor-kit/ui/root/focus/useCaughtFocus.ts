import { isDocumentFocusIdle } from 'editor-kit/ui/design-system'
import { useEditorContainer } from 'editor-kit/ui/editor-context'
import { useFocusActions } from 'editor-kit/ui/frame'
import { useEffect } from 'react'

function inertAround(element: Element): Element | undefined {
  for (let at: Node | null = element; at; at = at instanceof ShadowRoot ? at.host : at.parentNode)
    if (at instanceof HTMLElement && at.inert) return at
  return undefined
}

/** Whoever leaves a part that could keep the focus does so on purpose. */
const canKeepFocus = (element: Element): boolean => !element.matches(':disabled') && !inertAround(element)

/** How often the focus is offered while nothing can take it, such as a page that was added just now. */
const patience = 30

/**
 * A menu closes, a pressed button greys out, a press meets the ground of a panel: the focus would be nowhere and the editor's
 * keys dead. It goes to what is selected, unless some part has a better place for it.
 */
export function useCaughtFocus(): void {
  const container = useEditorContainer()
  const { focusSelectedElementOrDocument, focusDocument } = useFocusActions()
  useEffect(() => {
    const page = container.ownerDocument
    let frame = 0
    // Whoever presses beside the editor means to leave it, and a drag on the canvas isn't over yet.
    let isPressed = false
    /** It has the focus, or could not keep it. */
    let holder: Element | undefined
    const catchFocus = (attempts = patience) => {
      cancelAnimationFrame(frame)
      // Panels and lists give the focus back within a frame.
      frame = requestAnimationFrame(() => {
        frame = requestAnimationFrame(() => {
          if (isPressed || !isDocumentFocusIdle()) return
          // While the host holds the editor, for an export say, nothing in it takes the focus.
          const held = inertAround(container)
          if (held) return release.observe(held, { attributeFilter: ['inert'] })
          if (holder instanceof HTMLElement) holder.focus({ preventScroll: true })
          if (!isDocumentFocusIdle()) return
          focusSelectedElementOrDocument()
          if (!isDocumentFocusIdle()) return
          focusDocument()
          const isCaught = !isDocumentFocusIdle()
          // What is selected may have no place for the keyboard, or none yet, when it has just been added: then it is still asked for.
          focusSelectedElementOrDocument()
          if (!isCaught && attempts > 1) catchFocus(attempts - 1)
        })
      })
    }
    const release = new MutationObserver(() => {
      release.disconnect()
      catchFocus()
    })
    const press = () => {
      isPressed = true
    }
    const enter = ({ target }: FocusEvent) => {
      isPressed = false
      holder = target as Element
    }
    const leave = ({ target, relatedTarget }: FocusEvent) => {
      if (canKeepFocus(target as Element)) holder = undefined
      if (!relatedTarget) catchFocus()
    }
    const click = () => {
      isPressed = false
      catchFocus()
    }
    page.addEventListener('pointerdown', press, true)
    container.addEventListener('focusin', enter)
    container.addEventListener('focusout', leave)
    container.addEventListener('click', click)
    return () => {
      cancelAnimationFrame(frame)
      release.disconnect()
      page.removeEventListener('pointerdown', press, true)
      container.removeEventListener('focusin', enter)
      container.removeEventListener('focusout', leave)
      container.removeEventListener('click', click)
    }
  }, [container, focusSelectedElementOrDocument, focusDocument])
}
