import type { TrelvoEngine } from 'editor-kit'
import { closestAcrossShadow } from './closestAcrossShadow'

const surface = '.brisel-editor-surface'

/**
 * The editor's buttons are tools for the text that is being written, which keeps the keys whatever is pressed. What stands around the
 * editor is none: its menus need the keys, which would be written into the design, and its texts can be marked and copied.
 */
export function endTypingOutside({ element, editor }: Pick<TrelvoEngine, 'element' | 'editor'>): () => void {
  const view = element?.ownerDocument.defaultView
  if (!element || !view) return () => {}
  const isOutside = (target: Element) => closestAcrossShadow(target, surface) === null
  const listening = new AbortController()
  const { signal } = listening

  // Pressing a text leads the focus nowhere, and so does leaving the window.
  let isPressedOutside = false
  const press = ({ target }: MouseEvent) => {
    isPressedOutside = target instanceof Element && isOutside(target)
  }
  view.addEventListener('mousedown', press, { capture: true, signal })
  view.addEventListener('mouseup', () => (isPressedOutside = false), { capture: true, signal })
  element.addEventListener(
    'trelvo-refocus',
    (event) => {
      const { detail: next } = event as CustomEvent<Element | null>
      if (next ? !isOutside(next) : !isPressedOutside) return
      event.preventDefault()
      // Whoever copies something goes on writing.
      if (next) editor.setEditMode('Transform')
    },
    { signal },
  )
  return () => listening.abort()
}
