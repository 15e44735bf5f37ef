import { itemAt } from 'basics/lists'
import { itemsIn, masked, part } from './phrases'
import { isPlaced, type ReadPhrase } from './phrasesRead'
import { days } from './wholly'

/** So many things after each other are a list. */
export const fewestListed = 3

/** People who list things say each of them alike. That tells where its row begins, whatever was read between them. */
export function inRows(brief: string, phrases: readonly ReadPhrase[]): readonly ReadPhrase[] {
  const beginning = beginningIn(phrases.filter(isPlaced))
  const runs: ReadPhrase[][] = []
  for (const phrase of phrases) {
    const run = runs.at(-1)
    const last = run?.at(-1)
    const isRow = phrase.fate === 'row' || (phrase.fate === 'headline' && beginning?.test(phrase.text))
    if (run && isRow && last?.fate === 'row' && last.sentence === phrase.sentence) run.push(phrase)
    else runs.push([phrase])
  }
  return runs.flatMap((run) => {
    if (run[0]?.fate !== 'row') return run
    const starts = (beginning && byBeginning(run, beginning)) ?? byMarks(brief, run) ?? byWords(run)
    return starts ? cutAt(brief, run, starts) : run
  })
}

/** How most rows begin that are alike: with a day, or with "week 2" where there is a "week 1". */
function beginningIn(rows: readonly ReadPhrase[]): RegExp | undefined {
  const counted = rows.flatMap(({ text }) => /^\p{L}+(?= 1(?![\d.,]))/u.exec(text) ?? [])
  const beginnings = [days, ...new Set(counted.map((word) => `${word} \\d+`))].map(
    (words) => new RegExp(`^(?:(?:on|from|am|ab) )?(?:${words})(?!\\p{L})`, 'iu'),
  )
  const timesOf = (beginning: RegExp) => rows.filter(({ text }) => beginning.test(text)).length
  const most = Math.max(fewestListed, ...beginnings.map(timesOf))
  return beginnings.findLast((beginning) => timesOf(beginning) === most)
}

/** "Week 1 Jo bath, Mo hall. Week 2 Mo bath, Jo hall" */
function byBeginning(run: readonly ReadPhrase[], beginning: RegExp): readonly number[] | undefined {
  const items = run.flatMap((phrase) => (beginning.test(phrase.text) ? itemsIn(phrase) : [phrase]))
  // "Monday, Friday 10 to 5" is one row.
  const isAlone = (item?: ReadPhrase) => item !== undefined && item.text.replace(beginning, '') === ''
  const rows = items.filter((item, place) => beginning.test(item.text) && !isAlone(items[place - 1]))
  const [first, last] = [rows[0], rows.at(-1)]
  if (!first || !last) return undefined
  // What follows the last of several is no part of it.
  const end = rows.length > 1 ? items.indexOf(last) + Number(isAlone(last)) : items.length
  const others = run.filter((phrase) => phrase.from < first.from || items.indexOf(phrase) > end)
  return [...others, ...rows].map(({ from }) => from)
}

/** Marks that are stronger than a comma. */
const strong = /;(?= )| [|·•] |(?<=\d(?: ?[€$£])?) [—–] (?=\p{L})/gu

/** What stands first in the run, or behind a colon. */
const ofLists = (run: readonly ReadPhrase[]): readonly number[] =>
  run.flatMap(({ list, from }, place) => (list === run[place - 1]?.list ? [] : from))

/** "Riesling, Mosel, 8; Malbec, Mendoza, 9; …" */
function byMarks(brief: string, run: readonly ReadPhrase[]): readonly number[] | undefined {
  const { from } = itemAt(run, 0)
  const marks = [...masked(brief.slice(from, run.at(-1)?.to)).matchAll(strong)]
  const starts = marks.map(({ index, 0: mark }) => from + index + mark.length)
  return marks.length > 1 ? [...ofLists(run), ...starts] : undefined
}

/** "Ali, Ben, Clara, Dora": each is a row, or none of them, unless all have as much: "Ali, tenor", "Clara, alto". */
function byWords(run: readonly ReadPhrase[]): readonly number[] | undefined {
  const items = run.map(itemsIn)
  const all = items.flat()
  const isEven = items.every(({ length }) => length === items[0]?.length)
  if (isEven || all.length <= fewestListed || !all.every(({ text }) => /^\p{L}+(?: \p{L}+)?$/u.test(text)))
    return undefined
  return run.length * 2 > all.length ? all.map(({ from }) => from) : ofLists(run)
}

/** The same words with other beginnings. */
function cutAt(brief: string, run: readonly ReadPhrase[], places: readonly number[]): readonly ReadPhrase[] {
  const starts = places.toSorted((one, other) => one - other)
  return starts.flatMap((from, place) => {
    const next = starts[place + 1] ?? Infinity
    const [own, last] = [run.findLast((each) => each.from <= from), run.findLast((each) => each.from < next)]
    const to = Math.min(next, last?.to ?? next)
    return own ? part({ ...own, fate: 'row', text: brief.slice(from, to), from, to }, 0) : []
  })
}
