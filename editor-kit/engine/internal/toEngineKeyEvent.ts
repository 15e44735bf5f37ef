export interface KeyRecord {
  readonly key: number
  readonly characters: string
  readonly shiftIsHeld: boolean
  /** Meta or Control. */
  readonly commandIsHeld: boolean
  readonly optionIsHeld: boolean
  /** Wall-clock milliseconds. */
  readonly timestamp: number
}

/** Keys that the engine acts on; they type nothing. */
const controlKeys: Readonly<Record<string, number>> = {
  ARROWLEFT: 36,
  ARROWRIGHT: 37,
  ARROWUP: 38,
  ARROWDOWN: 39,
  BACKSPACE: 40,
  ESCAPE: 43,
  DELETE: 44,
  TAB: 45,
  CONTROL: 46,
  ALT: 47,
  SHIFT: 48,
  DEAD: 255,
}

const otherKey = 255
const lineSeparator = '\u2028'

type PressedKey = Pick<KeyboardEvent, 'key' | 'shiftKey' | 'metaKey' | 'ctrlKey' | 'altKey'>

/** The engine's record of a key event: its own key codes, and the text that the key types. */
export function toEngineKeyEvent(event: PressedKey): KeyRecord {
  return {
    ...keyAndCharacters(event),
    shiftIsHeld: event.shiftKey,
    commandIsHeld: event.metaKey || event.ctrlKey,
    optionIsHeld: event.altKey,
    timestamp: Date.now(),
  }
}

function keyAndCharacters({ key, shiftKey }: PressedKey): { key: number; characters: string } {
  const name = key.toUpperCase()
  if (/^[0-9]$/.test(name)) return { key: Number(name), characters: key }
  if (/^[A-Z]$/.test(name)) return { key: 10 + name.charCodeAt(0) - 'A'.charCodeAt(0), characters: key }
  if (name === ' ') return { key: 42, characters: key }
  if (name === 'ENTER') return { key: 41, characters: shiftKey ? lineSeparator : '\n' }
  const controlKey = controlKeys[name]
  return controlKey === undefined ? { key: otherKey, characters: key } : { key: controlKey, characters: '' }
}
