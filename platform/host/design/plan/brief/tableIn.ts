import type { Entry } from './ledger'
import { linesIn } from './phrases'

/** A table that was copied along: "Region Q1 Q2" above "North 120 135" says "Q1 120" and "Q2 135" of the north. */
export function tableIn(brief: string): readonly Entry[] {
  const lines = linesIn(brief).filter(({ text }) => text.includes('\t'))
  const [names = [], ...rows] = lines.map(({ text }) => text.split('\t'))
  if (rows.length === 0 || names.length < 3 || rows.some(({ length }) => length !== names.length)) return []
  // Sections of their own count downwards.
  return lines.flatMap((line, section): readonly Entry[] => {
    if (section === 0) return [{ ...line, fate: 'told', section }]
    return line.text.split('\t').map((value, column): Entry => {
      const isName = column === 0
      return {
        ...line,
        text: isName ? value : `${names[column]} ${value}`,
        fate: isName ? 'heading' : 'row',
        section: -section,
      }
    })
  })
}
