import type { TrelvoEngine } from 'editor-kit/engine'
import { FocusTrap } from 'editor-kit/ui/design-system'
import { useEffect } from 'react'

/** Decides whether the canvas keeps the focus while a text is written on it, and whether the text stays in work. */
export function useCanvasFocusEvents(engine: TrelvoEngine): void {
  useEffect(() => {
    const toField = ({ detail }: Event & { readonly detail?: unknown }) => {
      const isTool = detail instanceof HTMLElement && detail.closest('[data-exit-text-edit-mode="false"]') !== null
      if (!isTool) engine.editor.setEditMode('Transform')
    }
    const toOther = (event: Event & { readonly detail?: unknown }) => {
      if (FocusTrap.isActive(engine.element) || event.detail instanceof HTMLInputElement) event.preventDefault()
    }
    // Only of this editor: another one on the page has a text of its own.
    const ofThisCanvas = (listener: (event: Event) => void) => (event: Event) => {
      if (!engine.element || event.composedPath().includes(engine.element)) listener(event)
    }
    const [blur, refocus] = [ofThisCanvas(toField), ofThisCanvas(toOther)]
    document.addEventListener('trelvo-blur', blur)
    document.addEventListener('trelvo-refocus', refocus)
    return () => {
      document.removeEventListener('trelvo-blur', blur)
      document.removeEventListener('trelvo-refocus', refocus)
    }
  }, [engine])
}
