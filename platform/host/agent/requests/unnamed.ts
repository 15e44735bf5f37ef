import { consistsOf } from '../../design/plan/brief/wholly'
import type { Value } from '../../design/values/valuesIn'
import { valuesLike } from '../../design/values/writtenLike'
import { askWhetherOn, askWhichChanges, askWhichOfAll } from './doubts'
import type { Edit, Shown } from './Edit'
import {
  type Found,
  foundIn,
  hasWords,
  isSameWord,
  pairOf,
  piecesOf,
  saidOf,
  textsWith,
  textWith,
  valuesOf,
  wordsIn,
} from './Found'
import { asShown } from './grammar'
import { fillers } from './vocabulary'
import { withRepeated, written } from './written'

/** What gives way to new words, where nobody names it. */

const units = [
  'min(?:ute)?s?|minuten|h(?:ou)?rs?|std|stunden?|days?|tage?|weeks?|wochen?|months?|monate?|years?|jahre?',
  'k?g|grams?|gramm|kilos?',
  '[mc]?l|lit(?:re|er)s?',
  '[mck]?m|(?:kilo)?met(?:re|er)[ns]?|miles?',
].map((names) => new RegExp(`(?<!\\p{L})\\d[\\d.,]*[ -]?(?:${names})(?!\\p{L})`, 'giu'))

/** "2 hours" for "90 minutes", "8 people" for "6 people": what is measured or counted in the same way, if there is but one. */
export function measuredAnew(text: string, { rows }: Shown): Edit | undefined {
  const [measure = '', counted] = /^\d[\d.,]* (\p{L}{3,})/u.exec(text) ?? []
  const own = counted ? new RegExp(`(?<![\\d.,])\\d[\\d.,]* ${counted}(?!\\p{L})`, 'giu') : undefined
  const isIn = (unit: RegExp) => (measure || text).replace(unit, '') === '' && rows.some((row) => foundIn(row, unit)[0])
  const unit = [...(own ? [own] : []), ...units].find(isIn)
  const [found, ...others] = unit ? rows.flatMap((row) => foundIn(row, unit)) : []
  return found && !others[0]
    ? { texts: new Map([[found.row.text, textWith(withRepeated(found, text), text)]]) }
    : undefined
}

/** "Lemon peel" for the "orange peel" of a text: as many words that end alike, or of which most are the same. */
export function partAnew(text: string, { rows }: Shown): Edit | undefined {
  const words = wordsIn(text)
  const runs = rows.flatMap((row) => {
    const own = foundIn(row, /[\p{L}\d][\p{L}\d’'-]*/gu)
    return own.slice(words.length - 1).map((last, at) => ({ row, from: own[at]?.from ?? 0, to: last.to }))
  })
  const isLike = (run: Found) => {
    const own = wordsIn(saidOf(run))
    const same = words.filter((word, place) => isSameWord(word, own[place] ?? ''))
    const isHead = (words.at(-1) ?? '').length > 3 && same.at(-1) === words.at(-1)
    return same.length < words.length && (isHead || same.length > words.length / 2)
  }
  const [found, ...others] = words.length > 1 ? runs.filter(isLike) : []
  const said = found?.from === 0 ? asShown(text) : text
  return found && !others[0] ? { texts: new Map([[found.row.text, textWith(found, said)]]) } : undefined
}

/** The text that is most like a new one. */
export function mostAlike(text: string, { rows }: Shown): string | undefined {
  if (rows.length === 1) return `“${rows[0]?.text}”`
  const words = wordsIn(text)
  const share = (said: string) => {
    const own = wordsIn(said)
    return own.filter((word) => hasWords([word], text)).length / Math.max(own.length, words.length)
  }
  const [best] = rows
    .flatMap((row) => {
      const pair = pairOf(row)
      return pair?.leads === 'last' ? pair.first : [row.text, ...piecesOf(row).map(saidOf)]
    })
    .map((said) => ({ said, share: share(said) }))
    .sort((one, other) => other.share - one.share)
  return best && best.share >= 1 / 3 && best.said !== text ? best.said : undefined
}

/** "It’s spelled Lindquist": the one word that the design has in nearly the same letters. */
export function spelled(text: string, { rows }: Shown): Edit | undefined {
  if (wordsIn(text).length > 1) return undefined
  const there = rows.flatMap((row) => foundIn(row, /\p{L}[\p{L}’'-]{2,}/gu))
  const news = foundNames(text).filter((word) => !there.some((each) => saidOf(each) === word))
  const found = news.flatMap((word) => there.flatMap((each) => (isNearly(saidOf(each), word) ? { ...each, word } : [])))
  return new Set(found.map(saidOf)).size === 1
    ? { texts: textsWith(found, (each) => textWith(each, each.word)) }
    : undefined
}
const foundNames = (text: string): readonly string[] => text.match(/\p{Lu}[\p{L}’'-]{2,}/gu) ?? []

/** Two words that are the same but for two letters in one place. */
function isNearly(old: string, word: string): boolean {
  let [start, end] = [0, 0]
  while (start < old.length && old[start] === word[start]) start++
  while (end < old.length - start && old.at(-1 - end) === word.at(-1 - end)) end++
  return start > 0 && Math.max(old.length, word.length) - start - end < 3
}

/** An address, where there was none, may be meant for the page as well. */
export const askWhetherAtAll = (text: string, [value]: readonly Value[], { rows, page }: Shown): Edit | undefined =>
  value && value.kind !== 'number' && valuesLike(value, rows.flatMap(valuesOf)).length === 0
    ? askWhetherOn({ text: asShown(text), page })
    : undefined

/** What the person is asked of new words that nobody can place: the one text that shares a word with them, else all. */
export function askWhatGivesWay(text: string, { rows }: Shown): Edit | undefined {
  const shared = wordsIn(text).filter((word) => word.length > 3 && !consistsOf(word, fillers))
  const alike = rows.flatMap((row) =>
    foundIn(row, /[\p{L}\d-]{4,}/gu).filter((each) =>
      shared.some((word) => isSameWord(word, saidOf(each).toLowerCase())),
    ),
  )
  const [found, ...others] = alike
  const is = found && !others[0] ? written(found, text) : undefined
  if (found && is?.toLowerCase() === found.row.text.toLowerCase()) return undefined
  return found && is ? askWhichChanges([[found.row.text, is]]) : askWhichOfAll(text, rows)
}
