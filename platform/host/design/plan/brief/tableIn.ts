import { anyOf } from './briefText'
import type { Entry } from './ledger'
import { linesIn } from './phrases'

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
  const lines = linesIn(brief).filter(({ text }) => text.includes('\t'))
  const [names = [], ...rows] = lines.map(({ text }) => text.split('\t'))
  if (rows.length === 0 || names.length < 3 || rows.some(({ length }) => length !== names.length)) return rotaIn(brief)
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
