import type { TrelvoEngine } from 'editor-kit/engine'
import { editByHand } from './editByHand'

/** Around the canvas and the hidden field through which a text on it is typed. */
const typingScope = 'zv.zelvan.scope.editor'

/** The other shortcuts of the canvas leave their keys to the text. */
const shortcutsWhileTyping = {
  'Mod+z': 'history.undo',
  'Mod+Shift+z': 'history.redo',
  'Mod+b': 'text.toggleBold',
  'Mod+i': 'text.toggleItalic',
  'Mod+u': 'text.toggleUnderline',
}

/** Lets a person edit by keys while the canvas or a text on it has the focus. */
export function attachKeyboard(engine: TrelvoEngine, host: HTMLElement): void {
  const { editor, element, shortcuts } = engine
  editByHand(engine)
  host.dataset.shortcutScope = typingScope
  shortcuts.setRoot(host)
  shortcuts.set(Object.entries(shortcutsWhileTyping).map(([keys, run]) => ({ keys, run, scope: [typingScope] })))
  if (!element) return
  element.tabIndex = 0

  const endTyping = () => editor.setEditMode('Transform')
  element.addEventListener('trelvo-blur', endTyping)
  element.addEventListener('trelvo-refocus', (event) => {
    const next = (event as CustomEvent<Element | null>).detail
    if (!next || host.contains(next)) return
    // The person has turned to something else in the window, and keeps the focus there.
    event.preventDefault()
    endTyping()
  })
  let isTyping = false
  editor.onStateChanged(() => {
    const wasTyping = isTyping
    isTyping = editor.getEditMode() === 'Text'
    // The field is gone, and the next key is meant for the canvas.
    if (wasTyping && !isTyping && document.activeElement === document.body) element.focus({ preventScroll: true })
  })
}
