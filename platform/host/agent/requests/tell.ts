/*
 * Compares two views of a design and puts the differences into sentences, in English or German.
 * `tell` makes one `Speech` for the language and hands it to the helpers, whose sentences it joins
 * in a fixed order: pages, texts, looks, film. Texts are compared by the place that `rowsIn` gives
 * them, not by their order in the list. The helpers keep no state, and conditions that don't hold
 * leave `false` in their lists, which a last filter drops.
 */
import type { Language } from '../../design/plan/DesignPlan'
import { placeOf, type Seen } from './seen'
import { tellLooks } from './tellLooks'

/** What the person asked about: other words may need other sizes and shades, which is no news. */
export interface Topics {
  /**
   * Opens `tellSizes`, which then has an answer even where no size is different.
   */
  readonly isAboutSizes: boolean
  /**
   * Opens the sentences about colours and typefaces; other tones of pictures are told without it.
   */
  readonly isAboutLooks: boolean
}

/** The same sentence in the language of the message, with marks of its own around what is quoted. */
export interface Speech {
  readonly say: (en: string, de: string) => string
  readonly quoted: (text: string) => string
  readonly list: (words: readonly string[]) => string
  /** Quotes the first of them, each once. */
  readonly named: (texts: Iterable<string>) => string
}

export const speechIn = (language: Language): Speech => {
  const say = (en: string, de: string) => (language === 'de' ? de : en)
  const quoted = (text: string) => say(`“${text}”`, `„${text}“`)
  // One word comes back as it is, and no words give an empty string, which `tellSizes` takes as
  // nothing to say.
  const list = (words: readonly string[]) =>
    words.length > 1 ? `${words.slice(0, -1).join(', ')} ${say('and', 'und')} ${words.at(-1)}` : words.join()
  const named = (texts: Iterable<string>) => {
    // Repeats go before the count is taken. Of five different texts, four are quoted and “more”
    // follows without quotation marks.
    const all = [...new Set(texts)].map((text) => quoted(inShort(text)))
    return list(all.length > mostNamed ? [...all.slice(0, mostNamed), say('more', 'mehr')] : all)
  }
  return { say, quoted, list, named }
}

const mostNamed = 4
/**
 * A text of 61 letters or more is cut to 50, then loses its last, perhaps broken, word. Without a
 * space in those 50 letters, all of them stay.
 */
const inShort = (text: string) => (text.length > 60 ? `${text.slice(0, 50).replace(/\s+\S*$/, '')} …` : text)

/** Says what is different about a design, from looking at it before and after. */
export function tell(before: Seen, after: Seen, language: Language, topics: Topics): readonly string[] {
  const speech = speechIn(language)
  return [
    ...tellPages(before, after, speech),
    ...tellTexts(before, after, speech),
    ...tellLooks(before, after, speech, topics),
    ...tellFilm(before, after, speech),
  ]
}

function tellPages({ pages: before }: Seen, { pages: after }: Seen, { say }: Speech): readonly string[] {
  // Compares numbers only, so a page that took the place of another is not told here.
  const more = after.length - before.length
  if (more === 1) return [say('There is one page more.', 'Es gibt eine Seite mehr.')]
  if (more === -1) return [say('One page is gone.', 'Eine Seite ist weg.')]
  if (more > 0) return [say(`There are ${more} pages more.`, `Es gibt ${more} Seiten mehr.`)]
  return more < 0 ? [say(`${-more} pages are gone.`, `${-more} Seiten sind weg.`)] : []
}

const mostTexts = 4

/** Texts are the same ones while they keep their place; what has only moved to another place is no news. */
function tellTexts(before: Seen, after: Seen, speech: Speech): readonly string[] {
  const { say, named } = speech
  const [old, now] = [rowsIn(before), rowsIn(after)]
  const [was, is] = [[...old.values()], [...now.values()]]
  // Once the number of texts or pages is different, a text may turn up at another place. From here
  // on, one that exists on both sides then counts as moved, not as gone or new.
  const hasMoved = was.length !== is.length || before.pages.length !== after.pages.length
  if (
    after.pages.length > 2 &&
    !hasMoved &&
    was.join() !== is.join() &&
    was.toSorted().join() === is.toSorted().join()
  ) {
    // `now` runs from left to right, so this finds the leftmost text of a page as its title. Pages
    // without text add nothing.
    const titles = after.pages.flatMap((page) => [...now].find(([place]) => place.startsWith(`${page}/`))?.[1] ?? [])
    const order = titles.join(', ').replace(/\.$/, '')
    return [say(`The order is now: ${order}.`, `Die Reihenfolge ist jetzt: ${order}.`)]
  }
  const [changes, fresh, gone] = [new Set<string>(), new Set<string>(), new Set<string>()]
  for (const place of new Set([...old.keys(), ...now.keys()])) {
    const [from, to] = [old.get(place), now.get(place)]
    // Texts of a page that is no longer there are not listed as gone; `tellPages` reports the lost
    // page.
    const isLeft = after.pages.some((page) => place.startsWith(`${page}/`))
    const isGone = from !== undefined && isLeft && !(hasMoved && is.includes(from))
    const isNew = to !== undefined && !(hasMoved && was.includes(to))
    if (from === to) continue
    // Take A, B, C at three places of a page, with A removed and the others moving up. The first
    // place has A gone, but B is not new; the second has neither; at the third, C is still found
    // elsewhere. So only “A” is told as gone.
    if (isGone && isNew) changes.add(changed(from, to, speech))
    else if (isNew) fresh.add(to)
    else if (isGone) gone.add(from)
  }
  // With six different changes, four are told in full and the last sentence counts the other 2.
  const others = changes.size - mostTexts
  return [
    ...[...changes].slice(0, mostTexts),
    others > 0 && say(`More texts that are different: ${others}.`, `Weitere Texte, die anders sind: ${others}.`),
    gone.size === 1 && say(`${named(gone)} is gone.`, `${named(gone)} ist weg.`),
    gone.size > 1 && say(`${named(gone)} are gone.`, `${named(gone)} sind weg.`),
    fresh.size === 1 && say(`${named(fresh)} stands on it now.`, `Neu ist ${named(fresh)}.`),
    fresh.size > 1 && say(`${named(fresh)} stand on it now.`, `Neu sind ${named(fresh)}.`),
  ].filter((said) => typeof said === 'string')
}

/** What stands on the pages, by its place: a dish and its price are one, and what stands farther left is read first. */
function rowsIn({ things }: Seen): ReadonlyMap<string, string> {
  const rows = new Map<string, string>()
  // Sorting by `x` makes the parts of a row join from left to right. “Value” in a name becomes
  // “Text”, so “Soup” and its “£5.80” share one place and read “Soup £5.80”. `toSorted` leaves the
  // order in `Seen` alone.
  for (const { page, name, text } of things.toSorted((a, b) => a.x - b.x)) {
    const place = placeOf({ page, name: name.replace('Value', 'Text') })
    if (text) rows.set(place, [rows.get(place) ?? [], text].flat().join(' '))
  }
  return rows
}

const longest = 44

/** Short texts are said whole, of longer ones the words that are different, with one beside them. */
function changed(was: string, is: string, { say, quoted }: Speech): string {
  const [old, now] = [was.split(' '), is.split(' ')]
  const shorter = Math.min(old.length, now.length)
  let start = 0
  // Stops before the last word of the shorter text, so that at least one word is left to show,
  // even if words were only added at the end.
  while (start < shorter - 1 && old[start] === now[start]) start++
  let end = 0
  while (end < shorter - start - 1 && old.at(-1 - end) === now.at(-1 - end)) end++
  // Adds the word before the difference, or the one after it if the very first word differs. When
  // “seven” becomes “eight” in “Doors open at seven in the old hall by the river”, `start` is 3
  // and `end` is 7, which leaves “at seven” and “at eight”.
  const part = (words: readonly string[]) =>
    words
      .slice(Math.max(0, start - 1), words.length - end + (start === 0 ? 1 : 0))
      .join(' ')
      .replace(/[,;]$/, '')
  const isShort = was.length <= longest && is.length <= longest
  const [from, to] = isShort ? [was, is] : [part(old), part(now)]
  return say(`${quoted(from)} is now ${quoted(to)}.`, `Aus ${quoted(from)} ist ${quoted(to)} geworden.`)
}

const sounds: readonly (readonly [name: string, en: string, de: string])[] = [
  ['Music', 'music', 'Musik'],
  ['Voice', 'a voice', 'eine Stimme'],
  ['Sound', 'a sound', 'ein Geräusch'],
]

function tellFilm(before: Seen, after: Seen, { say }: Speech): readonly string[] {
  const heard = sounds.flatMap(([name, en, de]) => {
    const [had, has] = [before, after].map((seen) => seen.sounds.includes(name))
    if (has === had) return []
    return has ? say(`There is ${en} in it now.`, `Es gibt darin jetzt ${de}.`) : say(`Gone: ${en}.`, `Weg: ${de}.`)
  })
  // Notes are told when the first ones arrive or when their number falls; going from 3 to 5 says
  // nothing.
  const { seconds, notes } = after
  return [
    seconds !== before.seconds &&
      say(`The film takes ${seconds} seconds now.`, `Der Film dauert jetzt ${seconds} Sekunden.`),
    ...heard,
    notes > 0 &&
      before.notes === 0 &&
      say('Each slide has notes for the speaker now.', 'Zu jeder Folie gibt es jetzt Notizen.'),
    notes < before.notes &&
      say('The speaker notes are gone, but for your own.', 'Die Notizen sind weg, bis auf deine eigenen.'),
  ].filter((said) => typeof said === 'string')
}
