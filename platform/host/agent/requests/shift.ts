import type { Language } from '../../design/plan/DesignPlan'
import { daysLater, timeLater } from '../../design/values/calendar'
import { numberFrom, numberWords } from '../../design/values/numbersIn'
import { askWhichChanges } from './doubts'
import type { Reader } from './Edit'
import { hasWords, saidOf, textWith } from './Found'
import { textsMeant, thingsNamed } from './meant'
import { deadline } from './newValues'
import { every, listed, shifts } from './vocabulary'

/** "An hour later", "all prices up by 50 cents", "pushed back a week": values that move by an amount. */

const units = [
  { of: 'price', size: 1, names: listed('euros?, €, pounds?, £, dollars?, \\$, chf', 'franken') },
  { of: 'price', size: 0.01, names: listed('cents?, pence, p') },
  { of: 'time', size: 1, names: listed('minutes?, mins?', 'minuten?') },
  { of: 'time', size: 60, names: listed('hours?', 'stunden?') },
  { of: 'date', size: 1, names: listed('days?', 'tage?') },
  { of: 'date', size: 7, names: listed('weeks?', 'wochen?') },
] as const
const one = listed('half an, an, a, one', 'eine halbe, eine, einen, ein')
const amount = new RegExp(
  `(?<![\\p{L}\\d])(?:(?<sign>[€£$]) ?)?(?<count>\\d+(?:[.,]\\d+)?|${one}|${numberWords}) ?(?<unit>${units.map(({ names }) => names).join('|')})?(?![\\p{L}\\d])`,
  'iu',
)

export const shift: Reader = (asked, shown) => {
  const [, direction] = shifts.find(([words]) => asked.search(words) >= 0) ?? []
  const { 0: said = '', groups: { sign, count = '', unit = sign ?? '' } = {} } = amount.exec(asked) ?? {}
  const counted = units.find(({ names }) => new RegExp(`^(?:${names})$`, 'iu').test(unit))
  // "Write “Two pounds cheaper on Mondays”"
  if (!direction || !counted || /[“”"„:]|(?:to|auf) [€£$]?\d/.test(asked) || deadline.test(asked)) return undefined
  const number = /half|halbe/i.test(count) ? 0.5 : Number(count.replace(',', '.')) || numberFrom(count) || 1
  const by = direction * number * counted.size
  const rest = shifts.reduce((text, [words]) => text.replace(words, ' '), asked).replace(said, ' ')
  const words = thingsNamed(rest.replace(every, ' '), shown.rows)
  const values = textsMeant(counted.of, shown)
  const beside = values.filter((each) => hasWords(words, each.row.text, each.row.heading ?? ''))
  const found = beside.length > 0 ? beside : hasWords(words, shown.rows[0]?.text ?? '') ? values : []
  const changes = found.flatMap((each) => {
    const old = saidOf(each)
    const next = {
      price: () => priceWith(old, by, shown.plan.texts.language),
      time: () => timeLater(old, by, asked),
      date: () => daysLater(old, by),
    }[counted.of]()
    return next ? [[each, textWith(each, next)] as const] : []
  })
  if (changes.length === 0) return undefined
  // Of two hours nobody can tell which one is meant.
  if (asked.search(every) < 0 && changes.length > 1)
    return askWhichChanges(changes.map(([{ row }, is]) => [row.text, is]))
  const texts = new Map(changes.map(([{ row }, is]) => [row.text, is]))
  return { texts }
}

/** "£1,200" and "9,80 €" keep their marks; what is free stays so. */
function priceWith(old: string, by: number, language: Language): string | undefined {
  const [was] = /\d+(?:[.,]\d+)*/.exec(old) ?? []
  // "Everything €1 more" leaves a discount of 30 cents.
  if (!was || /cent|pence|\dp$/i.test(old)) return old
  const thousands = /[.,](?=\d{3}(?!\d))/g
  const next = Number(was.replace(thousands, '').replace(',', '.')) + by
  const digits = /[.,]\d\d?$/.test(was) || next % 1 !== 0 ? 2 : 0
  const isGerman = /[.,]/.test(was) ? /,\d\d?$|\.\d{3}/.test(was) : language === 'de'
  const format = { minimumFractionDigits: digits, useGrouping: was.search(thousands) >= 0 }
  return next > 0 ? old.replace(was, next.toLocaleString(isGerman ? 'de' : 'en', format)) : undefined
}
