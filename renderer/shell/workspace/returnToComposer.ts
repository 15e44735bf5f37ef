import type { RefObject } from 'react'

/** What was pressed may be gone by now, and with it the place of the keyboard: the person goes on where they write. */
export function returnToComposer(composer: RefObject<HTMLTextAreaElement | null>): void {
  if (document.activeElement === document.body) composer.current?.focus({ preventScroll: true })
}
