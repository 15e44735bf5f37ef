import { consistsOf } from '../../design/plan/brief/wholly'
import { type Value, valuesIn } from '../../design/values/valuesIn'
import { pricedLike, valuesLike, writtenLike } from '../../design/values/writtenLike'
import { type Found, foundIn, hasWords, pairOf, pieceAround, saidOf, textWith, valuesOf, wordsIn } from './Found'
import { asShown } from './grammar'
import { fillers } from './vocabulary'

/** How new words are put in the place of old ones. */

/** What the new words say again gives way with the old ones: the "Tram" of "Tram 28" for "Tram 12", and the "per dog" of "£90 per dog". */
export function withRepeated({ row, from, to }: Found, text: string): Found {
  const isAgain = (word: string) => wordsIn(word).length > 0 && hasWords(wordsIn(word), text)
  const lengthOf = (words: readonly string[]) => {
    const end = words.findIndex((word) => !isAgain(word))
    const repeated = end < 0 ? words : words.slice(0, end)
    return repeated.slice(0, repeated.findLastIndex((word) => !consistsOf(word, fillers)) + 1).join('').length
  }
  const [before, after] = [row.text.slice(0, from).split(/(?<= )/), row.text.slice(to).split(/(?= )/)]
  const start = from - lengthOf(before.toReversed())
  // "8 million" brings a number for the 7 of "7 million".
  const [count = ''] = (/^\d/.test(text) && /(?<![\d.,])\d[\d.,]* $/.exec(row.text.slice(0, start))) || []
  return { row, from: start - count.length, to: to + lengthOf(after) }
}

const name = '\\p{Lu}[\\p{Ll}.]+ \\p{Lu}[\\p{L}-]+'
const twoNames = new RegExp(`^${name}$`, 'u')
const people = new RegExp(`(?<![\\p{L}\\d-])(?<!\\p{Lu}[\\p{L}.]* )${name}(?! \\p{Lu})`, 'gu')

/** A text with other words in this place; nothing where they are of another kind than what is there. */
export function written(found: Found, text: string): string | undefined {
  const { row, from, to } = found
  // "Vogt-Lang" for the Vogt of "Miriam Vogt"
  const [, part] = /^(\p{L}+)-\p{L}+$/u.exec(text) ?? []
  const [name] = part ? foundIn(row, new RegExp(`(?<!\\p{L})${part}(?!\\p{L})`, 'gu')) : []
  if (name && from <= name.from && name.to <= to) return textWith(name, text)
  // Max takes his surname along, and Osborne what stands before it.
  const person = twoNames.test(text)
    ? foundIn(row, people).find((each) => each.from <= from && to <= each.to)
    : undefined
  if (person) return textWith(person, text)
  const wide = withRepeated(found, text)
  if (wide.from < from || to < wide.to) return textWith(wide, /^\p{Lu}/u.test(saidOf(wide)) ? asShown(text) : text)
  const [value] = valuesIn(text)
  // The weekday of a date is a part of it, and "the class's time" is a part of the class.
  const own = valuesOf(row).filter((each) => each.from < to && from < each.to)
  if (value?.text === text) {
    const [like, ...more] = valuesLike(value, own)
    // "Thursday" is no other word for "9 to 13", but "5" is one for the 3 of "Mill Lane 3".
    const isLost = (each: Value) => each.kind !== 'number' && from <= each.from && each.to <= to
    if (!like) return own.some(isLost) ? undefined : textWith(found, text)
    // "Quay Street" for the "Quay Lane" of "Quay Lane 3"
    if (like.kind === 'address' && (like.from < from || to < like.to)) return textWith(found, text)
    const [end] = like.from < from || to < like.to ? valuesIn(saidOf(found)) : []
    const isEnd = end && ['hours', 'dates', 'days'].includes(like.kind)
    const old = isEnd ? { ...end, from, to } : like
    return more.length === 0 ? textWith({ row, ...old }, writtenLike(old, value)) : undefined
  }
  const isValue = own.some((each) => each.from === from && each.to === to)
  // "Free entry" says all of "Tickets £9".
  if (value?.kind === 'price' && isValue && value.amount === 0) return textWith(pieceAround(found), asShown(text))
  const pair = pairOf(row)
  // "Café Wehner, Marktplatz 2" brings an address of its own.
  const [former] =
    value && !pair
      ? valuesLike(
          value,
          valuesOf(row).filter((each) => to <= each.from),
        )
      : []
  if (former && former.kind === value?.kind) return textWith({ ...found, to: former.to }, asShown(text))
  // Another dish has the price that is there, unless it brings its own.
  if (pair?.leads === 'last' && from < pair.first.length)
    return pairOf({ ...row, text, heading: '' })?.leads === 'last'
      ? pricedLike(row.text, asShown(text))
      : textWith({ ...found, to: Math.min(to, pair.first.length) }, asShown(text))
  return textWith(found, /^\p{Lu}/u.test(saidOf(found)) ? asShown(text) : text)
}
