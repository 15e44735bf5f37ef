type KeyPress = Pick<KeyboardEvent, 'key' | 'shiftKey' | 'isComposing' | 'keyCode'>

/** Some input methods report the Enter that accepts their suggestion with this code alone. */
const composingCode = 229

/** Enter sends; Shift+Enter is a new line, and an Enter within an input method belongs to that. */
export const isSendKey = ({ key, shiftKey, isComposing, keyCode }: KeyPress): boolean =>
  key === 'Enter' && !shiftKey && !isComposing && keyCode !== composingCode
