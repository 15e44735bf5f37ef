import type { Block } from 'platform/engine-module/scene-form'
import { shown as shownAs } from '../../design/plan/brief/ledger'
import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isPlace, isTime, isWhen } from '../../design/plan/brief/wholly'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import type { Shown, ShownRow } from './Edit'
import { hasWords, piecesOf, valuesIn, wordsIn } from './values'
import { articles, fillers, listed, placeIn, things, wherever } from './vocabulary'

/** What somebody speaks of among the texts, pages and layers of a design: their own words first, then what people call such a thing. */

interface Span {
  readonly from: number
  readonly to: number
}

/** A text of the design, or a part of it. */
export interface Found extends Span {
  readonly row: ShownRow
}

/** Words as they are set on a page. */
export const asShown = (text: string): string => shownAs({ text })

export const saidOf = ({ row, from, to }: Found): string => row.text.slice(from, to)

/** What stands in quotation marks, if anything does. */
export const quoteIn = (said: string): string | undefined => /[“"„«]([^”"“»]+)[”"“»]/.exec(said)?.[1]

const article = new RegExp(`^(?:${articles}) (?=\\S)`, 'iu')
export const bare = (said: string): string => said.trim().replace(article, '')

/** "35" isn't a part of "135" or "35.5", nor "club" of "club@night.org". */
function literally(said: string, { rows }: Shown): readonly Found[] {
  const letters = said
    .replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
    .replace(/[’'‘`´]/g, "[’'‘`´]")
    .replace(/[–—-]/g, '[–—-]')
  const start = /^[\p{L}\d]/u.test(said) ? '(?<![\\p{L}\\d@]|\\d[.,:])' : ''
  const end = /[\p{L}\d]$/u.test(said) ? '(?![\\p{L}\\d@]|[.,:]\\d|\\.\\p{L})' : ''
  const wanted = new RegExp(`${start}${letters}${end}`, 'giu')
  return said
    ? rows.flatMap((row) =>
        [...row.text.matchAll(wanted)].map(({ 0: { length }, index }) => ({ row, from: index, to: index + length })),
      )
    : []
}

type Role = (row: ShownRow, index: number) => Span | undefined

const whole = ({ text }: ShownRow): Span => ({ from: 0, to: text.length })
const pieceThat =
  (is: (piece: string) => boolean): Role =>
  ({ text }) =>
    piecesOf(text).find(({ from, to }) => is(text.slice(from, to)))
const match =
  (words: RegExp): Role =>
  ({ text }) => {
    const found = words.exec(text)
    return found ? { from: found.index, to: found.index + found[0].length } : undefined
  }
const priceIn: Role = ({ text }) => {
  const pair = pairIn(text)
  return pair?.leads === 'last'
    ? { from: text.length - pair.last.length, to: text.length }
    : valuesIn(text).find(({ kind }) => kind === 'price')
}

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
      'address, place, venue',
      'adresse, anschrift, ort',
      pieceThat((piece) => isPlace(piece.replace(/^\d+\p{L}? /u, ''))),
    ],
    ['phone, phone number, number', 'telefon, telefonnummer, nummer', match(/\+?\d[\d ()/–-]{6,}\d/)],
    [
      'website, web address, email, handle',
      'webseite, webadresse, e-?mail',
      match(/@?[\w-]+[@.][\w.-]+\.\w{2,}|@\w+|[\w-]+\.[a-z]{2,}(?:\/\S*)?/i),
    ],
  ] as const satisfies readonly (readonly [en: string, de: string, role: Role])[]
).map(([en, de, role]): readonly [RegExp, Role] => [new RegExp(`^(?:${listed(en, de)})$`, 'iu'), role])

/** "The slide “Prices”" */
const anything = wherever(...Object.values(things))

/** The texts that somebody means, or the parts of them; nothing when that can't be told. */
export function textsMeant(said: string, shown: Shown): readonly Found[] {
  const { rows } = shown
  const quote = quoteIn(said)
  if (quote) return consistsOf(said.replace(quote, ''), anything, fillers) ? literally(quote, shown) : []
  const words = bare(said)
  const role = roles.find(([names]) => names.test(words))?.[1]
  const inRole = rows.flatMap((row, index): readonly Found[] => {
    const span = role?.(row, index)
    return span ? [{ row, from: span.from, to: span.to }] : []
  })
  if (inRole.length > 0) return inRole
  const found = [said.trim(), words].map((each) => literally(each, shown)).find(({ length }) => length > 0)
  if (found) return found
  const headings = rows.filter(({ isHeading }) => isHeading)
  const [heading, line] = [things.heading, things.line].map((thing) => placeIn(words, thing))
  const page = placeIn(words, things.page) === undefined ? undefined : pageMeant(words, shown)
  const counted =
    (heading !== undefined && headings.at(heading)) ||
    (line !== undefined && rows.at(line)) ||
    // "Caption 2" is what stands on top of the second page.
    (page !== undefined && headings.findLast((row) => row.page === (shown.plan.pages[page]?.slot ?? page)))
  return counted ? [{ row: counted, ...whole(counted) }] : named(words, rows)
}

/** "The hake" is "Hake, brown butter, capers 19.5", and "the heels" are "no heels on the lawn", where nothing else has that word. */
function named(said: string, rows: readonly ShownRow[]): readonly Found[] {
  const words = wordsIn(said).filter(({ length }) => length > 2)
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
  const isValue = !/\p{L}/u.test(said) || valuesIn(text).some((value) => value.from === from && value.to === to)
  if (isValue) return found
  // On a menu a comma stands within a dish, elsewhere between two things.
  if (pairIn(text) && (row.heading || !/[,;]/.test(text))) return { row, ...whole(row) }
  const item = piecesOf(text).find((piece) => piece.from <= from && to <= piece.to)
  const isAll = item && !/\p{L}/u.test(text.slice(item.from, from) + text.slice(to, item.to))
  return isAll ? { row, ...item } : undefined
}

const front = new RegExp(
  `^(?:${listed('cover, front, title page, title slide', 'titelseite, titelblatt, vorderseite')})$`,
  'iu',
)
const back = new RegExp(`^(?:${listed('back, reverse', 'rückseite')})$`, 'iu')
const pageWord = new RegExp(`(?<!\\p{L})(?:${things.page})(?!\\p{L})`, 'giu')

/** Whether somebody speaks of a page at all, rather than of a text on it. */
export const isPage = (said: string): boolean =>
  said.search(pageWord) >= 0 || front.test(bare(said)) || back.test(bare(said))

/** The page that somebody speaks of: by its place, its name, or what stands on top of it. */
export function pageMeant(said: string, { plan: { pages }, rows }: Shown): number | undefined {
  const words = bare(said)
  const place = placeIn(words, things.page)
  if (place !== undefined) return place < 0 ? pages.length - 1 : place < pages.length ? place : undefined
  if (front.test(words)) return 0
  if (back.test(words) && pages.length > 1) return 1
  const called = wordsIn(words.replace(pageWord, ' '))
  const [page, ...others] = pages.flatMap(({ name, slot }, index) => {
    const title = rows.find((row) => row.page === (slot ?? index))?.text ?? ''
    return called.length > 0 && hasWords(called, name, title) ? index : []
  })
  return others.length > 0 ? undefined : page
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
).map(([en, de, names]) => [new RegExp(`^(?:${listed(en, de)})$`, 'iu'), names as readonly string[]] as const)

export type IsMeant = (open: OpenScene, page: Block, block: Block) => boolean

/** The logo, the circle, the picture: what is no text. */
export function layerMeant(said: string): IsMeant | undefined {
  const names = layers.find(([words]) => words.test(bare(said)))?.[1]
  return names && ((_, __, { values }) => names.includes(values.name))
}

const allText = new RegExp(`^(?:${things.text}|${things.font})$`, 'iu')
const isText = ({ type }: Block) => type.name === 'text'

/** Tells the blocks that somebody means; nothing when what they name isn't there. */
export function partMeant(said: string, shown: Shown): IsMeant | undefined {
  const layer = layerMeant(said)
  if (layer) return layer
  const found = textsMeant(said, shown)
  if (found.length > 0) return (_, __, block) => isText(block) && found.some((each) => shows(block, each))
  if (allText.test(bare(said))) return (_, __, block) => isText(block)
  const [one, ...others] = said
    .split(/ (?:and|und) /i)
    .map((part) => (part === said ? undefined : partMeant(part, shown)))
  return one && others.every(Boolean)
    ? (...where) => [one, ...others].some((isMeant) => isMeant?.(...where))
    : undefined
}

/** A dish and its price are two blocks of one text. */
function shows({ values }: Block, { row, ...span }: Found): boolean {
  const own = plain(values['text/text']).toLowerCase()
  const [text, part] = [row.text.toLowerCase(), saidOf({ row, ...span }).toLowerCase()]
  return (
    own === text ||
    (own !== '' &&
      text.includes(own) &&
      (own.includes(part) || part.includes(own)) &&
      /^(?:Text|Value)/.test(values.name))
  )
}

export const blocksMeant = (open: OpenScene, isMeant: IsMeant) =>
  pagesIn(open).flatMap((page) =>
    contentsOf(open, page).flatMap((block) => (isMeant(open, page, block) ? [{ page, block }] : [])),
  )
