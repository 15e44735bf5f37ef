import { shown } from '../plan/brief/ledger'
import { pairIn } from '../plan/brief/pairIn'
import { dayIn, nearestOn, onDay, ordinalEnding, weekdayIn } from './calendar'
import { between, type Kind, type Value, valuesIn } from './valuesIn'

const asShown = (text: string): string => shown({ text })

/** New values in the form of those whose places they take. */

/** What may take the place of each kind, where nothing of the same kind is there. */
const alike: Partial<Record<Kind, readonly Kind[]>> = {
  time: ['hours', 'number'],
  date: ['dates', 'day'],
  day: ['date', 'days'],
  number: ['price', 'time', 'share', 'hours', 'date'],
  price: ['number'],
  web: ['handle'],
  hours: ['time'],
  dates: ['date'],
  days: ['day'],
}
export function valuesLike<Each extends Pick<Value, 'kind'>>(
  { kind }: Value,
  values: readonly Each[],
): readonly Each[] {
  const same = values.filter((each) => each.kind === kind)
  return same.length > 0 ? same : values.filter((each) => alike[kind]?.includes(each.kind))
}

/** £8 becomes £9 when somebody says 9, 7.30–14 becomes 7.30–15, and a date keeps its month and gets its own weekday. */
export function writtenLike(old: Value, wanted: Value): string {
  const { text } = wanted
  if (old.kind === 'date' && wanted.kind === 'date') return dateLike(old, wanted)
  if (old.kind === 'date' && wanted.kind === 'number') return onDay(old.text, wanted.amount)
  if (old.kind === 'date' && wanted.kind === 'day')
    return old.weekday === undefined
      ? text
      : nearestOn(wanted.weekday, old).replace(/^\p{L}+/u, asShown(text.replace(/s$/, '')))
  if (old.kind === 'hours' && wanted.kind === 'hours') {
    const [was, is] = [old.text, text].map((hours) => hours.split(between).flatMap((hour) => valuesIn(hour)))
    return (is ?? []).map((hour, at) => writtenLike(was?.[at] ?? hour, hour)).join(between.exec(old.text)?.[0])
  }
  // "Every Monday", when somebody says "Tuesdays"
  if (old.kind === 'day' && wanted.kind === 'day')
    return asShown(text.replace(/s?$/, old.text.endsWith('s') ? 's' : ''))
  const isSameMoney = wanted.kind === 'price' && wanted.amount > 0 && moneyIn(text) === moneyIn(old.text)
  const isBare = /^\d[\d.,:]*$/.test(text) || wanted.kind === 'share' || isSameMoney
  if (!isBare || !/\d/.test(old.text)) return /^\p{Lu}/u.test(old.text) ? asShown(text) : text
  const [digits = text] = /\d(?:[\d.,:]*\d)?/.exec(text) ?? []
  if (/\d(?:st|nd|rd|th)$/.test(old.text)) return digits + ordinalEnding(Number(digits))
  // "19,90" is rather "21,00" than "21".
  const cents = old.kind === 'time' || /\D/.test(digits) ? '' : (/\d([.,])\d\d(?!\d)/.exec(old.text)?.[1] ?? '')
  return old.text.replace(/\d(?:[\d.,:]*\d)?/, cents ? `${digits}${cents}00` : digits)
}

const monies = [/€|eur/i, /£|pounds?|quid/i, /\$|dollars?|bucks/i, /chf|franken/i]
const moneyIn = (price: string): number => monies.findIndex((words) => words.test(price))

/** Another day of the same year, and of the same month with its own weekday: "Sa 13.6." becomes "So 21.6." */
function dateLike(
  old: Value & { kind: 'date' },
  { text, weekday, day, month, year }: Value & { kind: 'date' },
): string {
  const sameMonth = old.weekday !== undefined && weekday !== undefined && month === undefined && onDay(old.text, day)
  if (sameMonth && weekdayIn(sameMonth) === weekday) return sameMonth
  const [said = '', mark = ' '] =
    weekday === undefined ? [] : (/^(\p{L}+)([.,]* (?:the |den )?)/u.exec(text)?.slice(1) ?? [])
  const rest = old.weekday === undefined ? old.text : old.text.replace(/^\p{L}+[.,]* (?:the |den )?/u, '')
  const named =
    said &&
    `${asShown(said)}${old.weekday === undefined ? mark : old.text.slice(0, -rest.length).replace(/^\p{L}+/u, '')}`
  if (month === undefined || month === old.month)
    return named ? named + onDay(rest, day) : onDay(old.text, day || dayIn(text))
  const own = text.slice(said.length + (said ? mark.length : 0)).replace(/\p{L}{3,}/gu, asShown)
  return named + own + (year || !old.year ? '' : (/,? ?\d{4}$/.exec(old.text)?.[0] ?? ''))
}

/** "Tomato soup, £5.80" as it stands on a menu. */
export const withPrice = (dish: string): string =>
  dish.replace(/(?:,| for| at| zu| für| um(?= \d+,\d)) (?=[€$£]?\d[\d.,]* ?[€$£]?$)/, ' ')

/** A dish with its price as another one has it: "9,80 €". */
export function pricedLike(other: string | undefined, dish: string): string {
  const [old, pair] = [pairIn(other ?? '', true), pairIn(dish, true)]
  if (old?.leads !== 'last' || pair?.leads !== 'last') return dish
  const [[was], [is]] = [valuesIn(old.last), valuesIn(pair.last)]
  return was && is ? `${pair.first} ${pair.last.replace(is.text, writtenLike(was, is))}` : dish
}

/** A price that is so much higher: "£1,200" and "9,80 €" keep their marks, and what is free stays so. */
export function raised(price: string, by: number, language: 'en' | 'de'): string {
  const [was] = /\d+(?:[.,]\d+)*/.exec(price) ?? []
  // "Everything €1 more" leaves a discount of 30 cents.
  if (!was || /cent|pence|\dp$/i.test(price)) return price
  const thousands = /[.,](?=\d{3}(?!\d))/g
  const next = Number(was.replace(thousands, '').replace(',', '.')) + by
  const digits = /[.,]\d\d?$/.test(was) || next % 1 !== 0 ? 2 : 0
  const isGerman = /[.,]/.test(was) ? /,\d\d?$|\.\d{3}/.test(was) : language === 'de'
  const format = { minimumFractionDigits: digits, useGrouping: was.search(thousands) >= 0 }
  return next > 0 ? price.replace(was, next.toLocaleString(isGerman ? 'de' : 'en', format)) : price
}
