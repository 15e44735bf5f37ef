/** Keeps the engine from showing its own cursor. The returned function shows the one that it has asked for last. */
export function holdCursor(element: HTMLElement): () => void {
  let wanted = element.style.cursor
  const keep = (event: Event) => {
    event.preventDefault()
    wanted = (event as CustomEvent<string>).detail
  }
  element.addEventListener('trelvo-cursor', keep)
  return () => {
    element.removeEventListener('trelvo-cursor', keep)
    element.style.cursor = wanted
  }
}
