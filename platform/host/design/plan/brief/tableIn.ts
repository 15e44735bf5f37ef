import type { Entry } from './ledger'
import type { Phrase } from './reading/wordsOf'

/** A table that was copied along: "Region Q1 Q2" above "North 120 135" says "Q1 120" and "Q2 135" of the north. */
export function tableIn(brief: string): readonly Entry[] {
  const [header, ...rows] = [...brief.matchAll(/.*\t.*/g)].map(({ 0: text, index }) => ({
    text,
    from: index,
    to: index + text.length,
  }))
  const names = header?.text.split('\t') ?? []
  const isTable =
    names.length > 2 && rows.length > 0 && rows.every(({ text }) => text.split('\t').length === names.length)
  if (!header || !isTable) return []
  const valuesOf = (row: Phrase, place: number): readonly Entry[] =>
    row.text.split('\t').map((value, column) => {
      // Sections of their own count downwards.
      const entry = { ...row, section: -1 - place }
      return column === 0
        ? { ...entry, text: value, fate: 'heading' }
        : { ...entry, text: `${names[column]} ${value}`, fate: 'row' }
    })
  return [{ ...header, fate: 'told', section: 0 }, ...rows.flatMap(valuesOf)]
}
