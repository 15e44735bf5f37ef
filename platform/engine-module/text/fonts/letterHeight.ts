import type { Font } from 'opentype.js'

const usual = { H: 0.7, x: 0.5 } as const

/** How high capitals or small letters are, in the font's units. A third of all free fonts don't say it, and then a letter is measured. */
export function letterHeight(font: Font, letter: keyof typeof usual): number {
  const { sCapHeight, sxHeight } = font.tables.os2
  const stated = letter === 'H' ? sCapHeight : sxHeight
  if (stated) return stated
  const { commands } = font.getPath(letter, 0, 0, font.unitsPerEm)
  const top = Math.min(0, ...commands.flatMap((command) => ('y' in command ? command.y : [])))
  return -top || usual[letter] * font.unitsPerEm
}
