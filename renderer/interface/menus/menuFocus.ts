import type { KeyboardEvent } from 'react'

/** Where a key leads among `count` items of which the one at `index` has the focus (-1 for none); nothing for other keys. */
function nextMenuIndex(key: string, index: number, count: number): number | undefined {
  if (count === 0) return undefined
  switch (key) {
    case 'ArrowDown':
      return (index + 1) % count
    case 'ArrowUp':
      return index < 0 ? count - 1 : (index - 1 + count) % count
    case 'Home':
      return 0
    case 'End':
      return count - 1
    default:
      return undefined
  }
}

/** The rows of a menu that can take the focus. */
export const menuItems = (menu: Element | null): HTMLElement[] => [
  ...(menu?.querySelectorAll<HTMLElement>('button[role^="menuitem"]:enabled') ?? []),
]

/** The choice that is in force, where a menu begins. */
export const isChosen = (item: Element): boolean => item.matches('[role="menuitemradio"][aria-checked="true"]')

/** Moves the focus among `items` as a menu does; false for a key that doesn't move. */
export function moveFocus(key: string, items: readonly HTMLElement[]): boolean {
  // Not by the document's active element, which knows nothing of what lies in a shadow root.
  const focused = items.findIndex((item) => item.matches(':focus'))
  const index = nextMenuIndex(key, focused, items.length)
  if (index === undefined) return false
  items[index]?.focus()
  return true
}

/** What lies around a menu, such as a composer that stops the agent, must not hear a key that the menu took. */
export function takeKey(event: KeyboardEvent): void {
  event.preventDefault()
  event.stopPropagation()
}

/** The keys of a plain menu: Escape and Tab leave it, others move the focus. */
export function handleMenuKey(event: KeyboardEvent, menu: Element | null, onLeave: () => void): void {
  if (event.key === 'Escape' || event.key === 'Tab') onLeave()
  else if (!moveFocus(event.key, menuItems(menu))) return
  takeKey(event)
}
