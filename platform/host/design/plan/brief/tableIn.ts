import { anyOf } from './briefText'
import type { Entry } from './ledger'
import { linesIn, type Phrase } from './phrases'

const and = ',? (?:and|und|&) '
/** "Bath, kitchen, hall", "We're Tom, Aisha and Leo" */
const wordsInRow = new RegExp(
  `(?<=^|[:.?!] |\\n|are |['’]re |sind )\\p{L}+(?:, \\p{L}+)+(?:, |${and})\\p{L}+(?=[.,!?\\n]|$|${and})`,
  'giu',
)

/** Who does what: as many chores as people are shared out in their order. */
function rotaIn(brief: string): readonly Entry[] {
  if (!anyOf('rota|(?:putz|dienst)plan').test(brief)) return []
  const [chores, people] = brief.matchAll(wordsInRow)
  if (!chores || !people) return []
  const [rows = [], names = []] = [chores, people].map(([row]) => row.split(new RegExp(`${and}|, `)))
  const whole = { from: chores.index, to: people.index + people[0].length, section: -1, isItem: true }
  return rows.length === names.length
    ? rows.map((chore, place) => ({ ...whole, text: `${chore}: ${names[place]}`, fate: 'row' }))
    : []
}

/** A table that was copied along: "Region Q1 Q2" above "North 120 135" says "Q1 120" and "Q2 135" of the north. */
export function tableIn(brief: string): readonly Entry[] {
  const [header, ...rows] = linesIn(brief).filter(({ text }) => text.includes('\t'))
  const names = header?.text.split('\t') ?? []
  const isTable =
    names.length > 2 && rows.length > 0 && rows.every(({ text }) => text.split('\t').length === names.length)
  if (!header || !isTable) return rotaIn(brief)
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
