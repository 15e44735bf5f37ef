import { consistsOf } from '../../design/plan/brief/wholly'
import { monthIn } from '../../design/values/calendar'
import { numberFrom, numberWords } from '../../design/values/numbersIn'
import { type Value, valuesIn } from '../../design/values/valuesIn'
import { valuesLike } from '../../design/values/writtenLike'
import { askWhichChanges } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import { type Found, hasWords, pairOf, pieceAround, saidOf, textsWith, valuesOf, whole, wordsIn } from './Found'
import { bare, isQuoted, unquoted } from './grammar'
import { isNamedByRole, kindOfText, pronouns, textsMeant, thingsNamed } from './meant'
import { kindsHinted, newValues } from './newValues'
import type { Order } from './Order'
import { overlaps } from './partsOf'
import { askWhatGivesWay, askWhetherAtAll, measuredAnew, mostAlike, partAnew, spelled } from './unnamed'
import { besideValues, every, fillers, prepositions } from './vocabulary'
import { whereIn } from './whereIn'
import { isForPage } from './words'
import { written } from './written'

/** "Early Bus" for "Late Bus", £9 for the soup, another title: new words for those that give way, which may be named in part, by the way, or not at all. */
export const rewording: Reader = (order, shown) => {
  const text = inDigits(unquoted(order.text))
  if (!text || (!isQuoted(order.text) && !isForPage(text))) return undefined
  const values = valuesSaid(text, order)
  const measured = values.every(({ kind }) => kind === 'number') ? measuredAnew(text, shown) : undefined
  if (measured) return measured
  const isNamed = order.about && !pronouns.test(order.about)
  return (isNamed ? ofNamed : ofUnnamed)(order, { text, values }, shown)
}

/** New words as they would be printed, and the values among them. */
interface News {
  readonly text: string
  readonly values: readonly Value[]
}
type Way = (order: Order, news: News, shown: Shown) => Edit | undefined

const ofNamed: Way = (order, { text, values }, shown) => {
  const { about = '' } = order
  // "Her name is Layla", "it’s Aunt Zoe with two dots: Zoë"
  if (/name$/i.test(about) || (/ /.test(about) && !/ /.test(text) && values.length === 0))
    return spelled(text, shown) ?? exchanged(about, order, shown)
  const isBeside = isAll(values, text) && (values.length > 1 || !isOfKind(values, about, shown))
  return (
    (isBeside ? undefined : exchanged(about, order, shown)) ??
    valuesBeside(about, order, values, shown) ??
    spelled(text, shown)
  )
}

const ofUnnamed: Way = (order, { text, values }, shown) => {
  const { where, besides } = order
  if (monthIn(text) !== undefined && !/ /.test(text)) return exchanged('month', order, shown)
  // "Call it Book Fair", "start with “Puncture?”"
  const { beside, distance } = whereIn(where)
  if (naming.test(besides) || (distance === 0 && !beside)) return exchanged('title', order, shown)
  const isValue = isAll(values, text)
  // "It’s Priya on that number" isn't the number.
  const isNoValue = (each: Found) => !valuesOf(each.row).some(overlaps(each))
  const role = besides
    .match(/\p{L}{4,}/gu)
    ?.find((word) => isNamedByRole(word, shown) && (isValue || textsMeant(word, shown).every(isNoValue)))
  return (
    spelled(text, shown) ??
    (isValue ? valuesBeside(besides, order, values, shown) : undefined) ??
    exchanged(role, order, shown) ??
    partAnew(text, shown) ??
    exchanged(mostAlike(text, shown), order, shown) ??
    (isValue ? askWhetherAtAll(text, values, shown) : askWhatGivesWay(text, shown))
  )
}

/** New values for those that stand beside what is named. */
function valuesBeside(context: string, { said }: Order, values: readonly Value[], shown: Shown): Edit | undefined {
  // The title names the design as a whole.
  const [, ...rows] = shown.rows
  const isThere = (word: string) => rows.some((row) => hasWords([word], row.text, row.heading ?? ''))
  return newValues(values, thingsNamed(context, shown.rows).filter(isThere), said, shown)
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

/** Whether the values are all that a text says. One may say a bit more than the words that were marked: "1.9." */
const isAll = (values: readonly Value[], text: string): boolean =>
  values.length > 0 &&
  consistsOf(
    values.reduce((rest, value) => (value.text.includes(rest) ? '' : rest.replace(value.text, ' ')), text),
    besideValues,
    fillers,
  )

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
  const isAllOfIt = isRole && value?.text !== text && found.length > 1 && found.every(({ row }) => row === first?.row)
  const meant = isAllOfIt && first ? [whole(first.row)] : isExact ? found : found.map(pieceAround)
  const changes = meant.flatMap((each): readonly Change[] => {
    const is = written(each, text)
    return is && is !== each.row.text ? [[each.row.text, is]] : []
  })
  if (changes.length === 0 || changes.length < meant.length) return undefined
  // A name may stand in many places; of two prices nobody can tell which one is meant.
  const isOne =
    order.said.search(every) >= 0 || meant.length === 1 || (new Set(meant.map(saidOf)).size === 1 && !/\d/.test(text))
  const isClear = isExact || isQuoted(order.text) || value?.text === text || found.every((each) => isWhole(each, old))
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
function isWhole(found: Found, old: string): boolean {
  const piece = pieceAround(found)
  const isName = piece.to === found.to && saidOf(piece).search(prepositions) < 0
  return isName || pairOf(found.row)?.first.toLowerCase() === bare(old).toLowerCase()
}
