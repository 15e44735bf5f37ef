import type { Account } from 'renderer/bridge'

/** Up to two letters for the person's picture: of their first two names, or of an e-mail address and its domain. */
export function accountInitials({ name, email }: Pick<Account, 'name' | 'email'>): string {
  const text = name || email || ''
  const words = text.split(/[\s@.]+/).filter((word) => word !== '')
  const letters = words.length > 1 ? words.slice(0, 2).map((word) => [...word][0]) : [...(words[0] ?? '')].slice(0, 2)
  return letters.join('').toUpperCase()
}
