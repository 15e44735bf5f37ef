import { isMacPlatform } from 'editor-kit/api'
import { type KeyRecord, toEngineKeyEvent } from '../internal/toEngineKeyEvent'

/** Keys that edit or move instead of typing. What the others type arrives as input, composed where need be. */
const editingKeys = new Set(['Backspace', 'Delete', 'ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown', 'Enter', 'Tab'])

/** The arrows that lead to the ends of a line, and of the text, with the command key. */
const ends: Readonly<Record<string, readonly [ofLine: string, ofText: string]>> = {
  Home: ['ArrowLeft', 'ArrowUp'],
  End: ['ArrowRight', 'ArrowDown'],
}

/**
 * The engine's record of a key that edits a text, and nothing for any other. The engine goes by words with Option and to the end
 * with Command. Elsewhere Control goes by words, and the ends have keys of their own.
 */
export function toTypingKey(event: KeyboardEvent): KeyRecord | undefined {
  const { key, ctrlKey, shiftKey } = event
  const isMac = isMacPlatform()
  const end = isMac ? undefined : ends[key]?.[ctrlKey ? 1 : 0]
  if (end) return toEngineKeyEvent({ key: end, shiftKey, metaKey: true, ctrlKey: false, altKey: false })
  if (!editingKeys.has(key)) return undefined
  const record = toEngineKeyEvent(event)
  return isMac || !ctrlKey ? record : { ...record, commandIsHeld: false, optionIsHeld: true }
}
