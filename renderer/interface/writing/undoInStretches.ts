/**
 * React writes every letter of a text area into its content, too. For Chromium a stretch of typing ends there, and undo would
 * take back one letter at a time.
 */
export function undoInStretches(): void {
  window.addEventListener('beforeinput', (event) => {
    const [field] = event.composedPath()
    if (!(field instanceof HTMLTextAreaElement) || Object.hasOwn(field, 'defaultValue')) return
    Object.defineProperty(field, 'defaultValue', { get: () => field.value, set: () => {} })
  })
}
