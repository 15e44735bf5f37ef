/** The language in which the interface's shortcuts are written, such as `Mod+Shift+z`, `Escape` or `ArrowDown`. */
export const modifierNames = ['Mod', 'Control', 'Meta', 'Alt', 'Shift'] as const
type Modifier = (typeof modifierNames)[number]

const modifierAliases: Readonly<Record<string, Modifier>> = {
  ...Object.fromEntries(modifierNames.map((name) => [name.toLowerCase(), name])),
  ctrl: 'Control',
  command: 'Meta',
  cmd: 'Meta',
  option: 'Alt',
}

const namedKeyAliases: Readonly<Record<string, string>> = {
  esc: 'Escape',
  enter: 'Enter',
  return: 'Enter',
  space: ' ',
  tab: 'Tab',
  backspace: 'Backspace',
  del: 'Delete',
  delete: 'Delete',
  up: 'ArrowUp',
  down: 'ArrowDown',
  left: 'ArrowLeft',
  right: 'ArrowRight',
  pageup: 'PageUp',
  pagedown: 'PageDown',
  home: 'Home',
  end: 'End',
  ins: 'Insert',
  insert: 'Insert',
  plus: '+',
}

/** The physical keys that a punctuation mark also stands for, whatever the keyboard's layout writes with them. */
const punctuationCodes: Readonly<Record<string, readonly string[]>> = {
  '-': ['Minus', 'NumpadSubtract'],
  '+': ['NumpadAdd'],
  '=': ['Equal', 'NumpadEqual'],
  '.': ['Period', 'NumpadDecimal'],
  ',': ['Comma'],
  ';': ['Semicolon'],
  "'": ['Quote'],
  '[': ['BracketLeft'],
  ']': ['BracketRight'],
  '\\': ['Backslash'],
  '/': ['Slash', 'NumpadDivide'],
  '`': ['Backquote'],
  '*': ['NumpadMultiply'],
}

const platform = typeof navigator === 'undefined' ? '' : navigator.platform

/** What `Mod` means on this machine. */
export const platformModKey = /Mac|iPod|iPhone|iPad/.test(platform) ? 'Meta' : 'Control'

/** A combination as people write it (`ctrl+shift+esc`) in the form that is matched (`Control+Shift+Escape`). */
export function normalizeShortcutKeys(text: string): string {
  const parts = text.split('+').map((part) => part.trim())
  const last = parts.pop() ?? ''
  // What ends in "+" means the plus key.
  const key = last || (parts.length > 0 ? '+' : '')
  const modifiers = parts.filter(Boolean).map((name) => modifierAliases[name.toLowerCase()] ?? name)
  return [...modifiers, key.length === 1 ? key : (namedKeyAliases[key.toLowerCase()] ?? key)].join('+')
}

// What follows the "+" may itself be a blank: the space bar.
const modifierPrefix = new RegExp(`^(${modifierNames.join('|')})\\s*\\+(?:\\s+(?=\\S))?`)

interface Combination extends Record<`${'ctrl' | 'meta' | 'alt' | 'shift'}Key`, boolean> {
  readonly key: string
  /** The physical keys that it means. */
  readonly codes: readonly string[]
  /** Whether its place on the keyboard is all that counts. */
  readonly isPlace: boolean
}

const parsed = new Map<string, Combination>()

function parseCombination(text: string): Combination {
  const known = parsed.get(text)
  if (known) return known
  const modifiers = new Set<string>()
  let key = text
  for (let prefix = modifierPrefix.exec(key); prefix; prefix = modifierPrefix.exec(key)) {
    const [written, modifier = ''] = prefix
    modifiers.add(modifier === 'Mod' ? platformModKey : modifier)
    key = key.slice(written.length)
  }
  const place = /^[a-z]$/.test(key) ? `Key${key.toUpperCase()}` : /^\d$/.test(key) && `Digit${key}`
  const combination = {
    ctrlKey: modifiers.has('Control'),
    metaKey: modifiers.has('Meta'),
    altKey: modifiers.has('Alt'),
    shiftKey: modifiers.has('Shift'),
    key: key === 'Space' ? ' ' : key,
    codes: place ? [place] : (punctuationCodes[key] ?? []),
    isPlace: !!place,
  }
  parsed.set(text, combination)
  return combination
}

/**
 * Whether a key press is the combination: exactly its modifiers, letters and digits by their place on the keyboard. The names of
 * modifiers count to the letter; what others have written goes through `normalizeShortcutKeys` first.
 */
export function matchesShortcut(event: KeyboardEvent, combination: string): boolean {
  const { ctrlKey, metaKey, altKey, shiftKey, key, codes, isPlace } = parseCombination(combination)
  if (!codes.includes(event.code) && (isPlace || event.key !== key)) return false
  return (
    event.ctrlKey === ctrlKey && event.metaKey === metaKey && event.altKey === altKey && event.shiftKey === shiftKey
  )
}
