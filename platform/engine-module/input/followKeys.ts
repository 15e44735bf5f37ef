import type { HeldKeys } from './ModeInput'

const keyOf: Readonly<Record<string, keyof HeldKeys>> = {
  Shift: 'shift',
  Meta: 'command',
  Control: 'command',
  Alt: 'alt',
}

interface Keys {
  hold(keys: Partial<HeldKeys>): void
  /** Escape, or the key that undoes. True when nobody else is to have it. */
  takeBack(): boolean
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
    if (held) keys.hold({ [held]: type === 'keydown' })
    const takesBack = key === 'Escape' || ((event.ctrlKey || event.metaKey) && key.toLowerCase() === 'z')
    if (!takesBack || type !== 'keydown' || !keys.takeBack()) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  // Another window hears of it when they are let go.
  const forget = () => keys.hold({ shift: false, command: false, alt: false })
  window.addEventListener('blur', forget)
  window.addEventListener('keydown', follow, true)
  window.addEventListener('keyup', follow, true)
  return () => {
    window.removeEventListener('blur', forget)
    window.removeEventListener('keydown', follow, true)
    window.removeEventListener('keyup', follow, true)
  }
}
