import { type Kind, streets, valuesIn } from '../../values/valuesIn'
import { anyOf, listOf } from './briefText'

/** Readers that explain a phrase as a whole or not at all. What they don't explain stays as the person wrote it. */

/** Whether nothing is left of a text without these words. */
export const consistsOf = (text: string, ...vocabulary: readonly RegExp[]): boolean =>
  !/[\p{L}\d]/u.test(vocabulary.reduce((rest, words) => rest.replace(words, ' '), text))

/** Whether a text is values of these kinds and else only such words. */
const areAll =
  (kinds: readonly Kind[], ...besides: readonly RegExp[]) =>
  (text: string): boolean => {
    const values = valuesIn(text).filter(({ kind }) => kinds.includes(kind))
    const rest = values.reduceRight((left, { from, to }) => `${left.slice(0, from)} ${left.slice(to)}`, text)
    return values.length > 0 && consistsOf(rest, ...besides)
  }

const aroundWhen = listOf(
  '\\d{1,2}(?:st|nd|rd|th|\\.)?, on, at, from, to, till, until, and, the, of, every, next, this, coming, each, between, night, evening, morning, afternoon, in, since, starts?, begins?, closed, open',
  'seit, am, um, von, vom, bis, ab, und, der, den, dem, im, jede[nrm]?, nächste[nr]?, diese[nr]?, kommende[nr]?, zwischen, früh, vormittags?, nachmittags?, abends?, h, beginn, geschlossen, geöffnet',
)
const nearDays = listOf('today, tomorrow, tonight, weekends?, daily', 'heute, morgen, wochenende, täglich')
const isDated = areAll(['dates', 'date', 'month', 'days', 'day', 'hours', 'time'], nearDays, aroundWhen)

/** A day, an hour, or both: "on Saturday, 12 July", "7 to 9 pm". */
export const isWhen = (text: string): boolean =>
  isDated(text) || (text.search(nearDays) >= 0 && consistsOf(text, nearDays, aroundWhen))

export const isPrice = areAll(
  ['price'],
  listOf(
    'free, entry, admission, entrance, tickets?, from, only, per, person, each, adults?, kids, children, students?, and, for, at, the, price, costs?, is, are',
    'frei, freier, eintritt, karten?, nur, ab, pro, je, kinder, erwachsene, ermäßigt, und, für, preis, kostet, ist, vvk, ak, abendkasse, vorverkauf',
  ),
)

/** An address on the net or by mail, or a number to call. */
export const isContact = areAll(
  ['mail', 'web', 'handle', 'phone'],
  listOf('tel, phone, call, mobile?, mail, e-mail, web, insta(?:gram)?', 'fon, telefon'),
)

const addresses = anyOf(`(?:\\p{Lu}[\\p{L}.’'-]*[ -]){0,4}(?:${streets})(?: \\d{1,4}\\p{L}?)?`)

/** "At the Old Mill", "im Westbad", "Church Square 3" */
export const isPlace = (text: string): boolean =>
  text.split(' ').length < 9 &&
  !isSpoken(text) &&
  (/^(?:at|in|im|beim?|auf dem|in der|in den|an der|am) (?:(?:the|our|der|dem|den|unserem?) )?\p{Lu}/u.test(text) ||
    (addresses.test(text) && /^(?:(?:on|near|in der|an der) )?\p{Lu}/u.test(text)))

const verbs = listOf(
  "i, me, use, make, keep, ask, help, is, are, was, were, has, have, had, will, can, could, we, you, they, she, he, it, it[’']s, we[’']re, please, come, join, bring, call, don’t, do, does, let’s, if",
  'mir, mich, ich, nutze, macht?, ist, sind, war, hat, haben, wird, werden, kann, können, wir, ihr, sie, er, bitte, kommt, komm, bringt, bring, ruft, gibt, findet, freuen, lädt, laden',
)

/** Whether somebody speaks in it, rather than names a thing. */
export const isSpoken = (text: string): boolean => text.search(verbs) >= 0

/** Words that stand between others: who ends with one hasn't said all. */
const leaning =
  /^(?:for|with|who|whose|which|that|and|or|of|to|about|the|an?|next|this|every|also|auch|für|mit|und|oder|dass|zum|zur|über|bei|aus|wegen|der|die|das|den|dem|eine?[nrms]?|nächste[nrs]?|jede[nrs]?)$/iu
export const isLeaning = (word = ''): boolean => leaning.test(word)
