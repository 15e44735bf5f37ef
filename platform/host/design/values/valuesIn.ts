/*
 * Finds values in a text by running a table of readers over it, one kind after another. Each
 * reader pairs a pattern, mostly put together from the string pieces above the table, with a
 * function that reads the parts out of a match. What a reader has matched is blanked in a working
 * copy, so the next ones see only the rest, and the order of the table decides who gets an
 * ambiguous text. At the end the values are sorted by their place.
 */
import { dayIn, days, minutesIn, monthIn, months, weekdayIn } from './calendar'
import { numberWords } from './numbersIn'
import { secondsSaid, secondsWanted } from './secondsIn'
import { measures, paperSeries, shape, sideIn, sizeIn, type WantedSize } from './sizeIn'

/** What texts say in a form of its own, in English and German: days, hours, prices, sizes, addresses. */

/** From a letter of a text to another one. */
export interface Span {
  readonly from: number
  /**
   * The first place after the value, so that slice(from, to) gives its text.
   */
  readonly to: number
}

/** What there is to know of a value, by its kind. Of what has two ends, `until` is the second. */
interface Parts {
  readonly mail: object
  readonly web: object
  /** "@cafeluna" */
  readonly handle: object
  readonly phone: object
  readonly size: WantedSize
  readonly duration: { readonly seconds: number }
  /** "14 Oak Street", "Hafenweg 3, 24103 Kiel" */
  readonly address: { readonly street: string; readonly town?: string }
  readonly dates: { readonly day: number; readonly until: number; readonly month?: number; readonly year?: number }
  /** Weekdays count from Monday, months from January, both from 0. */
  readonly date: { readonly weekday?: number; readonly day: number; readonly month?: number; readonly year?: number }
  readonly month: { readonly month: number }
  /** "Mon–Fri", "Samstag und Sonntag" */
  readonly days: { readonly weekday: number; readonly until: number }
  readonly day: { readonly weekday: number }
  /** What is free costs 0. */
  readonly price: { readonly amount: number }
  readonly share: { readonly amount: number }
  /** In minutes after midnight. */
  readonly hours: { readonly minutes: number; readonly until: number }
  readonly time: { readonly minutes: number }
  readonly length: { readonly millimetres: number }
  readonly number: { readonly amount: number }
}
export type Kind = keyof Parts
export type ValueOf<Each extends Kind> = Span & { readonly kind: Each; readonly text: string } & Parts[Each]
/**
 * A union with one member for each kind, so a check of the kind tells which parts there are.
 */
export type Value = { readonly [Each in Kind]: ValueOf<Each> }[Kind]

const range = ' ?(?:–|-|(?<!\\p{L})(?:to|till?|until|bis)(?!\\p{L})) ?'
/** What stands between the two ends of a span. */
export const between = new RegExp(range, 'iu')
/**
 * Wider than the range by "&", "/", "and" and "und". Its groups don't capture, since split would
 * put captured text between the two ends.
 */
const both = `(?:${range}| ?(?:&|/|(?<!\\p{L})(?:and|und)(?!\\p{L})) ?)`

const amount = "\\d(?:[\\d.,'’]*\\d)?"
/**
 * A text without digits gives 0, which is how "free" gets its price. In "1.200,50" the point goes,
 * as three digits follow it, and the comma becomes a point: 1200.5.
 */
const amountIn = (text: string): number => {
  const [digits = '0'] = /\d(?:[\d.,'’]*\d)?/.exec(text) ?? []
  // "1.200" and "1,200" are thousands, "9,5" and "9.50" aren't.
  return Number(digits.replace(/[.,'’](?=\d{3}(?!\d))/g, '').replace(',', '.'))
}
const money = '(?:[€$£]|(?:EUR|CHF)(?!\\p{L}))'
const coins = '(?:euros?|pounds?|dollars?|cents?|pence|quid|bucks|franken)(?!\\p{L})|,-'
/**
 * The word is a price only in some places: right after words such as "is" or "entry", at the end
 * of the text after another word, or before "entry" or "admission". The excluded words keep
 * "gluten free" and "feel free" from costing 0.
 */
const free =
  '(?<=(?<!\\p{L})(?:is|are|now|price|entry|admission|ist|sind|eintritt) )(?:free|frei|kostenlos|umsonst|gratis)(?!\\p{L})|(?<=\\p{L} )(?<!(?:gluten|sugar|dairy|nut|smoke|alcohol|feel|for|plätze|zimmer) )(?:free|frei|kostenlos|gratis|umsonst)$|(?<!\\p{L})free(?= (?:entry|admission)(?!\\p{L}))|(?<!\\p{L})freier(?= eintritt)'

const half = "(?:[ap]\\.m\\.|[ap]m(?!\\p{L})|uhr(?!\\p{L})|h(?!\\p{L})|o[’']clock)"
const named = '(?:noon|midnight|mittags?|mitternacht)(?!\\p{L})'
const halfPast = `(?:half past|halb) (?:\\d{1,2}|${numberWords})(?!\\p{L})`
/**
 * A bare number is enough here, so that "9–17" can be hours. A time that stands alone needs more:
 * a colon, a mark such as "pm", or a word such as "at" before it.
 */
const clock = `(?:\\d{1,2}(?:[:.]\\d{2})?(?: ?${half})?|${named})`

const ordinal = '(?<!\\d)\\d{1,2}(?:st|nd|rd|th|\\.)?'
const inMonth = `(?:${months})(?!\\p{L})`
/**
 * "So" and "do" are also everyday English words, so before a space or at the end they are no
 * weekdays. The second end of a span uses the plain list instead, which lets "Sa–So" end on a
 * Sunday.
 */
const day = `(?<!\\p{L})(?!(?:so|do)(?: |$))(?:${days})`
const ofDay = `(?:${day}[.,]* (?:den |the )?)?`
/**
 * Must not be followed by further digits or a hyphen with digits: in "3–5 October, 2025-07-05" the
 * year belongs to the second date.
 */
const year = '(?:,? ?(?:19|20)\\d{2}(?!-?\\d))?'

/** What the names of streets end with, as a pattern. */
export const streets =
  '\\p{L}*(?:straße|strasse|str\\.|gasse|weg|platz|allee|ufer|markt|damm)|street|road|lane|square|avenue|st\\.|rd\\.'
/**
 * Depends on case. The address reader therefore goes without the i flag, under which this would
 * match small letters too.
 */
const capital = "\\p{Lu}[\\p{L}.’'-]*"
const road = `(?:${capital} ){1,3}(?:Street|Road|Lane|Square|Avenue|Drive|Close|St|Rd|Ave)(?!\\p{L})\\.?`
const strasse = `(?:(?:${capital}[ -]){0,3}(?:\\p{Lu}\\p{L}*)?(?:[Ss]traße|[Ss]trasse|[Ss]tr\\.|[Gg]asse|[Ww]eg|[Pp]latz|[Aa]llee|[Uu]fer|[Mm]arkt|[Dd]amm)|(?:Am|An der|Auf dem|Im|Zum|Zur) ${capital})`
/**
 * Without a postcode a town needs a comma before it and the end of a clause after it, so that not
 * just any capitalized word is taken for one.
 */
const town = `(?:, (?:\\d{5} )?${capital}(?: ${capital})?(?= ?(?:$|[.,;\\n]))|,? \\d{5} ${capital})?`

type Reader<Each extends Kind> = readonly [words: RegExp, partsOf: (text: string) => Parts[Each]]
const nothing = () => ({})
const everywhere = (words: string, flags = 'giu') => new RegExp(words, flags)
const twoOf = (text: string) => text.split(new RegExp(both, 'iu'))

/** Those that stand first take their part of the text; the others look at what is left. */
const readers: { readonly [Each in Kind]: Reader<Each> } = {
  mail: [/[\w.+-]+@[\w-]+(?:\.[\w-]+)*\.\p{L}{2,}/gu, nothing],
  handle: [/(?<![\p{L}\d])@[\w.]*\w/gu, nothing],
  web: [
    /(?:https?:\/\/|www\.)[^\s,;]*[^\s,;.!?]|(?<![\p{L}\d.])(?:[\p{L}\d-]+\.)+[a-z]{2,}(?:\/[^\s,;]*[^\s,;.!?])?/gu,
    nothing,
  ],
  size: [everywhere(`${measures.source}|${shape.source}|${paperSeries.source}`), (text) => sizeIn(text) ?? {}],
  address: [
    everywhere(
      `(?<![\\p{L}\\d])(?:\\d{1,4}\\p{L}? ${road}|${strasse} \\d{1,4}(?: ?[a-z])?(?![\\p{L}\\d])|${road}(?: \\d{1,4}\\p{L}?)?)${town}`,
      'gu',
    ),
    (text) => {
      const [, street = text, town] = /^(.*?),? ((?:\d{5} )?[^\d,]+)$/u.exec(text.replace(/^(\d+\p{L}? )/u, '')) ?? []
      return { street, town }
    },
  ],
  phone: [
    /(?:\+|(?<![\d.,])0)[\d ()/–-]{6,}\d|(?<!\d)\d{3}-\d{3,4}(?:-\d{4})?(?!\d)|(?<!\d)\d{3} \d{4}(?!\d)/gu,
    nothing,
  ],
  // "3–5 October", "the 10th to the 12th of June"
  dates: [
    everywhere(
      `${ofDay}${ordinal}${both}(?:the )?${ordinal}(?: of)? ${inMonth}${year}|(?<!\\d(?:st|nd|rd|th|\\.)? (?:of )?)${inMonth} ${ordinal}${range}${ordinal}(?![\\d:])${year}`,
    ),
    (text) => {
      // "3–5 October" splits into "3" and "5 October". Month and year are read from the whole text
      // instead, as they may stand at either end.
      const [first = '', last = ''] = twoOf(text)
      return { day: dayIn(first), until: dayIn(last), month: monthIn(text), year: yearIn(text) }
    },
  ],
  // A date has its weekday with it, since a new one may fall on another.
  date: [
    everywhere(
      `${ofDay}(?:${ordinal} ?(?:of )?${inMonth}|${inMonth} \\d{1,2}(?:st|nd|rd|th)?(?![\\d:])|(?<![\\d.])\\d{1,2}\\.\\d{1,2}\\.(?:\\d{2,4}(?!\\d))?|\\d{1,2}/\\d{1,2}/\\d{2,4}|(?:19|20)\\d{2}-\\d{2}-\\d{2})${year}|${day},? (?:the |de[nr] )?\\d{1,2}(?:st|nd|rd|th|\\.(?!\\d))|(?<=(?:on|by|to|is|not|[’']s) )the \\d{1,2}(?:st|nd|rd|th)(?=$|[,;!?]| not| now)|(?<=(?<!\\p{L})(?:am|zum|den|der) )\\d{1,2}(?:\\.(?= \\p{L}+(?:oben|egt)$)|(?=$|[,;!?]))`,
    ),
    (text) => {
      const [, isoMonth, isoDay] = /^\d{4}-(\d\d)-(\d\d)/.exec(text) ?? []
      // Digits with points or slashes are read day first: "3.10." is day 3 and month 9, counted
      // from 0. "2025-07-05" doesn't match here and falls back to the ISO parts, and "5. Juli" has
      // neither, so its day and month come from the calendar's readers.
      const [, day = isoDay, month = isoMonth] = /(\d{1,2})[./](\d{1,2})(?!\d)/.exec(text) ?? []
      return {
        weekday: weekdayIn(text),
        day: day ? Number(day) : dayIn(text),
        month: month ? Number(month) - 1 : monthIn(text),
        year: yearIn(text),
      }
    },
  ],
  // "The trip is in June"
  month: [
    everywhere(`(?<=(?<!\\p{L})(?:in|im|from|since|until|ab|seit|bis) )${inMonth}`),
    (text) => ({ month: monthIn(text) ?? 0 }),
  ],
  days: [
    everywhere(`${day}\\.?${both}(?:${days})(?!\\p{L})`),
    (text) => {
      const [first = '', last = ''] = twoOf(text)
      // The second end can be the smaller one: "Sa–Mo" gives 5 and 0.
      return { weekday: weekdayIn(first) ?? 0, until: weekdayIn(last) ?? 0 }
    },
  ],
  day: [
    everywhere(`${day}(?:(?:vor|nach)?mittag|abend|morgen)?s?(?!\\p{L})`),
    (text) => ({ weekday: weekdayIn(text) ?? 0 }),
  ],
  price: [
    everywhere(
      `${money} ?${amount}[km]?(?![\\p{L}\\d])|(?<![\\p{L}\\d])${amount} ?(?:${money}|${coins})|(?<![\\p{L}\\d])${amount}(?= (?:an?|per|each|pro|je) \\p{L})|${free}`,
    ),
    (text) => ({ amount: amountIn(text) / (/cent|pence/i.test(text) ? 100 : 1) }),
  ],
  share: [
    everywhere(`${amount} ?(?:%|(?:percent|per cent|prozent)(?!\\p{L}))`),
    (text) => ({ amount: amountIn(text) }),
  ],
  hours: [
    everywhere(`(?<![\\p{L}\\d.,:])${clock}${range}${clock}(?!\\d)`),
    (text) => {
      const [first = '', last = ''] = text.split(between)
      const until = minutesIn(last)
      // "2 to 5 pm" are both in the afternoon.
      const isAfternoon = /p\.?m/i.test(last) && !/[ap]\.?m/i.test(first) && minutesIn(first) + 720 < until
      // "2 to 5 pm" starts at 120, and as 840 is still before 1020, it becomes 840. "11 to 2 pm"
      // stays at 660, since 1380 would lie after its end at 840.
      return { minutes: minutesIn(first) + (isAfternoon ? 720 : 0), until }
    },
  ],
  // "At eleven", "until 2" and "at 12", unless that is a house.
  time: [
    everywhere(
      `(?<!\\p{L})${named}|(?<!\\p{L})${halfPast}|(?<![\\d.,:])\\d{1,2}(?:[:.]\\d{2})? ?${half}|(?<!\\d)\\d{1,2}:\\d{2}(?!\\d)|(?<=(?<!\\p{L})(?:at|um|until|till|opens|closes) )(?:(?:[01]?\\d|2[0-4])(?:[:.]\\d{2})?|${numberWords})(?=$|,(?!\\d)|[;!?)]| (?:an|los)$| (?:on|in|for|every|instead) )`,
    ),
    (text) => ({ minutes: minutesIn(text) }),
  ],
  duration: [everywhere(secondsSaid.source), (text) => ({ seconds: secondsWanted(text) ?? 0 })],
  length: [
    everywhere(`(?<![\\p{L}\\d])${amount} ?(?:mm|cm|met(?:re|er)s?|inch(?:es)?|zoll)(?!\\p{L})`),
    (text) => ({ millimetres: sideIn(text) ?? 0 }),
  ],
  // "Q4" and "7b" are names.
  number: [
    everywhere(`(?<![\\p{L}\\d]|\\d:)${amount}(?:st|nd|rd|th|[km](?=$|[ ,;!?]))?(?!\\d|:\\d|\\p{L}(?!\\p{L}))`),
    (text) => ({ amount: amountIn(text) }),
  ],
}

/**
 * No match gives NaN, which becomes undefined; so does a year of two digits, as in "3.10.25".
 */
const yearIn = (text: string): number | undefined => Number(/(?:19|20)\d{2}/.exec(text)?.[0]) || undefined

/** All values of a text in their order, none within another. */
export function valuesIn(text: string): readonly Value[] {
  const values: Value[] = []
  let rest = text
  // Keys come in the order in which the table is written, so moving an entry changes results.
  // Dates have to come before single dates, and plain numbers last, or they would take the "14"
  // out of "14 June".
  for (const kind of Object.keys(readers) as Kind[]) {
    const [words, partsOf] = readers[kind]
    rest = rest.replace(words, (said: string, ...found) => {
      // Replace hands over the captured groups first, then the offset. Groups are strings or
      // undefined, and some patterns have them, so the first number is the offset however many
      // there are.
      const from = Number(found.find((each) => typeof each === 'number'))
      values.push({ kind, text: said, from, to: from + said.length, ...partsOf(said) } as Value)
      // As long as what it replaces, so that later offsets still hold for the original text. The
      // block is neither letter, digit nor space, which keeps the words on both sides from reading
      // as neighbours.
      return '█'.repeat(said.length)
    })
  }
  return values.sort((a, b) => a.from - b.from)
}
