import type { TrelvoEngine } from 'editor-kit'
import { closestAcrossShadow } from './closestAcrossShadow'

/**
 * The editor's buttons are tools for the text that is being written, which keeps the keys whatever is pressed. What stands around the
 * editor is none: its menus need the keys, which would be written into the design.
 */
export function endTypingOutside({ element, editor }: Pick<TrelvoEngine, 'element' | 'editor'>): () => void {
  if (!element) return () => {}
  const letGo = (event: Event) => {
    const { detail: next } = event as CustomEvent<Element | null>
    if (!next || closestAcrossShadow(next, '.brisel-editor-surface')) return
    event.preventDefault()
    editor.setEditMode('Transform')
  }
  element.addEventListener('trelvo-refocus', letGo)
  return () => element.removeEventListener('trelvo-refocus', letGo)
}
