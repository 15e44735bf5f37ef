/*
 * Changes prices in the texts of a design: their currency sign, or their amount by one step up or
 * down. Both readers collect the price values from the rows they are given, so rows narrowed to a
 * page limit the change to it. They give undefined when the wording doesn't fit or no price is
 * found.
 */
import { consistsOf } from '../../design/plan/brief/wholly'
import { valuesIn } from '../../design/values/valuesIn'
import { raised } from '../../design/values/writtenLike'
import type { Reader } from './Edit'
import { hasWords, textsWith, textWith, valuesOf } from './Found'
import { meaningIn } from './grammar'
import { thingsNamed } from './meant'
import { every, fillers, type Meanings, wherever } from './vocabulary'

/**
 * The number is the sign by which the step is multiplied.
 */
const directions: Meanings<1 | -1> = [
  [wherever('down, lower, reduce, cheaper, less', 'runter, senken?, billiger, günstiger, weniger'), -1],
  [
    wherever('up, more, higher, raise, raised, increase, more expensive', 'rauf, mehr, hoch, höher, erhöhen?, teurer'),
    1,
  ],
]
/**
 * The last pattern takes the space along with the sign, so "19 €" becomes "19".
 */
const signs = [
  ['€', wherever('euro signs?, euros?', 'euro-?zeichen'), /\s?€\s?/g],
  ['£', wherever('pound signs?', 'pfund-?zeichen'), /£\s?/g],
  ['$', wherever('dollar signs?', 'dollar-?zeichen'), /\$\s?/g],
] as const

/** "No euro signs", "pound signs in front of all prices" */
export const currency: Reader = ({ kind, text: asked }, { plan, rows }) => {
  // The empty list leaves all three undefined when no currency is named.
  const [sign, words, written] = signs.find(([sign, words]) => asked.includes(sign) || asked.search(words) >= 0) ?? []
  const isGone = kind === 'gone'
  if (!sign || /\d/.test(asked) || !consistsOf(asked.replace(sign, ' '), words, besideSigns, fillers)) return undefined
  // Removing picks prices that have the sign, adding picks those that lack it, so none gets it
  // twice.
  const prices = rows.flatMap(valuesOf).filter(({ kind, text }) => kind === 'price' && isGone === text.includes(sign))
  const priced = (text: string) => (plan.texts.language === 'de' ? `${text} ${sign}` : `${sign}${text}`)
  const texts = textsWith(prices, (each) => textWith(each, isGone ? each.text.replace(written, '') : priced(each.text)))
  return prices.length > 0 ? { texts } : undefined
}
const besideSigns = wherever(
  'prices?, signs?, symbols?, front, behind, remove, without, no, drop, add',
  'preisen?, zeichen, hinter, entfern\\p{L}*, ohne, keine?, raus, weg, ergänze',
)

/** A new price that is said itself: "raise it to £9". */
const isGoal = / (?:to|auf) [€£$]?\d|[“"”„:]/

/** "All prices up by 50 cents", "everything 10 % cheaper", "tickets £2 cheaper" */
export const raise: Reader = ({ said: asked }, { plan, rows }) => {
  // Dates go first, lest their numbers pass for amounts. Then "a pound" becomes "1 pound" and
  // "50p" becomes "50 pence", so that valuesIn can find a price.
  const told = valuesIn(asked)
    .filter(({ kind }) => kind === 'day' || kind === 'date' || kind === 'month')
    .reduce((text, day) => text.replace(day.text, ' '), asked)
    .replace(/(?<!\p{L})(?:an?|one|einen?) (?=euro|pound|dollar|franken)/iu, '1 ')
    .replace(/(?<=\d)p(?!\p{L})/iu, ' pence')
  const isAll = asked.search(every) >= 0
  // A percentage counts only along with a word like "all". A second amount makes the order
  // ambiguous, and it is turned down below.
  const [step, ...others] = valuesIn(told).flatMap((value) =>
    value.kind === 'price' || (value.kind === 'share' && isAll) ? value : [],
  )
  const direction = meaningIn(directions, told)
  if (!direction || !step || others[0] || isGoal.test(asked)) return undefined
  // Without step and direction, "tickets £2 cheaper" leaves "tickets", which then has to fit a
  // row's text or heading.
  const rest = directions.reduce((text, [words]) => text.replace(words, ' '), told.replace(step.text, ' '))
  const words = thingsNamed(rest.replace(every, ' '), rows)
  const found = rows
    .flatMap(valuesOf)
    .flatMap((each) => (each.kind === 'price' && hasWords(words, each.row.text, each.row.heading ?? '') ? each : []))
  // A share is in percent, and the division also rounds to cents: 10 % of 12.99 is round(129.9) /
  // 100 = 1.3, negative for "cheaper".
  const by = (price: number) =>
    direction * (step.kind === 'price' ? step.amount : Math.round(price * step.amount) / 100)
  const texts = textsWith(found, (each) => textWith(each, raised(each.text, by(each.amount), plan.texts.language)))
  // isPlain lets the change through without a question even where the order was marked with little
  // certainty.
  return found.length > 0 ? { texts, isPlain: true } : undefined
}
