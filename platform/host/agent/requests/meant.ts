import { escaped } from 'basics/words'
import type { Block } from 'platform/engine-module/scene-form'
import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isPlace, isTime, isWhen } from '../../design/plan/brief/wholly'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import type { Shown, ShownRow } from './Edit'
import { pageMeant } from './pages'
import { hasWords, isOccasion, isOneThing, piecesOf, valuesIn, wordsIn } from './values'
import { bare, called, calls, fillers, placeIn, quoteIn, things, wherever } from './vocabulary'

/** What somebody speaks of among the texts and layers of a design: their own words first, then what people call such a thing. */

interface Span {
  readonly from: number
  readonly to: number
}

/** A text of the design, or a part of it. */
export interface Found extends Span {
  readonly row: ShownRow
}

export const saidOf = ({ row, from, to }: Found): string => row.text.slice(from, to)

/** "35" isn't a part of "135" or "35.5", nor "club" of "club@night.org". */
function literally(said: string, { rows }: Shown): readonly Found[] {
  const letters = escaped(said)
    .replace(/[’'‘`´]/g, "[’'‘`´]")
    .replace(/[–—-]/g, '[–—-]')
  const start = /^[\p{L}\d]/u.test(said) ? '(?<![\\p{L}\\d@]|\\d[.,:])' : ''
  const end = /[\p{L}\d]$/u.test(said) ? '(?![\\p{L}\\d@]|[.,:]\\d|\\.\\p{L})' : ''
  const wanted = new RegExp(`${start}${letters}${end}`, 'giu')
  return said ? rows.flatMap((row) => spansIn(row, wanted)) : []
}

const spansIn = (row: ShownRow, wanted: RegExp): readonly Found[] =>
  [...row.text.matchAll(wanted)].map(({ 0: { length }, index }) => ({ row, from: index, to: index + length }))

type Role = (row: ShownRow, index: number) => Span | undefined

const whole = ({ text }: ShownRow): Span => ({ from: 0, to: text.length })
const pieceThat =
  (is: (piece: string) => boolean): Role =>
  ({ text }) =>
    piecesOf(text).find(({ from, to }) => is(text.slice(from, to)))
const match =
  (words: RegExp): Role =>
  (row) =>
    spansIn(row, words)[0]
const priceIn: Role = ({ text }) => {
  const pair = pairIn(text)
  return pair?.leads === 'last'
    ? { from: text.length - pair.last.length, to: text.length }
    : valuesIn(text).find(({ kind }) => kind === 'price')
}
const fewestListed = 4

/** What people call a text that is there. */
const roles = (
  [
    [
      'headline, heading, main title, title, name, band name',
      'überschrift, titel, name',
      (row, at) => (at === 0 ? whole(row) : undefined),
    ],
    ['headlines, headings, titles', 'überschriften', (row) => (row.isHeading ? whole(row) : undefined)],
    ['subtitle, subline, tagline', 'untertitel, unterzeile', (row, at) => (at === 1 ? whole(row) : undefined)],
    ['date, day', 'datum, tag', pieceThat((piece) => isWhen(piece) && !isTime(piece))],
    [
      'time, times, hours, opening hours',
      'uhrzeit, zeit, zeiten, öffnungszeiten',
      ({ text }) => valuesIn(text).find(({ kind }) => kind === 'time' || kind === 'hours'),
    ],
    ['price, prices', 'preis, preise', priceIn],
    [
      'address, street, place, venue',
      'adresse, anschrift, straße, ort',
      pieceThat((piece) => isPlace(piece.replace(/^\d+\p{L}? /u, ''))),
    ],
    ['house number', 'hausnummer', match(/(?<=(?:\p{L}{3}|str\.) )\d{1,4}\p{L}?(?=$|,)/giu)],
    [things.phone, things.phone, match(/\+?\d[\d ()/–-]{6,}\d/g)],
    [things.web, things.web, match(/@?[\w-]+[@.][\w.-]+\.\w{2,}|@\w+|[\w-]+\.[a-z]{2,}(?:\/\S*)?/gi)],
    ['brackets, bit in brackets, part in brackets', 'klammern?, in klammern', match(/ ?\([^()]+\)/g)],
    ['names, list', 'namen, liste', (row) => (piecesOf(row.text).length < fewestListed ? undefined : whole(row))],
    ['names', 'namen', (row, at) => (at === 0 && / (?:and|und|&) /.test(row.text) ? whole(row) : undefined)],
    ['button, cta, call to action', 'knopf, schaltfläche', match(new RegExp(`(?<=^|: )(?:${calls}) .{2,24}$`, 'giu'))],
  ] as const satisfies readonly (readonly [en: string, de: string, role: Role])[]
).map(([en, de, role]): readonly [RegExp, Role] => [called(en, de), role])

/** "The slide “Prices”" */
const anything = wherever(...Object.values(things))

/** The texts that somebody means, or the parts of them; nothing when that can't be told. */
export function textsMeant(said: string, shown: Shown): readonly Found[] {
  const quote = quoteIn(said)
  if (quote) return consistsOf(said.replace(quote, ''), anything, fillers) ? literally(quote, shown) : []
  const words = bare(said)
  return firstFound([inRole, () => literally(said.trim(), shown), literally, inPlace, named], (find) =>
    find(words, shown),
  )
}

/** What is called by its role or its place: "the headline", "tip 3". */
export const textsCalled = (said: string, shown: Shown): readonly Found[] =>
  firstFound([inRole, inPlace], (find) => find(bare(said), shown))

function firstFound<Way>(ways: readonly Way[], find: (way: Way) => readonly Found[]): readonly Found[] {
  for (const way of ways) {
    const found = find(way)
    if (found.length > 0) return found
  }
  return []
}

function inRole(words: string, { rows }: Shown): readonly Found[] {
  const said = words.replace(/^(?:new|right|neue[nrs]?|richtige[nrs]?) /i, '')
  const fitting = roles.filter(([names]) => names.test(said))
  return firstFound(fitting, ([, role]) =>
    rows.flatMap((row, index) => {
      const span = role(row, index)
      return span ? { row, from: span.from, to: span.to } : []
    }),
  )
}

function inPlace(words: string, shown: Shown): readonly Found[] {
  const { rows } = shown
  const headings = rows.filter(({ isHeading }) => isHeading)
  const [heading, line] = [things.heading, things.line].map((thing) => placeIn(words, thing))
  const isCounted = [things.page, things.item].some((thing) => placeIn(words, thing) !== undefined)
  const page = isCounted ? pageMeant(words, shown) : undefined
  const counted =
    (heading !== undefined && headings.at(heading)) ||
    (line !== undefined && rows.at(line)) ||
    // "Caption 2" is what stands on top of the second page.
    (page !== undefined && headings.findLast((row) => row.page === (shown.plan.pages[page]?.slot ?? page)))
  return counted ? [{ row: counted, ...whole(counted) }] : []
}

/** "The hake" is "Hake, brown butter, capers 19.5", and "the heels" are "no heels on the lawn", where nothing else has that word. */
function named(said: string, { rows }: Shown): readonly Found[] {
  const words = wordsIn(said).filter((word) => word.length > 2 && !isOccasion(word, rows))
  const fitting = words.length > 0 ? rows.filter(({ text }) => hasWords(words, text)) : []
  const [row, ...others] = fitting
  if (!row || others.length > 0) return []
  const pieces = piecesOf(row.text)
  const piece = pieces.findIndex(({ from, to }) => hasWords(words, row.text.slice(from, to)))
  return [{ row, ...((piece > 0 && pieces[piece]) || whole(row)) }]
}

/** The whole thing that a word stands for: a dish with its price, an act with its hour, an item of a list. A word of a sentence is none. */
export function itemOf(found: Found): Found | undefined {
  const { row, from, to } = found
  const { text } = row
  const said = saidOf(found)
  const isValue =
    !/\p{L}/u.test(said) ||
    /^ ?\(.*\)$/.test(said) ||
    valuesIn(text).some((value) => value.from === from && value.to === to)
  if (isValue) return found
  if (isOneThing(row)) {
    // The bacon is not all of "Salad with bacon".
    const extras = text.search(/,| (?:with|mit) /i)
    return extras < 0 || from < extras ? { row, ...whole(row) } : undefined
  }
  const item = piecesOf(text).find((piece) => piece.from <= from && to <= piece.to)
  if (!item || /\p{L}/u.test(text.slice(item.from, from) + text.slice(to, item.to))) return undefined
  // "Sam Osei (Ops)"
  const added = /^ \([^()]*\)/.exec(text.slice(item.to))?.[0] ?? ''
  return { row, from: item.from, to: item.to + added.length }
}

const fewestLetters = 5

/** "It's called Schwarzer Sesam": the words on the page that are spelled almost like these, if there is one such place. */
export function almostSaid(wanted: string, { rows }: Shown): readonly Found[] {
  const words = wanted.toLowerCase().split(' ')
  if (wanted.length < fewestLetters) return []
  const found = rows.flatMap((row) => {
    const own = [...row.text.matchAll(/[\p{L}\d][\p{L}\d’'-]*/gu)]
    return own.flatMap(({ index }, at): Found | [] => {
      const [run, last] = [own.slice(at, at + words.length), own[at + words.length - 1]]
      const isAlmost = last && run.every(([word], place) => isAlmostSame(word.toLowerCase(), words[place] ?? ''))
      return isAlmost ? { row, from: index, to: last.index + last[0].length } : []
    })
  })
  const texts = new Set(found.map(saidOf))
  return texts.size === 1 && !texts.has(wanted) ? found : []
}

/** But for one slip: a letter too many, too few, another one, or two that have changed places. */
function isAlmostSame(one: string, other: string): boolean {
  const longer = Math.max(one.length, other.length)
  let [start, end] = [0, 0]
  while (start < longer && one[start] === other[start]) start++
  while (end < longer - start && one.at(-1 - end) === other.at(-1 - end)) end++
  return start + end >= Math.max(longer - 2, longer / 2)
}

const layers = (
  [
    ['logo, logos', 'logo, logos', ['Logo']],
    ['circle, dot, sun, accent, shape, shapes', 'kreis, punkt, sonne, akzent, form, formen', ['Sun', 'Accent', 'Mark']],
    ['line, rule', 'linie, strich', ['Line']],
    [things.picture, things.picture, ['Picture', 'Background']],
    ['music, soundtrack', 'musik', ['Music']],
    ['voice, voice-over, narrator', 'stimme, sprecher, sprecherin', ['Voice']],
  ] as const
).map(([en, de, names]) => [called(en, de), names as readonly string[]] as const)

export type IsMeant = (block: Block) => boolean

/** The logo, the circle, the picture: what is no text. */
export function layerMeant(said: string): IsMeant | undefined {
  const names = layers.find(([words]) => words.test(bare(said)))?.[1]
  return names && (({ values }) => names.includes(values.name))
}

/** "The date", "a logo": words for a thing of the design, which never stand on it themselves. */
export const isNameOfThing = (said: string): boolean =>
  roles.some(([names]) => names.test(bare(said))) || layerMeant(said) !== undefined

const allText = called(things.text, things.font)
export const isText: IsMeant = ({ type }) => type.name === 'text'

/** Tells the blocks that somebody means; nothing when what they name isn't there. */
export function partMeant(said: string, shown: Shown): IsMeant | undefined {
  const layer = layerMeant(said)
  if (layer) return layer
  const found = textsMeant(said, shown)
  if (found.length > 0) return (block) => isText(block) && found.some((each) => shows(block, each))
  if (allText.test(bare(said))) return isText
  const [one, ...others] = said
    .split(/ (?:and|und) /i)
    .map((part) => (part === said ? undefined : partMeant(part, shown)))
  return one && others.every(Boolean) ? (block) => [one, ...others].some((isMeant) => isMeant?.(block)) : undefined
}

/** A dish and its price are two blocks of one text. */
function shows({ values }: Block, found: Found): boolean {
  const { first, last } = pairIn(found.row.text, true) ?? {}
  const [own, text, part, ...parts] = [values['text/text'], found.row.text, saidOf(found), first, last].map(
    (each = '') => plain(each).toLowerCase(),
  ) as [string, string, string, ...string[]]
  return own === text || (parts.includes(own) && (own.includes(part) || part.includes(own)))
}

/** What is meant on the whole design, or on the page of this name. */
export const blocksMeant = (open: OpenScene, isMeant: IsMeant, name?: string) =>
  pagesIn(open).flatMap((page) =>
    name === undefined || name === page.values.name
      ? contentsOf(open, page).flatMap((block) => (isMeant(block) ? [{ page, block }] : []))
      : [],
  )
