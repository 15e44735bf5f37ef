import { consistsOf } from '../../design/plan/brief/wholly'
import { monthIn } from '../../design/values/calendar'
import { numberFrom, numberWords } from '../../design/values/numbersIn'
import { type Value, valuesIn } from '../../design/values/valuesIn'
import { valuesLike } from '../../design/values/writtenLike'
import { askWhetherOn, askWhichChanges, askWhichOfAll } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import {
  type Found,
  foundIn,
  hasWords,
  isSameWord,
  pairOf,
  pieceAround,
  piecesOf,
  saidOf,
  textsWith,
  textWith,
  valuesOf,
  whole,
  wordsIn,
} from './Found'
import { asShown, bare, isQuoted, unquoted } from './grammar'
import { isNamedByRole, kindOfText, pronouns, textsMeant, thingsNamed } from './meant'
import { kindsHinted, newValues } from './newValues'
import type { Order } from './Order'
import { overlaps } from './partsOf'
import { besideValues, every, fillers, prepositions } from './vocabulary'
import { whereIn } from './whereIn'
import { isForPage } from './words'
import { written } from './written'

/** "Early Bus" for "Late Bus", £9 for the soup, another title: new words for those that give way, which may be named in part, by the way, or not at all. */
export const rewording: Reader = (order, shown) => {
  const text = inDigits(unquoted(order.text))
  if (!text || (!isQuoted(order.text) && !isForPage(text))) return undefined
  const { about, where, besides, said } = order
  const values = valuesSaid(text, order)
  const isValue = values.length > 0 && consistsOf(without(text, values), besideValues, fillers)
  // The title names the design as a whole.
  const [, ...rows] = shown.rows
  const isThere = (word: string) => rows.some((row) => hasWords([word], row.text, row.heading ?? ''))
  const valued = (context: string) => newValues(values, thingsNamed(context, shown.rows).filter(isThere), said, shown)
  const measured = values.every(({ kind }) => kind === 'number') ? measuredAnew(text, shown) : undefined
  if (measured) return measured
  // "Her name is Layla"
  if (about && /name$/i.test(about)) return spelled(text, shown) ?? exchanged(about, order, shown)
  if (about && !pronouns.test(about))
    return (
      (isValue && (values.length > 1 || !isOfKind(values, about, shown))
        ? undefined
        : exchanged(about, order, shown)) ??
      valued(about) ??
      spelled(text, shown)
    )
  if (monthIn(text) !== undefined && !/ /.test(text)) return exchanged('month', order, shown)
  // "Call it Book Fair", "start with “Puncture?”"
  const isTitle = naming.test(besides) || (whereIn(where).distance === 0 && !whereIn(where).beside)
  if (isTitle) return exchanged('title', order, shown)
  // "It’s Priya on that number" isn't the number.
  const isNoValue = (each: Found) => !valuesOf(each.row).some(overlaps(each))
  const role = besides
    .match(/\p{L}{4,}/gu)
    ?.find((word) => isNamedByRole(word, shown) && (isValue || textsMeant(word, shown).every(isNoValue)))
  return (
    spelled(text, shown) ??
    (isValue ? valued(besides) : undefined) ??
    (role ? exchanged(role, order, shown) : undefined) ??
    exchanged(mostAlike(text, shown), order, shown) ??
    (isValue ? askWhetherAtAll(text, values, shown) : askWhatGivesWay(text, shown))
  )
}
const units = [
  'min(?:ute)?s?|minuten|h(?:ou)?rs?|std|stunden?|days?|tage?|weeks?|wochen?|months?|monate?|years?|jahre?',
  'k?g|grams?|gramm|kilos?',
  '[mc]?l|lit(?:re|er)s?',
  '[mck]?m|(?:kilo)?met(?:re|er)s?|miles?',
].map((names) => new RegExp(`(?<!\\p{L})\\d[\\d.,]*[ -]?(?:${names})(?!\\p{L})`, 'giu'))

/** "2 hours" for "90 minutes", "8 people" for "6 people": what is measured or counted in the same way, if there is but one. */
function measuredAnew(text: string, { rows }: Shown): Edit | undefined {
  const [, counted] = /^\d[\d.,]* (\p{L}{3,})$/u.exec(text) ?? []
  const own = counted ? new RegExp(`(?<![\\d.,])\\d[\\d.,]* ${counted}(?!\\p{L})`, 'giu') : undefined
  const unit = [own, ...units].find(
    (each) => each && text.replace(each, '') === '' && rows.some((row) => foundIn(row, each)[0]),
  )
  const [found, ...others] = unit ? rows.flatMap((row) => foundIn(row, unit)) : []
  return found && !others[0] ? { texts: new Map([[found.row.text, textWith(found, text)]]) } : undefined
}

/** An address, where there was none, may be meant for the page as well. */
const askWhetherAtAll = (text: string, [value]: readonly Value[], { rows, page }: Shown): Edit | undefined =>
  value && value.kind !== 'number' && valuesLike(value, rows.flatMap(valuesOf)).length === 0
    ? askWhetherOn({ text: asShown(text), page })
    : undefined

/** What the person is asked of new words that nobody can place: the one text that shares a word with them, else all. */
function askWhatGivesWay(text: string, { rows }: Shown): Edit {
  const shared = wordsIn(text).filter((word) => word.length > 3 && !consistsOf(word, fillers))
  const alike = rows.flatMap((row) =>
    foundIn(row, /[\p{L}\d-]{4,}/gu).filter((each) =>
      shared.some((word) => isSameWord(word, saidOf(each).toLowerCase())),
    ),
  )
  const [found, ...others] = alike
  const is = found && !others[0] ? written(found, text) : undefined
  return found && is ? askWhichChanges([[found.row.text, is]]) : askWhichOfAll(text, rows)
}

/** "Two pounds" */
const inDigits = (text: string): string => text.replace(counted, (word) => `${numberFrom(word)}`)
const counted = new RegExp(`^(?:${numberWords})(?= (?:pounds?|quid|dollars?|euros?|franken|cents?|pence)$)`, 'iu')
const naming = /(?<!\p{L})(?:(?:re)?name|call|(?:be)?nenn\p{L}*)(?!\p{L})/iu

/** "On the 25th": what stands before a number may tell what it is. */
function valuesSaid(text: string, { said, about }: Order): readonly Value[] {
  const from = said.indexOf(text)
  const found = from < 0 ? [] : valuesIn(said).filter(overlaps({ from, to: from + text.length }))
  // "Change 12 to 14" names no hours.
  if (about && found.some((value) => value.text.includes(about))) return valuesIn(text)
  return found.length > 0 ? found : valuesIn(text)
}
/** A value may say a bit more than the words that were marked: "1.9." */
const without = (text: string, values: readonly Value[]): string =>
  values.reduce((rest, value) => (value.text.includes(rest) ? '' : rest.replace(value.text, ' ')), text)

/** Whether there is such a value where something is named. "Boxing is on Monday now" leaves the boxing. */
function isOfKind([value]: readonly Value[], about: string, shown: Shown): boolean {
  const isLike = (values: readonly Value[]) => value !== undefined && valuesLike(value, values).length > 0
  return (
    isLike(valuesIn(about)) ||
    textsMeant(about, shown).some(
      (each) => /^\d+$/.test(saidOf(each)) || isLike(valuesOf(each.row).filter(overlaps(each))),
    )
  )
}

function exchanged(said: string | undefined, order: Order, shown: Shown): Edit | undefined {
  if (!said) return undefined
  const old = said.replace(kindOfText, '')
  const text = completed(unquoted(order.text), old)
  const [value] = valuesIn(text)
  const isRole = isNamedByRole(old, shown)
  const named = textsMeant(old, shown).map((each) => (isQuoted(old) ? each : behindLabel(each, old, text)))
  // Of "the hours" some may be single ones.
  const kindOf = (each: Found & Partial<Value>) => each.kind ?? valuesIn(saidOf(each))[0]?.kind
  const alike = named.filter((each) => kindOf(each) === value?.kind)
  // "We finish at 3, not 2", where something costs £2
  const kinds = named.length > 1 ? kindsHinted(order.said) : []
  const likely = named.filter((each) =>
    valuesOf(each.row)
      .filter(overlaps(each))
      .some(({ kind }) => kinds.includes(kind)),
  )
  const found = value && alike.length > 0 ? alike : likely.length > 0 ? likely : named
  const isExact = isRole || isQuoted(old) || found.every((each) => isWord(each, old))
  const [first] = found
  // "Free entry" stands for all prices of a line.
  const isWhole = isRole && value?.text !== text && found.length > 1 && found.every(({ row }) => row === first?.row)
  const meant = isWhole && first ? [whole(first.row)] : isExact ? found : found.map(pieceAround)
  const changes = meant.flatMap((each): readonly Change[] => {
    const is = written(each, text)
    return is && is !== each.row.text ? [[each.row.text, is]] : []
  })
  if (changes.length === 0 || changes.length < meant.length) return undefined
  // A name may stand in many places; of two prices nobody can tell which one is meant.
  const isOne =
    order.said.search(every) >= 0 || meant.length === 1 || (new Set(meant.map(saidOf)).size === 1 && !/\d/.test(text))
  const isClear = isExact || isQuoted(order.text) || value?.text === text || found.every((each) => isAll(each, old))
  return isOne && isClear
    ? { texts: textsWith(meant, (each) => written(each, text) ?? each.row.text) }
    : askWhichChanges(changes)
}

type Change = readonly [was: string, is: string]

/** "Weg 3" is to be "5", which is "Weg 5". */
function completed(text: string, old: string): string {
  const start = /^\d+$/.test(text) ? /^(.*\D )\d+$/.exec(bare(old))?.[1] : undefined
  return `${start ?? ''}${text}`
}

/** "The novel is called The Stiller Shore": what gives way stands behind the label that is named. */
function behindLabel(found: Found, old: string, text: string): Found {
  const { row, to } = found
  const [, label = '', rest = ''] = /^([^:]{2,30}:) (.+)$/u.exec(row.text) ?? []
  const isAlike = wordsIn(text).some((word) => hasWords([word], rest)) || /\d/.test(text) === /\d/.test(rest)
  return label && to < label.length && isAlike && (bare(old) !== old || !/^\p{Lu}/u.test(old))
    ? { row, from: label.length + 1, to: row.text.length }
    : found
}

/** Whether somebody has said the very words, rather than spoken of what they name: "Hall", but not "the hall". */
const isWord = (found: Found, old: string): boolean =>
  bare(old) === old && wordsIn(saidOf(found)).length === wordsIn(old).length

/** Whether they have named all of it. "The hall" is a part of "Meet near Elm Hall", but all of "St Mary’s church hall", as "the soup" is of "Soup £5". */
function isAll(found: Found, old: string): boolean {
  const piece = pieceAround(found)
  const isName = piece.to === found.to && saidOf(piece).search(prepositions) < 0
  return isName || pairOf(found.row)?.first.toLowerCase() === bare(old).toLowerCase()
}
/** The text that is most like a new one. */
function mostAlike(text: string, { rows }: Shown): string | undefined {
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
function spelled(text: string, { rows }: Shown): Edit | undefined {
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
