import { ownValue } from 'basics/records'
import { isApplePlatform } from './platform'

/**
 * The canonical text of one key press: its modifiers in this order, then exactly one key, such as `Mod+Shift+z`. `Mod` is the
 * platform's primary modifier: command on Apple platforms, control elsewhere.
 */
const modifierOrder = ['Mod', 'Meta', 'Control', 'Alt', 'Shift']

const keyAliases: Readonly<Record<string, string>> = {
  cmd: 'Meta',
  command: 'Meta',
  win: 'Meta',
  super: 'Meta',
  meta: 'Meta',
  ctrl: 'Control',
  control: 'Control',
  opt: 'Alt',
  option: 'Alt',
  alt: 'Alt',
  shift: 'Shift',
  mod: 'Mod',
  cmdorctrl: 'Mod',
  esc: 'Escape',
  ' ': 'Space',
  space: 'Space',
  spacebar: 'Space',
  return: 'Enter',
  del: 'Delete',
}

const aliasOf = (name: string) => ownValue(keyAliases, name.toLowerCase())

/** Single characters in lower case, other names as they are written; "" for none. */
function normalizeKeyName(name: string): string {
  const trimmed = name.trim()
  return aliasOf(name) ?? aliasOf(trimmed) ?? ([...trimmed].length === 1 ? trimmed.toLowerCase() : trimmed)
}

export function parseShortcutCombo(text: string): string {
  const parts = text.split('+')
  // The key "+" stands between two separators that have nothing else around them.
  const endsInPlus = parts.length > 1 && parts.at(-1) === '' && parts.at(-2) === ''
  const names = parts.map(normalizeKeyName).filter(Boolean)
  const keys = names.filter((name) => !modifierOrder.includes(name))
  if (endsInPlus) keys.push('+')
  if (keys.length !== 1) throw new Error(`Invalid key combo "${text}": expected exactly one non-modifier key.`)
  return [...modifierOrder.filter((modifier) => names.includes(modifier)), ...keys].join('+')
}

/** Several combos, one after the other, in the canonical form of each. */
export function normalizeShortcutSequence(text: string): string {
  if (text.trim() === '') return 'Space'
  return text.trim().split(/\s+/).map(parseShortcutCombo).join(' ')
}

/**
 * The key by what is written on it. Where that is neither letter nor digit, as on keyboards of other scripts, its place on the
 * usual one counts too. A modifier alone is no combo.
 */
export function eventShortcutCombos(event: PressedKey): string[] {
  const held = modifiersOf(event)
  const name = normalizeKeyName(event.key)
  const [, letter, digit] = /^(?:Key([A-Z])|Digit([0-9]))$/.exec(event.code) ?? []
  const place = /^[a-z\d]$/.test(name) ? undefined : (letter?.toLowerCase() ?? digit)
  const keys = [modifierOrder.includes(name) ? undefined : name, place].filter(Boolean)
  return [...new Set(keys.map((key) => canonical([...held, key].join('+'))))]
}

/** Whether the key marks all of a text, also on keyboards that write no A. With Alt it may write another letter. */
export const isSelectAll = (event: PressedKey): boolean =>
  (event.ctrlKey || event.metaKey) && !event.altKey && eventShortcutCombos(event).some((combo) => combo.endsWith('+a'))

type PressedKey = Pick<KeyboardEvent, 'key' | 'code' | 'metaKey' | 'ctrlKey' | 'altKey' | 'shiftKey'>

function modifiersOf({ metaKey, ctrlKey, altKey, shiftKey }: PressedKey): string[] {
  const apple = isApplePlatform()
  const held = {
    Mod: apple ? metaKey : ctrlKey,
    Control: apple && ctrlKey,
    Meta: !apple && metaKey,
    Alt: altKey,
    Shift: shiftKey,
  }
  return Object.entries(held).flatMap(([modifier, isHeld]) => (isHeld ? [modifier] : []))
}

function canonical(combo: string): string {
  try {
    return parseShortcutCombo(combo)
  } catch {
    return combo
  }
}
