import { days, months } from '../../values/calendar'
import { streets } from '../../values/valuesIn'
import { anyOf } from './briefText'

/** Readers that explain a phrase as a whole or not at all. What they don't explain stays as the person wrote it. */

/** Whether nothing is left of a text without these words. */
export const consistsOf = (text: string, ...vocabulary: readonly RegExp[]): boolean =>
  !/[\p{L}\d]/u.test(vocabulary.reduce((rest, words) => rest.replace(words, ' '), text))

/** "Monday 18:00 Spinning" */
export const dayFirst = new RegExp(`^(?:${days})(?!\\p{L})`, 'iu')
const clock =
  "\\d{1,2}(?:[:.]\\d{2})?\\s?(?:[ap]\\.?m\\.?|uhr|o[’']clock)|\\d{1,2}:\\d{2}(?:\\s?h)?|noon|midnight|mittags?|mitternacht"
const dated = '\\d{1,2}[./]\\d{1,2}(?:[./](?:\\d{4}|\\d{2}))?\\.?|(?:19|20)\\d{2}-\\d{2}-\\d{2}'
const range = '\\d{1,2}(?:[:.]\\d{2})?\\s?(?:to|till|until|bis|–|-)\\s?\\d{1,2}(?:[:.]\\d{2})?(?:\\s?(?:[ap]m|uhr))?'
const near = 'today|tomorrow|tonight|weekends?|heute|morgen|wochenende|täglich|daily'
const anchor = anyOf(`${days}|${months}|${clock}|${dated}|${range}|${near}`, 'giu')
const besidesWhen = anyOf(
  '\\d{1,2}(?:st|nd|rd|th|\\.)?|(?:19|20)\\d{2}|on|at|from|to|till|until|and|the|of|every|next|this|coming|each|between|night|evening|since|seit|in the evening|morning|afternoon|am|um|von|vom|bis|ab|und|der|den|dem|jede[nrm]?|nächste[nr]?|diese[nr]?|kommende[nr]?|zwischen|früh|vormittags?|nachmittags?|abends?|h|starts?|beginn|begins?|closed|open|geschlossen|geöffnet',
  'giu',
)
const times = anyOf(`${clock}|${range}`, 'giu')

/** A day, an hour, or both: "on Saturday, 12 July", "7 to 9 pm". */
export const isWhen = (text: string): boolean =>
  text.search(anchor) >= 0 && !/[€$£]/.test(text) && consistsOf(text, anchor, besidesWhen)

/** An hour alone. */
export const isTime = (text: string): boolean => text.search(times) >= 0 && consistsOf(text, times, besidesWhen)

export const money =
  /(?:[€$£]|EUR|CHF)\s?\d[\d.,]*(?:\s?(?:k|m|bn|million|billion))?|(?<![\d.,])\d[\d.,]*\s?(?:[€$£]|euros?(?!\p{L})|EUR(?!\p{L})|CHF(?!\p{L})|cents?(?!\p{L})|,-)/giu
const free = anyOf(
  'free (?:entry|admission|entrance)|(?:entry|admission|entrance) (?:is )?free|eintritt (?:ist )?frei|freier eintritt|kostenlos',
  'giu',
)
const besidesPrice = anyOf(
  'entry|admission|tickets?|from|only|per|person|each|adults?|kids|children|students?|and|for|at|the|price|costs?|eintritt|karten?|nur|ab|pro|je|kinder|erwachsene|ermäßigt|und|für|preis|kostet|vvk|ak|abendkasse|vorverkauf',
  'giu',
)

export const isPrice = (text: string): boolean =>
  (text.search(money) >= 0 || text.search(free) >= 0) && consistsOf(text, money, free, besidesPrice)

/** An address on the net or by mail, or a number to call. */
export const isContact = (text: string): boolean =>
  /^(?:(?:tel|phone|call|mobile?|fon|telefon|mail|e-mail|web|insta(?:gram)?)[.:]?\s*){0,2}(?:[^\s@]+@[^\s@]+\.\p{L}{2,}|@[\w.]+|(?:https?:\/\/|www\.)\S+|[\w-]+(?:\.[\w-]+)*\.\p{L}{2,}(?:\/\S*)?|\+?[\d\s()/–-]{6,20}\d)$/iu.test(
    text,
  )

const addresses = anyOf(`(?:\\p{Lu}[\\p{L}.’'-]*[ -]){0,4}(?:${streets})(?: \\d{1,4}\\p{L}?)?`)

/** "At the Old Mill", "im Westbad", "Church Square 3" */
export const isPlace = (text: string): boolean =>
  text.split(' ').length < 9 &&
  !isSpoken(text) &&
  (/^(?:at|in|im|beim?|auf dem|in der|in den|an der|am) (?:(?:the|our|der|dem|den|unserem?) )?\p{Lu}/u.test(text) ||
    (addresses.test(text) && /^(?:(?:on|near|in der|an der) )?\p{Lu}/u.test(text)))

const verbs = anyOf(
  "i|me|use|make|keep|ask|help|is|are|was|were|has|have|had|will|can|could|we|you|they|she|he|it|it’s|it's|we’re|we're|please|come|join|bring|call|don’t|do|does|let’s|if|mir|mich|ich|nutze|macht?|ist|sind|war|hat|haben|wird|werden|kann|können|wir|ihr|sie|er|bitte|kommt|komm|bringt|bring|ruft|gibt|findet|freuen|lädt|laden",
)

/** Whether somebody speaks in it, rather than names a thing. */
export const isSpoken = (text: string): boolean => verbs.test(text)
