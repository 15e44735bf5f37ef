import { days, months } from '../../values/calendar'
import { streets } from '../../values/valuesIn'
import { isPrice } from './wholly'

export interface Pair {
  readonly first: string
  readonly last: string
  /** Which of them the eye looks for: a price stands at the end of its line, an hour at its beginning. */
  readonly leads: 'first' | 'last'
}

const amount =
  '(?:(?:[€$£]|fr\\.)\\s?\\d{1,6}(?:[.,]\\d{1,3})?|\\d{1,6}(?:[.,]\\d{1,3})*\\s?(?:[€$£]|EUR|Euros?|CHF|pounds?|quid|,-)|\\d{1,2}\\s?(?:p|ct|cents?)|\\d{1,4}(?:[.,]\\d{1,2}|\\.-)|\\d{1,3})(?!\\p{L})'
const unit = '\\s(?:each|(?:an?|per|pro|je|das)\\s(?:\\d+\\s?)?\\p{L}+)'
const note = '\\s(?:\\([^()\\d]{1,40}\\)|(?:with|mit|without|ohne|only|nur|extra)(?!\\p{L})[^\\d,;]{0,25})'
const parting = '(?:\\s*(?:[–—:=|\\t-]|\\.{2,}|…)\\s*|\\s+)'
const priced = new RegExp(
  `^(.*?\\p{L}.*?)(?:\\s(?:it['’]s|is|are|costs?|kostet|kosten))?${parting}((?:(?:from|ab) )?${amount}(?:\\s*/\\s*${amount}){0,3}(?:${unit})?)(${note})?\\.?$`,
  'iu',
)
/** What has a number that is no price, or several: "Mill Lane 4", "open to 6", "Small 2, large 3" */
const numbered = new RegExp(
  `(?:(?<!\\p{L})(?:${days}|${months}|${streets}|room|raum|hall|halle|court|platz|route|page|seite|week|woche|year|stand|stall|extension|to|till?|until|before|after|by|over|under|between|and|or|bis|vor|nach|über|unter|zum|und|oder|ab|from|um|at|am|for|für|no|nr|unit|size|age[sd]?|turns?|wird)|[^\\p{L})]|[€$£].*|(?<![\\d.,])[1-9]\\d*[.,]\\d\\d \\p{L}{3}.*|\\d(?: ?(?:euros?|cents?|p))?, .*)$`,
  'iu',
)
const hour = '\\d{1,2}(?:[:.]\\d{2})?(?:\\s?(?:am|pm|uhr|h))?'
/** "8 am to 6 pm, £34 a day" is no thing at eight. */
const going = '(?:to|till?|until|bis|and|und) '
const timed = new RegExp(
  `^((?:(?:${days})\\.? )?(?:${hour}\\s?(?:–|-|to|bis)\\s?)?(?:\\d{1,2}[:.]\\d{2}(?:\\s?(?:am|pm|uhr|h))?|\\d{1,2}\\s?(?:am|pm|uhr)))${parting}(?!${going})(\\p{L}.*)$`,
  'iu',
)
/** "9 welcome", among "9.30 keynote" and "10.15 coffee" */
const bareHour = new RegExp(
  `^(\\d{1,2}(?:\\s?(?:–|-|to|bis)\\s?\\d{1,2})?(?: o[’']clock| noon)?) ((?!minut|kilo|${months}|${going})\\p{L}.*)$`,
  'iu',
)
const and = '\\s?(?:–|-|to|bis|/|&|und|and)\\s?'
/** "Monday 7 am Spin, 6 pm Yoga", "Tue–Fri 7–18", "Week 2 Aisha", "9 March: Gull Crag" */
const daily = new RegExp(
  `^((?:(?:on|am) )?(?:${days})(?:(?:${and}|,?\\s)(?:${days}))*\\.?|(?:weeks?|wochen?) \\d+(?:${and}\\d+)?|[^:]{2,16}(?=: )):? (?!(?:${and})\\s)(\\S.*)$`,
  'iu',
)

function led(row: string, words: RegExp): Pair | undefined {
  const [, first, last = ''] = words.exec(row) ?? []
  return first ? { first, last, leads: 'first' } : undefined
}

/** "Tomato soup – 6,50 €" and "10:30 Coffee" each say two things that stand in columns of their own. */
export function pairIn(row: string, isInPriceList = false): Pair | undefined {
  // "Brownie 3 (gluten-free)", "Riesling, Mosel, 8"
  const [, dish = '', price = '', more = ''] = priced.exec(row) ?? []
  const name = dish.trim().replace(/,$/, '')
  // "White beans 21" has a price; of "Oysters 3" one can't tell by itself.
  const isSure = !/^\d+$/.test(price) || isInPriceList || !/(?:^|\s)\p{Lu}[\p{L}.]*$/u.test(name)
  return price && isSure && !numbered.test(name) ? { first: name + more, last: price, leads: 'last' } : led(row, timed)
}

/** The same for the rows of one list, where a bare number is a price or an hour if others are. */
export function pairsIn(rows: readonly string[], hasHeading = false): readonly (Pair | undefined)[] {
  const byDay = rows.map((row) => led(row, daily)).map((pair) => (pair && isPrice(pair.last) ? undefined : pair))
  const inList = rows.map((row) => pairIn(row, true))
  const found = byDay.filter(Boolean).length
  if (found > 2 || (found === 2 && inList.filter(Boolean).length < 3)) return byDay
  const times = (leads: Pair['leads']) => inList.filter((pair) => pair?.leads === leads).length
  const pairs = times('last') > (hasHeading ? 0 : 1) ? inList : rows.map((row) => pairIn(row))
  return times('first') > 1 ? pairs.map((pair, place) => pair ?? led(rows[place] ?? '', bareHour)) : pairs
}
