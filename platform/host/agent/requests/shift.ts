/*
 * Turns a wish such as "an hour later" into new row texts. The step pattern yields a signed amount
 * and its unit, each value found in the rows is moved by it if its kind suits the unit, and the
 * rows that the rest of the sentence names narrow the result. Several candidates without a word
 * for all of them lead to a question instead of an edit.
 */
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { clockLater, daysLater, ending } from '../../design/values/calendar'
import { numberFrom, numberWords } from '../../design/values/numbersIn'
import { between } from '../../design/values/valuesIn'
import { askWhichChanges } from './doubts'
import type { Reader } from './Edit'
import { type FoundValue, hasWords, textWith, valuesOf } from './Found'
import { thingsNamed } from './meant'
import { every } from './vocabulary'

const step = new RegExp(
  `(?:(?<half>half an?|halbe[ns]?)|(?<count>\\d{1,2}|einen|${numberWords})) (?:(?<minutes>min)|(?<hours>hour|stunde)|(?<days>day|tag)|(?<weeks>week|woche))\\p{L}* (?<way>earlier|sooner|früher|eher|later|später|longer|länger)`,
  'iu',
)

/** "Half an hour earlier", "a week later": hours and days that are told by how far they are from those that are there. */
export const shift: Reader = ({ said }, { rows }) => {
  const { half, count = '1', minutes, hours, weeks, way = '' } = step.exec(said)?.groups ?? {}
  if (!way) return undefined
  // Earlier counts as negative: "half an hour earlier" gives -0.5, which clock turns into -30
  // minutes. A count that reads as no number or as zero becomes 1.
  const by = (half ? 0.5 : numberFrom(count) || 1) * (/earl|soon|früh|eher/i.test(way) ? -1 : 1)
  const isOfClock = minutes !== undefined || hours !== undefined
  const moved = (value: FoundValue): string | undefined => {
    const clock = (each: string) => clockLater(each, by * (hours ? 60 : 1))
    // Dates move only by days or weeks, so "two weeks later" adds 14 days; clock times move only
    // by minutes or hours.
    if (!isOfClock) return value.kind === 'date' ? daysLater(value, by * (weeks ? 7 : 1)) : undefined
    // When something ends that only has a beginning, nobody says.
    if (value.kind === 'time') return ending.test(said) ? undefined : clock(value.text)
    const [first = '', last = ''] = value.kind === 'hours' ? value.text.split(between) : []
    if (!last) return undefined
    // What lasts longer begins when it did.
    const begin = /long|läng/i.test(way) ? first : clock(first)
    return `${begin}${between.exec(value.text)?.[0]}${clock(last)}`
  }
  const changes = rows.flatMap(valuesOf).flatMap((value) => {
    const is = moved(value)
    return is ? [[value.row, textWith(value, is)] as const] : []
  })
  // The step is cut out first, so that its own words cannot name a row.
  const words = thingsNamed(said.replace(step, ' '), rows)
  const isNamed = ({ text, heading = '' }: ShownRow) => words.some((word) => hasWords([word], text, heading))
  // If no row is named, all changes stay.
  const meant = changes
    .filter(([row]) => !rows.some(isNamed) || isNamed(row))
    .map(([row, is]) => [row.text, is] as const)
  if (meant.length === 0) return undefined
  return meant.length > 1 && said.search(every) < 0 ? askWhichChanges(meant) : { texts: new Map(meant), isPlain: true }
}
