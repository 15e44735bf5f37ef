import { course } from './dishesIn'
import { factsIn, priceNames, shownFact } from './factsIn'

const priced = /^(\p{L}.{1,40}?) ((?:[€$£] ?)?\d{1,4}(?:[.,]\d{2})?(?: ?(?:[€$£]|euros?|eur|chf))?)$/iu

const entrance = new RegExp(`^(?:${priceNames})(?!\\p{L})`, 'iu')

/** "Doors open at 8" */
const hourSaid = / (?:at|before|after|until|by|um|vor|nach|bis) \d{1,2}$/i

const plain = (line: string) => line.replaceAll('\u00a0', ' ')

/** Whether a line tells what something costs: "Espresso 2.50". */
export const isOffer = (line: string): boolean =>
  priced.test(plain(line)) &&
  !entrance.test(line) &&
  !hourSaid.test(line) &&
  // "Monday: lentil soup 5.50" is one, too, and "Monday 12" none.
  factsIn(plain(line)).every(
    ({ kind, text }) =>
      kind === 'price' || kind === 'amount' || (kind === 'date' && /^\p{L}+$/u.test(text) && /[.,]\d\d\D*$/.test(line)),
  )

/** "Drinks:", "Menu for week 12:" */
const heading = /(?:^|[.\n] ?)[^:.,\n]{1,60}: +/g

const courses = new RegExp(`(?<!\\p{L})${course}: `, 'giu')
const between = new RegExp(`[,;\\n]\\s+|(?<!(?<!\\p{L})${course}):\\s+|\\n|(?<=\\d)\\. | (?:and|und) `, 'iu')

/** "A menu with …" */
const offering =
  /^[^,.:;\n]{0,80}?(?:menus?|lists?|flyers?|posters?|signs?|boards?|karte|liste|schild|plakat) (?:for [^,.:;\n]{1,40} )?(?:with|mit) /iu

/** What a brief has on offer, each with its price: "espresso 2.50, cappuccino 3.20 and carrot cake 4". */
export function offersIn(brief: string): readonly string[] {
  const list = brief.replace(offering, '')
  // The first of each course says which one it is.
  const isParted = [...brief.matchAll(courses)].length > 1
  const offers = (isParted ? list : list.replace(heading, '\n'))
    .split(isParted ? between : /[,;:\n]\s+|\n| (?:and|und) /i)
    .map((part) => part.replace(/^(?:and|und) |[.!?]$/gi, '').trim())
    .filter(isOffer)
    .map((text) => shownFact({ kind: 'price', text, from: 0, to: text.length }))
  return offers.length > 1 ? offers : []
}

/** What a brief says beside them. */
export const withoutOffers = (brief: string, offers: readonly string[]): string =>
  offers.reduce((rest, offer) => {
    const from = rest.toLowerCase().indexOf(offer.replaceAll('\u00a0', ' ').toLowerCase())
    return from < 0 ? rest : `${rest.slice(0, from)}\n${rest.slice(from + offer.length)}`
  }, brief)
