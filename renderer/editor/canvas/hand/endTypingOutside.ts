import type { TrelvoEngine } from 'editor-kit'
import { closestAcrossShadow } from './closestAcrossShadow'

const surface = '.brisel-editor-surface'
/** The studio's own panels in the editor, which are about whole pages. */
const pagePanel = '[data-shortcut-scope^="brisel."]'
/** Of the studio's controls at the canvas. */
const menuAtCanvas = '.control-menu-list'

/**
 * The editor's buttons are tools for the text that is being written, which keeps the keys whatever is pressed. What stands around the
 * editor is none: its menus need the keys, which would be written into the design, and its texts can be marked and copied. A menu at
 * the canvas has the keys for as long as it is open.
 */
export function endTypingOutside(engine: Pick<TrelvoEngine, 'element' | 'editor' | '_focusTextInput'>): () => void {
  const { element, editor } = engine
  const view = element?.ownerDocument.defaultView
  if (!element || !view) return () => {}
  const isOutside = (target: Element) =>
    closestAcrossShadow(target, surface) === null || closestAcrossShadow(target, pagePanel) !== null
  const listening = new AbortController()
  const { signal } = listening

  // Pressing a text leads the focus nowhere, and so does leaving the window.
  let isPressedOutside = false
  const press = ({ target }: MouseEvent) => {
    isPressedOutside = target instanceof Element && isOutside(target)
  }
  view.addEventListener('mousedown', press, { capture: true, signal })
  view.addEventListener('mouseup', () => (isPressedOutside = false), { capture: true, signal })
  const lendKeys = (menu: Element) => {
    const takeBack = ({ relatedTarget: next }: FocusEvent) => {
      if (!menu.contains(next as Node | null)) engine._focusTextInput()
    }
    menu.addEventListener('focusout', takeBack as EventListener, { signal })
  }
  element.addEventListener(
    'trelvo-refocus',
    (event) => {
      const { detail: next } = event as CustomEvent<Element | null>
      const menu = next?.closest(menuAtCanvas)
      if (menu) {
        event.preventDefault()
        return lendKeys(menu)
      }
      if (next ? !isOutside(next) : !isPressedOutside) return
      event.preventDefault()
      // Whoever copies something goes on writing.
      if (next) editor.setEditMode('Transform')
    },
    { signal },
  )
  return () => listening.abort()
}
