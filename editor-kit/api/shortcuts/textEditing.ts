/*
 * Sorts canonical combo texts, such as `Mod+Shift+z`, by what a text field does with them. The
 * lists are built once at load and compared as exact strings, so a combo must already have its
 * modifiers in the canonical order. The platform is asked at each call and picks between `onApple`
 * and `elsewhere`.
 */
import { isMacPlatform } from './platform'

const arrows = ['ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown']
const sideways = ['ArrowLeft', 'ArrowRight']
const jumps = ['Home', 'End']
const pages = ['PageUp', 'PageDown']

const pressed = (modifiers: string, keys: readonly string[]) => keys.map((key) => `${modifiers}+${key}`)
const alsoShifted = (keys: readonly string[]) => [...keys, ...pressed('Shift', keys)]

const history = ['Mod+z', 'Mod+Shift+z', 'Mod+y']

const everywhere = [
  ...alsoShifted([...arrows, ...jumps, ...pages, 'Enter', 'Tab']),
  'Backspace',
  'Delete',
  'Escape',
  ...pressed('Mod', ['a', 'c', 'x', 'v']),
  'Mod+Shift+v',
  ...history,
]

const onApple = [
  ...pressed('Mod', [...arrows, 'Backspace']),
  ...pressed('Mod+Shift', arrows),
  ...pressed('Alt', [...sideways, 'Backspace', 'Delete']),
  ...pressed('Alt+Shift', sideways),
]

const elsewhere = [
  ...pressed('Mod', [...arrows, ...jumps, 'Backspace', 'Delete']),
  ...pressed('Mod+Shift', [...arrows, ...jumps]),
]

/**
 * The `u` flag makes `.` one whole code point. `a` and `Shift+a` match; `Mod+a` and `Enter` don't.
 */
export const isCharacterCombo = (combo: string): boolean => /^(Shift\+)?(.|Space)$/u.test(combo)

/** It undoes or redoes. */
export const isHistoryCombo = (combo: string): boolean => history.includes(combo)

/** A text field uses the combo itself. */
export function isTextEditingCombo(combo: string): boolean {
  return (
    isCharacterCombo(combo) || everywhere.includes(combo) || (isMacPlatform() ? onApple : elsewhere).includes(combo)
  )
}

/** It moves or deletes, so that not even a shortcut of the field's own may take it. */
export function isNavigationEditingCombo(combo: string): boolean {
  // Modifiers don't count: `Alt+Shift+ArrowLeft` gives `ArrowLeft`. Without a `+` the index is -1
  // + 1 = 0, which keeps the whole text.
  const key = combo.slice(combo.lastIndexOf('+') + 1)
  return [...arrows, ...jumps, ...pages, 'Backspace', 'Delete'].includes(key)
}
