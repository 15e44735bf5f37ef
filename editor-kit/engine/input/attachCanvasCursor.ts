import type { EditorAPI } from 'editor-kit/api'
import { cssCursor } from './cursors'

/** Shows the engine's cursor over the canvas. Whoever cancels the "trelvo-cursor" event shows it in its own way. */
export function attachCanvasCursor(
  element: HTMLElement,
  editor: Pick<EditorAPI, 'onStateChanged' | 'getCursorType' | 'getCursorRotation'>,
): () => void {
  let shown: string | undefined
  return editor.onStateChanged(() => {
    const cursor = cssCursor(editor.getCursorType(), editor.getCursorRotation())
    if (cursor === shown) return
    shown = cursor
    const event = new CustomEvent('trelvo-cursor', { bubbles: true, composed: true, cancelable: true, detail: cursor })
    if (element.dispatchEvent(event)) element.style.cursor = cursor
  })
}
