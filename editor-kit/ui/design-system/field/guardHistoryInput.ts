/** Keeps the browser's own undo and redo away from a field that isn't focused, where the editor's are meant. */
export function guardHistoryInput(input: HTMLInputElement | HTMLTextAreaElement): () => void {
  const refuse = (event: InputEvent) => {
    if (event.inputType !== 'historyUndo' && event.inputType !== 'historyRedo') return
    const root = input.getRootNode() as Document | ShadowRoot
    if (root.activeElement !== input) event.preventDefault()
  }
  input.addEventListener('beforeinput', refuse as EventListener)
  return () => input.removeEventListener('beforeinput', refuse as EventListener)
}
