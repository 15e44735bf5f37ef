import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf } from '../../design/plan/brief/wholly'
import { dayIn, days, months, onDay, ordinalEnding } from '../../design/values/calendar'
import { numberWords } from '../../design/values/numbersIn'
import { asShown, fillers } from './vocabulary'

/** What a text says in a form of its own, so that a new one can take its place: days, hours, prices, numbers, addresses. */

const clock = '(?:\\d{1,2}(?:[:.]\\d{2})?(?: ?(?:[ap]m|uhr)(?!\\p{L}))?|(?:noon|midnight|mitternacht)(?!\\p{L}))'
const free =
  '(?<=(?<!\\p{L})(?:is|are|now|price|entry|admission|ist|sind|eintritt) )(?:free|frei|kostenlos|umsonst|gratis)(?!\\p{L})|(?<=\\p{L} )(?<!(?:gluten|sugar|dairy|nut|smoke|alcohol|feel|for|plätze|zimmer) )(?:free|frei|kostenlos|gratis)$|(?<!\\p{L})free(?= (?:entry|admission)(?!\\p{L}))'
const amount = "\\d(?:[\\d.,'’]*\\d)?"
const range = ' ?(?:–|-|(?<!\\p{L})(?:to|till|until|bis)(?!\\p{L})) ?'
const dayNumber = '(?<!\\d)\\d{1,2}(?:st|nd|rd|th|\\.)?'
export const between = new RegExp(range, 'iu')

/** The first that fits counts. A date has its weekday with it, since a new one may fall on another. */
const kinds = {
  mail: '[\\w.-]+@[\\w.-]+\\.\\w{2,}',
  web: '@[\\w.]+\\w|(?:[\\w-]+\\.)+[a-z]{2,}(?:\\/\\S*)?',
  phone: '(?:\\+|(?<!\\d)0)[\\d ()/–-]{6,}\\d|\\d{3}-\\d{3,4}(?:-\\d{4})?|\\d{3} \\d{4}(?!\\d)',
  // "3–5 October", "the 10th to the 12th of June"
  dates: `${dayNumber}(?:${range}| (?:and|und|&) )(?:the )?${dayNumber}(?: of)? (?:${months})(?!\\p{L})|(?:${months}) ${dayNumber}${range}${dayNumber}(?![\\d:])`,
  date: `(?:(?<!\\p{L})(?:${days})[.,]* (?:den |the )?)?(?:\\d{1,2}(?:st|nd|rd|th|\\.)? (?:of )?(?:${months})(?!\\p{L})|(?:${months}) \\d{1,2}(?:st|nd|rd|th)?(?![\\d:])|\\d{1,2}\\.\\d{1,2}\\.)(?:,? ?\\d{4})?|(?:${days}),? (?:the |den )?\\d{1,2}(?:st|nd|rd|th|\\.(?!\\d))|(?<=(?:on|by|to|is|not|[’']s) )the \\d{1,2}(?:st|nd|rd|th)(?=$|[,;!?]| not| now)|(?<=(?<!\\p{L})(?:am|zum|den|der) )\\d{1,2}(?:\\.(?= \\p{L}+(?:oben|egt)$)|(?=$|[,;!?]))`,
  // "The trip is in June"
  month: `(?<=(?<!\\p{L})(?:in|im|until|bis) )(?:${months})(?!\\p{L})`,
  // "So" and "do" are words, too.
  day: `(?<!\\p{L}|nicht )(?!(?:so|do) )(?:${days})(?:(?:vor|nach)?mittag|abend|morgen)?(?: (?:and|und|&) (?:${days}))?(?!\\p{L})`,
  price: `(?:[€$£]|CHF) ?${amount}[km]?(?!\\p{L})|${amount} ?(?:[€$£]|(?:euros?|CHF|pounds?|dollars?)(?!\\p{L}))|${amount}(?= (?:an?|per|each|pro|je) \\p{L})|${free}`,
  hours: `(?<!\\d)${clock}${range}${clock}(?!\\d)`,
  share: `${amount} ?(?:%|(?:percent|per cent|prozent)(?!\\p{L}))`,
  // "At eleven", "until 2" and "at 12", unless that is a house.
  time: `(?<!\\p{L})(?:midnight|noon|mitternacht)(?!\\p{L})|\\d{1,2}(?:[:.]\\d{2})? ?(?:[ap]m|uhr)(?!\\p{L})|\\d{1,2}:\\d{2}|(?<=(?<!\\p{L})(?:at|um|until|till|opens|closes) )(?:(?:[01]?\\d|2[0-4])(?:[:.]\\d{2})?|${numberWords})(?=$|,(?!\\d)|[;!?)]| (?:an|los)$| (?:on|in|for|every|instead) )`,
  // "Q4" and "7b" are names, and 4:5 is a format.
  number: `(?<![\\p{L}\\d]|\\d:)${amount}(?:st|nd|rd|th|[km](?=$|[ ,;!?]))?(?!\\d|:\\d|\\p{L}(?!\\p{L}))`,
}
export type Kind = keyof typeof kinds
const value = new RegExp(
  Object.entries(kinds)
    .map(([kind, words]) => `(?<${kind}>${words})`)
    .join('|'),
  'giu',
)

/** From a letter of a text to another one. */
export interface Span {
  readonly from: number
  readonly to: number
}

export interface Value extends Span {
  readonly text: string
  readonly kind: Kind
}

export const valuesIn = (text: string): readonly Value[] =>
  [...text.matchAll(value)].map(({ 0: said, index, groups = {} }) => ({
    text: said,
    from: index,
    to: index + said.length,
    kind: (Object.keys(kinds) as Kind[]).find((kind) => groups[kind] !== undefined) ?? 'number',
  }))

/** "17:30" of "at 17:30" */
export function onlyValueIn(said: string): string | undefined {
  const [value] = valuesIn(said)
  return value && consistsOf(said.replace(value.text, ' '), fillers) ? value.text : undefined
}

/** Those that may give way to this one: its own kind, or where a mere number is said or stands, whatever it may count. */
export function valuesLike<Each extends Value>({ kind }: Value, values: readonly Each[]): readonly Each[] {
  const countable: readonly Kind[] = ['number', 'price', 'time']
  const same = values.filter((each) => each.kind === kind)
  const longer = { time: 'hours', date: 'dates' }[kind as string]
  if (longer && same.length === 0) return values.filter((each) => each.kind === longer)
  if (!countable.includes(kind) || (same.length > 0 && kind !== 'number')) return same
  return values.filter((each) => countable.includes(each.kind) && (kind === 'number' || each.kind === 'number'))
}

/** With the signs that the old value has: £8 becomes £9 when somebody says 9, and 7.30–14 becomes 7.30–15. */
export function writtenLike(old: string, said: string): string {
  const wanted = onlyValueIn(said) ?? said
  const [[was], [is]] = [valuesIn(old), valuesIn(wanted)]
  const isDay = is?.kind === 'date' || /^\d{1,2}(?:st|nd|rd|th)$/.test(wanted)
  if (was?.kind === 'date' && isDay) return withDay(old, wanted)
  if (was?.kind === 'hours' && is?.kind === 'hours') {
    const unit = /\d$/.test(wanted) ? (/ ?(?:uhr|[ap]m)$/i.exec(old)?.[0] ?? '') : ''
    return wanted.replace(between, between.exec(old)?.[0] ?? '–') + unit
  }
  // "Every Monday", when somebody says "Tuesdays"
  if (was?.kind === 'day' && is?.kind === 'day' && !old.endsWith('s')) return asShown(wanted.replace(/s$/, ''))
  // "40 percent"
  if (was?.kind === 'share' && is?.kind === 'share') return old.replace(/\d[\d.,]*/, `${Number.parseFloat(wanted)}`)
  if (/\d(?:st|nd|rd|th)$/.test(old) && /^\d+$/.test(wanted)) return wanted + ordinalEnding(Number(wanted))
  if (!was || !/^\d[\d.,:]*[km]?$/.test(wanted) || !/\d/.test(old))
    return /^\p{Lu}/u.test(old) ? asShown(wanted) : wanted
  // "19,90" is rather "21,00" than "21".
  const cents = was.kind === 'time' || /\D/.test(wanted) ? '' : (/\d([.,])\d\d(?!\d)/.exec(old)?.[1] ?? '')
  return old.replace(/\d(?:[\d.,:]*\d)?(?:[km](?!\p{L}))?/u, cents ? `${wanted}${cents}00` : wanted)
}

/** "Tomato soup, £5.80" as it stands on a menu. */
export const withPrice = (dish: string): string =>
  dish.replace(/(?:,| for| at| für| um(?= \d+,\d)) (?=[€$£]?\d[\d.,]* ?[€$£]?$)/, ' ')

/** A dish with its price as another one has it: "9,80 €". */
export function pricedLike(other: string | undefined, dish: string): string {
  const [old, pair] = [pairIn(other ?? ''), pairIn(dish, true)]
  const [price] = old?.leads === 'last' ? valuesIn(old.last) : []
  return price && pair?.leads === 'last' ? `${pair.first} ${writtenLike(price.text, pair.last)}` : dish
}

const weekdayFirst = new RegExp(`^(${days})([.,]* (?:den |the )?)`, 'iu')
const yearLast = /,? ?\d{4}$/
const day = /\d{1,2}(?:st|nd|rd|th|\.)?(?: of)?/

/** Another day of the same year, and of the same month with its own weekday: "Sa 13.6." becomes "So 21.6." */
function withDay(old: string, wanted: string): string {
  const [before = '', , between = ' '] = weekdayFirst.exec(old) ?? []
  const [said = '', named = ''] = weekdayFirst.exec(wanted) ?? []
  const [was, is] = [old.slice(before.length), wanted.slice(said.length)]
  const [wasMonth, isMonth] = [was, is].map((date) => date.replace(yearLast, '').replace(day, '').trim().toLowerCase())
  const weekday = named && `${asShown(named)}${between}`
  if (isMonth && isMonth !== wasMonth)
    return weekday + is.replace(/\p{L}{3,}/gu, asShown) + (yearLast.test(wanted) ? '' : (yearLast.exec(old)?.[0] ?? ''))
  return named ? weekday + onDay(was, dayIn(is)) : onDay(old, dayIn(is))
}
