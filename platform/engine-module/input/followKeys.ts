import type { HeldKeys } from './ModeInput'

const keyOf: Readonly<Record<string, keyof HeldKeys>> = {
  Shift: 'shift',
  Meta: 'command',
  Control: 'command',
  Alt: 'alt',
}

/**
 * The page tells of held keys with the press alone, and a person reaches for them in the middle of a drag. Follows them until the
 * returned function is called; in a script there is no keyboard.
 */
export function followKeys(tell: (key: keyof HeldKeys, isHeld: boolean) => void): () => void {
  if (typeof window === 'undefined') return () => {}
  const follow = ({ key, type }: KeyboardEvent) => {
    const held = keyOf[key]
    if (held) tell(held, type === 'keydown')
  }
  window.addEventListener('keydown', follow, true)
  window.addEventListener('keyup', follow, true)
  return () => {
    window.removeEventListener('keydown', follow, true)
    window.removeEventListener('keyup', follow, true)
  }
}
