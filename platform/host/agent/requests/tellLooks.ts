/*
 * Finds what looks or sounds different between two views of a design and says it in sentences.
 * `tellLooks` pairs the things that have the same place before and after; colours, typefaces and
 * sizes are judged on these pairs alone. Logos, pictures and sounds are counted over all things
 * instead, since what has come or gone has no partner. The result of `tellColors` also steers
 * `tellParts`, so it has to be known first.
 */
import { colorName } from './colorName'
import { placeOf, type Seen, type Thing } from './seen'
import type { Speech, Topics } from './tell'

/** The same thing before and after. */
interface Pair {
  readonly was: Thing
  readonly is: Thing
}

/** What is different about colours, letters, sizes, pictures and sounds. */
export function tellLooks(before: Seen, after: Seen, speech: Speech, topics: Topics): readonly string[] {
  const { say, list } = speech
  const old = new Map(before.things.map((thing) => [placeOf(thing), thing]))
  const pairs = after.things.flatMap((is): readonly Pair[] => {
    const was = old.get(placeOf(is))
    return was ? [{ was, is }] : []
  })
  // A thing counts only if it has a typeface now and that differs from the earlier one.
  const families = pairs.flatMap(({ was, is }) => (is.family && is.family !== was.family ? is.family : []))
  const colors = topics.isAboutLooks ? tellColors(pairs, speech) : undefined
  return [
    colors,
    topics.isAboutLooks &&
      families.length > 0 &&
      say(
        `Letters are set in ${list([...new Set(families)])} now.`,
        `Gesetzt ist es jetzt in ${list([...new Set(families)])}.`,
      ),
    ...(topics.isAboutSizes ? tellSizes(pairs, speech) : []),
    ...tellParts(before, after, speech, colors !== undefined),
    before.tones !== after.tones && say('Its pictures have other tones now.', 'Die Bilder haben jetzt andere Töne.'),
  ].filter((said) => typeof said === 'string')
}

/** Most of a design, the ground of its pages, or single things in other colours. */
function tellColors(pairs: readonly Pair[], { say, list, named }: Speech): string | undefined {
  // Without a colour on both sides there is nothing to compare.
  const painted = pairs.filter(({ was, is }) => was.color && is.color)
  const different = painted.flatMap(({ was, is }) => (was.color === is.color ? [] : [is]))
  const grounds = different.filter(({ isGround }) => isGround)
  const texts = new Set(different.flatMap(({ text }) => text ?? []))
  // Needs more than two differences, more than half of all painted things, and one among them
  // without text. Of 10 painted things, 6 must differ; of 3, all of them.
  const isMost = different.length > Math.max(2, painted.length / 2) && different.some(({ text }) => !text)
  // When the sentence will be about the ground, only the colours of grounds are named.
  const names = (grounds.length > 0 && !isMost ? grounds : different).map(({ color = '' }) => colorName(color))
  const colors = list([...new Set(names.map(({ en, de }) => say(en, de)))].slice(0, 3))
  // `tellLooks` reads undefined as “not recoloured”.
  if (different.length === 0) return undefined
  if (isMost) return say(`The design is ${colors} now.`, `Das Design ist jetzt ${colors}.`)
  if (grounds.length > 0) return say(`The ground is ${colors} now.`, `Der Grund ist jetzt ${colors}.`)
  if (texts.size === 0) return say(`Some of it is ${colors} now.`, `Einiges ist jetzt ${colors}.`)
  return say(`Now ${colors}: ${named(texts)}.`, `Jetzt ${colors}: ${named(texts)}.`)
}

/**
 * Sizes within 3 percent count as equal: from 20, 20.5 is not larger, but 21 is. Weights are
 * compared only within one family, and a missing weight counts as 0. One thing can fit several
 * rows, such as larger and bolder.
 */
const sizes: readonly (readonly [en: string, de: string, is: (pair: Pair) => boolean])[] = [
  ['larger', 'größer', ({ was, is }) => is.size > was.size * 1.03],
  ['smaller', 'kleiner', ({ was, is }) => is.size < was.size * 0.97],
  ['bolder', 'fetter', ({ was, is }) => is.family === was.family && (is.weight ?? 0) > (was.weight ?? 0)],
  ['thinner', 'dünner', ({ was, is }) => is.family === was.family && (is.weight ?? 0) < (was.weight ?? 0)],
  ['in italics', 'kursiv', ({ was, is }) => is.isItalic === true && !was.isItalic],
]

/** Pictures that made room for larger words are no news. */
function tellSizes(pairs: readonly Pair[], { say, named }: Speech): readonly string[] {
  const things = pairs.filter(({ is }) => !is.isGround)
  // Tries the texts first and then all things; the first round with a result wins. A smaller
  // picture is thus told only if no text has another size or style.
  const told = [things.filter(({ is }) => is.text), things].map((among) =>
    sizes.flatMap(([en, de, isSo]) => {
      const names = named(among.filter(isSo).map(({ is }) => is.text ?? is.name))
      return names ? [say(`Now ${en}: ${names}.`, `Jetzt ${de}: ${names}.`)] : []
    }),
  )
  return told.find(({ length }) => length > 0) ?? [say('All sizes are as they were.', 'Alle Größen sind wie zuvor.')]
}

const isPicture = ({ name, picture }: Thing): boolean => picture !== undefined && name !== 'Logo'
const parts: readonly (readonly [en: string, de: string, is: (thing: Thing) => boolean])[] = [
  ['a logo', 'ein Logo', ({ name }) => name === 'Logo'],
  ['a picture', 'ein Bild', isPicture],
  ['music', 'Musik', ({ name }) => name === 'Music'],
  ['a voice', 'eine Stimme', ({ name }) => name === 'Voice'],
  ['a sound', 'ein Geräusch', ({ name }) => name === 'Sound'],
]

/** What has come to the pages, or gone from them. */
function tellParts(before: Seen, after: Seen, { say }: Speech, isRecolored: boolean): readonly string[] {
  // With pages added or removed, these counts would differ for that reason alone.
  if (before.pages.length !== after.pages.length) return []
  const told = parts.flatMap(([en, de, is]) => {
    const [had, has] = [before, after].map(({ things }) => things.filter(is).length) as [number, number]
    // Any drop is told, so two pictures becoming one says “Gone: a picture.” A rise is told only
    // from none.
    if (had > has) return say(`Gone: ${en}.`, `Weg: ${de}.`)
    return had === 0 && has > 0 ? say(`There is ${en} now.`, `Es gibt jetzt ${de}.`) : []
  })
  // Looks through all earlier pictures, so one that only moved to another place is not taken for a
  // new one.
  const known = before.things.map(({ picture }) => picture)
  const isOther = after.things.some((thing) => isPicture(thing) && !known.includes(thing.picture))
  return isOther && told.length === 0 && !isRecolored
    ? [say('There is another picture now.', 'Es gibt jetzt ein anderes Bild.')]
    : told
}
