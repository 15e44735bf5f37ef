/** The last part of a path of either system; the whole text when it has none. */
export const baseName = (path: string): string =>
  path
    .split(/[\\/]/)
    .filter((segment) => segment !== '')
    .at(-1) ?? path

export const stripExtension = (name: string): string => name.replace(/\.[^.]+$/, '')

/** Up to two letters for a person's avatar, from a name or an e-mail address. */
export function userInitials(name: string | null | undefined): string {
  const pieces = (name ?? '')
    .split('@', 1)[0]!
    .split(/[\s._-]+/)
    .filter((piece) => piece !== '')
  const letters = pieces.length > 1 ? [pieces[0]!, pieces.at(-1)!] : pieces
  return letters.map((piece) => firstCharacter(piece).toUpperCase()).join('') || '?'
}

const firstCharacter = (text: string): string => String.fromCodePoint(text.codePointAt(0)!)
