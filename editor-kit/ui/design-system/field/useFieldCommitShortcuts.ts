/*
 * Offers Enter and Escape to the shortcut system and turns each into an event for `send`, so
 * committing or discarding is left to whoever receives it. While `enabled` is false it passes null
 * instead of a list of shortcuts.
 */
import type { RefObject } from 'react'
import { isFocusInside, useKeyboardShortcuts } from '../keyboard'

interface FieldCommitShortcuts {
  readonly enabled: boolean
  readonly elementRef: RefObject<HTMLElement | null>
  readonly isDrafted: () => boolean
  readonly send: (event: { type: 'enter.pressed' } | { type: 'escape.pressed' }) => void
  /** What one edits here. */
  readonly what: 'value' | 'text'
}

/** Enter and Escape of a field that holds a draft until it is confirmed. */
export function useFieldCommitShortcuts({ enabled, elementRef, isDrafted, send, what }: FieldCommitShortcuts): void {
  useKeyboardShortcuts(
    enabled
      ? [
          {
            keys: 'Enter',
            description: `Commit the typed ${what} and leave the field (Enter)`,
            // Needs no draft, unlike Escape, because Enter also serves to leave a field that was
            // not changed.
            when: () => isFocusInside(elementRef),
            run: () => send({ type: 'enter.pressed' }),
          },
          {
            keys: 'Escape',
            description: `Discard the typed ${what} (Escape)`,
            // Without a draft this does not apply, as there is nothing to discard.
            when: () => isFocusInside(elementRef) && isDrafted(),
            run: () => send({ type: 'escape.pressed' }),
          },
        ]
      : null,
  )
}
