import { textBefore } from 'basics/words'

/** The last part of a path of either system; the whole text when it has none. */
export const baseName = (path: string): string =>
  path
    .split(/[\\/]/)
    .filter((segment) => segment !== '')
    .at(-1) ?? path

export const stripExtension = (name: string): string => name.replace(/\.[^.]+$/, '')

/** Up to two letters for a person's avatar, from a name or an e-mail address. */
export function userInitials(name: string | null | undefined): string {
  const pieces = textBefore(name ?? '', '@')
    .split(/[\s._-]+/)
    .filter((piece) => piece !== '')
  const firstAndLast = pieces.toSpliced(1, pieces.length - 2)
  return firstAndLast.map((piece) => firstCharacter(piece).toUpperCase()).join('') || '?'
}

const firstCharacter = (text: string): string => [...text].slice(0, 1).join('')

/** Stands for the answer to a question that was left out while others of its card were answered. */
export const skippedAnswerText = 'Skipped — no preference.'
