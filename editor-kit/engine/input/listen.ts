/**
 * Ties a group of event listeners to one undo function, with the overloads below checking names
 * and event types against the kind of target. The entries are read once, so changing the object
 * later cannot leave a listener behind, and removal passes the same functions and options because
 * the browser matches the function and its capture flag.
 */
type Listeners<Events> = { readonly [Name in keyof Events]?: (event: Events[Name]) => void }

/** Adds listeners by event name and returns the function that takes them all away again. */
export function listen(
  target: Window,
  listeners: Listeners<WindowEventMap>,
  options?: AddEventListenerOptions,
): () => void
export function listen(
  target: Document,
  listeners: Listeners<DocumentEventMap>,
  options?: AddEventListenerOptions,
): () => void
export function listen(
  target: HTMLElement,
  listeners: Listeners<HTMLElementEventMap>,
  options?: AddEventListenerOptions,
): () => void
export function listen(target: EventTarget, listeners: object, options?: AddEventListenerOptions): () => void {
  const entries = Object.entries(listeners) as [string, (event: Event) => void][]
  for (const [name, listener] of entries) target.addEventListener(name, listener, options)
  return () => {
    for (const [name, listener] of entries) target.removeEventListener(name, listener, options)
  }
}
