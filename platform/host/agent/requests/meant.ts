import { escaped } from 'basics/words'
import type { Block } from 'platform/engine-module/scene-form'
import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isPlace, isTime, isWhen } from '../../design/plan/brief/wholly'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import type { Shown, ShownRow } from './Edit'
import { type Found, foundIn, hasWords, piecesOf, saidOf, whole, wordsIn } from './Found'
import { pageMeant } from './pageMeant'
import { kindsCalled, valuesIn } from './values'
import { bare, called, calls, fillers, placeIn, quoteIn, things, wherever } from './vocabulary'

/** What somebody speaks of among the texts and layers of a design: their own words first, then what people call such a thing. */

/** "35" isn't a part of "135" or "35.5", nor "club" of "club@night.org". */
function literally(said: string, { rows }: Shown): readonly Found[] {
  const letters = escaped(said)
    .replace(/[’'‘`´]/g, "[’'‘`´]")
    .replace(/[–—-]/g, '[–—-]')
  const start = /^[\p{L}\d]/u.test(said) ? '(?<![\\p{L}\\d@]|\\d[.,:])' : ''
  const end = /[\p{L}\d]$/u.test(said) ? '(?:(?<=\\d)(?:st|nd|rd|th))?(?![\\p{L}\\d@]|[.,:]\\d|\\.\\p{L})' : ''
  return said ? rows.flatMap((row) => foundIn(row, new RegExp(`${start}${letters}${end}`, 'giu'))) : []
}

type Role = (row: ShownRow, index: number) => Found | undefined

const pieceThat =
  (is: (piece: string) => boolean): Role =>
  (row) =>
    piecesOf(row).find((piece) => is(saidOf(piece)))

/** What people call a text that is there. */
const roles = (
  [
    [
      'headline, heading, main title, title, name, names, band name',
      'überschrift, titel, name, namen',
      (row, at) => (at === 0 ? whole(row) : undefined),
    ],
    ['headlines, headings, titles', 'überschriften', (row) => (row.isHeading ? whole(row) : undefined)],
    ['subtitle, subline, tagline', 'untertitel, unterzeile', (row, at) => (at === 1 ? whole(row) : undefined)],
    ['date, day', 'datum, tag', pieceThat((piece) => isWhen(piece) && !isTime(piece))],
    ['address, street, place, venue', 'adresse, anschrift, straße, ort', pieceThat(isPlace)],
    ['button, cta, call to action', 'knopf, schaltfläche', pieceThat((piece) => callsToAct.test(piece))],
  ] as const satisfies readonly (readonly [en: string, de: string, role: Role])[]
).map(([en, de, role]): readonly [RegExp, Role] => [called(en, de), role])
const callsToAct = new RegExp(`^(?:${calls}) .{2,24}$`, 'iu')

/** The texts that somebody means, or the parts of them; nothing when that can't be told. */
export function textsMeant(said: string, shown: Shown): readonly Found[] {
  const quote = quoteIn(said)
  // "The slide “Prices”"
  if (quote) return consistsOf(said.replace(quote, ''), anything, fillers) ? literally(quote, shown) : []
  const words = bare(said)
  const ways = [inRole, () => literally(said.trim(), shown), literally, named, both]
  return ways.reduce<readonly Found[]>((found, find) => (found.length > 0 ? found : find(words, shown)), [])
}
const anything = wherever(...Object.values(things))

/** What is called by its kind, its role or its page: "the price", "the headline", "tip 3". */
export function inRole(words: string, shown: Shown): readonly Found[] {
  const { plan, rows } = shown
  const kinds = kindsCalled(words)
  const values = rows.flatMap((row) =>
    valuesIn(row.text).flatMap(({ kind, from, to }) => (kinds.includes(kind) ? { row, from, to } : [])),
  )
  if (values.length > 0) return values
  const role = roles.find(([names]) => names.test(words))?.[1]
  if (role) return rows.flatMap((row, index) => role(row, index) ?? [])
  const isCounted = [things.page, things.item].some((thing) => placeIn(words, thing) !== undefined)
  const page = isCounted ? pageMeant(words, shown) : undefined
  const title = rows.findLast((row) => row.isHeading && row.page === (plan.pages[page ?? -1]?.slot ?? page))
  return title ? [whole(title)] : []
}

/** "The hake" is "Hake, brown butter, capers 19.5", where nothing else has that word. */
function named(said: string, { rows }: Shown): readonly Found[] {
  const words = wordsIn(said).filter((word) => word.length > 2 && !isOccasion(word, rows))
  const [row, ...others] = words.length > 0 ? rows.filter(({ text }) => hasWords(words, text)) : []
  if (!row || others.length > 0) return []
  const pieces = piecesOf(row)
  const piece = pieces.findIndex((each) => hasWords(words, saidOf(each)))
  return [(piece > 0 && pieces[piece]) || whole(row)]
}

/** "The date and the time" */
function both(said: string, shown: Shown): readonly Found[] {
  const parts = said.split(/ (?:and|und) /i)
  const found = parts.length > 1 ? parts.map((part) => textsMeant(part, shown)) : []
  return found.every(({ length }) => length > 0) ? found.flat() : []
}

/** What a design is for names it as a whole where no text has that word. */
export const isOccasion = (word: string, rows: readonly ShownRow[]): boolean =>
  word.search(occasions) >= 0 && !rows.some(({ text }) => hasWords([word], text))
const occasions = wherever(
  'event, party, meeting, webinar, workshop, class, course, concert, gig, show, match, sale, festival, premiere',
  'veranstaltung, feier, fest, treffen, kurs, konzert, aufführung, spiel, verkauf, premiere',
)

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
  roles.some(([names]) => names.test(bare(said))) ||
  kindsCalled(bare(said)).length > 0 ||
  layerMeant(said) !== undefined

const allText = called(things.text, things.font)
export const isText: IsMeant = ({ type }) => type.name === 'text'

/** Tells the blocks that somebody means; nothing when what they name isn't there. */
export function partMeant(said: string, shown: Shown): IsMeant | undefined {
  const found = textsMeant(said, shown)
  const isFound: IsMeant = (block) => isText(block) && found.some((each) => shows(block, each))
  return layerMeant(said) ?? (found.length > 0 ? isFound : allText.test(bare(said)) ? isText : undefined)
}

function shows({ values }: Block, found: Found): boolean {
  const said = (text: string) => plain(text).toLowerCase()
  const [own, text, part] = [said(values['text/text']), said(found.row.text), said(saidOf(found))]
  // A dish and its price are two blocks of one text.
  const isHalf = pairIn(found.row.text, true) !== undefined && (text.startsWith(own) || text.endsWith(own))
  return own === text || (isHalf && (own.includes(part) || part.includes(own)))
}

/** What is meant on the whole design, or on the page of this name. */
export const blocksMeant = (open: OpenScene, isMeant: IsMeant, name?: string) =>
  pagesIn(open).flatMap((page) =>
    name === undefined || name === page.values.name
      ? contentsOf(open, page).flatMap((block) => (isMeant(block) ? [{ page, block }] : []))
      : [],
  )
