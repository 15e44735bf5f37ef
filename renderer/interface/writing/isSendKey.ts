import type { KeyboardEvent as ReactKeyboardEvent } from 'react'

type KeyPress = Pick<KeyboardEvent, 'key' | 'shiftKey' | 'isComposing' | 'keyCode'>

/** Some input methods report the Enter that accepts their suggestion with this code alone. */
const composingCode = 229

/** Enter sends; Shift+Enter is a new line, and an Enter within an input method belongs to that. */
export const isSendKey = ({ key, shiftKey, isComposing, keyCode }: KeyPress): boolean =>
  key === 'Enter' && !shiftKey && !isComposing && keyCode !== composingCode

/** Sends what is written in a field. A key held down would send a refused message again and again. */
export function sendByKey(event: ReactKeyboardEvent, send: () => void): void {
  if (!isSendKey(event.nativeEvent)) return
  event.preventDefault()
  if (!event.repeat) send()
}
