import { type Line, type Phrase, part } from './phrases'

export interface Cell extends Phrase {
  readonly as: 'heading' | 'row' | 'column'
}

/**
 * What the lines of a table say, each figure with the name of its column: "North" above "Q1 120" and "Q2 135". A table of two
 * columns is a list of pairs.
 */
export function tableIn(lines: readonly Line[]): readonly Cell[] | undefined {
  const rows = lines.map((line) => cellsOf(line))
  const [first = [], second = []] = rows
  if (rows.length < 2 || rows.some((cells) => cells.length < 2)) return undefined
  const isNamed =
    !first.some(({ text }) => /\d/.test(text.replace(/^\p{L}+\d$/u, ''))) &&
    second.slice(-1).some(({ text }) => /\d/.test(text))
  const columns = isNamed ? first : []
  return rows.flatMap((cells, index): readonly Cell[] => {
    const [name, first, ...others] = cells as [Phrase, Phrase, ...Phrase[]]
    if (isNamed && index === 0) return cells.map((cell) => ({ ...cell, as: 'column' }))
    if (others.length === 0) return [{ ...name, text: `${name.text} ${first.text}`, to: first.to, as: 'row' }]
    return [
      { ...name, as: 'heading' },
      ...[first, ...others].map((value, place): Cell => {
        const column = columns[place + 1]?.text
        return { ...value, text: column ? `${column} ${value.text}` : value.text, as: 'row' }
      }),
    ]
  })
}

function cellsOf(line: Line): readonly Phrase[] {
  const starts = [0, ...[...line.text.matchAll(/\t/g)].map(({ index }) => index + 1)]
  return starts.map((start, index) => part(line, start, starts[index + 1]))
}
