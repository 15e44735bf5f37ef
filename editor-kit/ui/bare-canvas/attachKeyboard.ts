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

/** Lets a person edit a canvas without an editor by keys. Gives what ends that. */
export function attachKeyboard(engine: TrelvoEngine, host: HTMLElement): () => void {
  const endings = [editByHand(engine), attachKeys(engine, host)]
  return () => {
    for (const end of endings) end()
  }
}

/** Lets the keys for letters and history work also while a text is written. The scope is the nearest one around the canvas. */
export const addTypingShortcuts = ({ shortcuts }: TrelvoEngine, scope = typingScope): (() => void) =>
  shortcuts.set(Object.entries(shortcutsWhileTyping).map(([keys, run]) => ({ keys, run, scope: [scope] })))

/** Runs the commands of keys while the canvas or a text on it has the focus. */
function attachKeys(engine: TrelvoEngine, host: HTMLElement): () => void {
  const { editor, element, shortcuts } = engine
  host.dataset.shortcutScope = typingScope
  const endings = [shortcuts.setRoot(host), addTypingShortcuts(engine), () => delete host.dataset.shortcutScope]
  if (element) endings.push(attachTyping(editor, element, host))
  return () => {
    for (const end of endings) end()
  }
}

function attachTyping(editor: TrelvoEngine['editor'], element: HTMLElement, host: HTMLElement): () => void {
  element.tabIndex = 0
  const listening = new AbortController()
  const listen = (name: string, take: (event: Event, next: Element | null) => void) =>
    element.addEventListener(name, (event) => take(event, (event as CustomEvent<Element | null>).detail), listening)
  const endTyping = (next: Element | null) => {
    if (next?.getAttribute('data-exit-text-edit-mode') !== 'false') editor.setEditMode('Transform')
  }
  listen('trelvo-blur', (_, next) => endTyping(next))
  listen('trelvo-refocus', (event, next) => {
    if (!next || host.contains(next)) return
    // The person has turned to something else in the window, and keeps the focus there.
    event.preventDefault()
    endTyping(next)
  })
  let isTyping = false
  // The field has the focus at once. Who leaves it before the engine's next update is told of only then, as if nothing had been.
  const noteTyping = () => {
    isTyping ||= editor.getEditMode() === 'Text'
  }
  host.addEventListener('focusin', noteTyping, listening)
  const endFollowing = editor.onStateChanged(() => {
    const wasTyping = isTyping
    isTyping = editor.getEditMode() === 'Text'
    // The field is gone, and the next key is meant for the canvas.
    if (wasTyping && !isTyping && document.activeElement === document.body) element.focus({ preventScroll: true })
  })
  return () => {
    listening.abort()
    endFollowing()
  }
}
