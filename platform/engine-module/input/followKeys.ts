import type { HeldKeys } from './ModeInput'

const keyOf: Readonly<Record<string, keyof HeldKeys>> = {
  Shift: 'shift',
  Meta: 'command',
  Control: 'command',
  Alt: 'alt',
}

interface Keys {
  hold(key: keyof HeldKeys, isHeld: boolean): void
  /** True when nobody else is to have it. */
  escape(): boolean
}

/**
 * The page tells of held keys with the press alone, and a person reaches for them in the middle of a drag. Follows them until the
 * returned function is called; in a script there is no keyboard.
 */
export function followKeys(keys: Keys): () => void {
  if (typeof window === 'undefined') return () => {}
  const follow = (event: KeyboardEvent) => {
    const { key, type } = event
    const held = keyOf[key]
    if (held) keys.hold(held, type === 'keydown')
    if (key !== 'Escape' || type !== 'keydown' || !keys.escape()) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  window.addEventListener('keydown', follow, true)
  window.addEventListener('keyup', follow, true)
  return () => {
    window.removeEventListener('keydown', follow, true)
    window.removeEventListener('keyup', follow, true)
  }
}
