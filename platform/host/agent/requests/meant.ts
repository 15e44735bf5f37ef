import { escaped } from 'basics/words'
import type { Block } from 'platform/engine-module/scene-form'
import { thingsIn } from '../../design/motifs'
import { isPlace } from '../../design/plan/brief/wholly'
import { drawingOf } from '../../design/plan/look/drawings'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { contentsOf, isText, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import { months } from '../../design/values/calendar'
import { type Kind, streets, valuesIn } from '../../design/values/valuesIn'
import type { Shown } from './Edit'
import {
  type Found,
  foundIn,
  hasWords,
  isSameWord,
  pairOf,
  pieceAround,
  piecesOf,
  saidOf,
  valuesOf,
  whole,
  wordsIn,
} from './Found'
import { bare, placeIn, quoteIn } from './grammar'
import { pageMeant } from './pageMeant'
import { called, calls, designItself, fillers, listed, things } from './vocabulary'

/** What somebody speaks of among the texts and layers of a design: their own words first, then what people call such a thing. */

/** "35" isn't a part of "135" or "35.5", nor "club" of "club@night.org". */
function literally(said: string, { rows }: Shown): readonly Found[] {
  const letters = escaped(said)
    .replace(/[’'‘`´]/g, "[’'‘`´]")
    .replace(/[–—-]/g, '[–—-]')
  const start = /^[\p{L}\d]/u.test(said) ? '(?<![\\p{L}\\d@]|\\d[.,:])' : ''
  const end = /[\p{L}\d]$/u.test(said) ? '(?:(?<=\\d)(?:st|nd|rd|th|[km]))?(?![\\p{L}\\d@]|[.,:]\\d|\\.\\p{L})' : ''
  return said ? rows.flatMap((row) => foundIn(row, new RegExp(`${start}${letters}${end}`, 'giu'))) : []
}

type Find = (row: ShownRow, index: number) => readonly Found[]

const ofKind =
  (...kinds: readonly Kind[]): Find =>
  (row) =>
    valuesOf(row).filter(({ kind }) => kinds.includes(kind))
const piecesThat =
  (is: (piece: string) => boolean): Find =>
  (row) =>
    piecesOf(row).filter((piece) => is(saidOf(piece)))
const callsToAct = new RegExp(`^(?:${calls}) .{2,24}$`, 'iu')
const lineAt =
  (place: number): Find =>
  (row, at) =>
    at === place ? [whole(row)] : []

const anyMonth = new RegExp(`(?<!\\p{L})(?:${months})(?!\\p{L})`, 'giu')
const houseNumber = new RegExp(`(?<=(?:${streets}) )\\d{1,4}\\p{L}?(?![\\p{L}\\d])`, 'giu')

/** What people call a text, or a part of it, and the ways to look for it. The first counts that finds one. */
const roles: readonly (readonly [names: RegExp, ...ways: readonly Find[]])[] = [
  [called(things.mail), ofKind('mail')],
  [called(things.handle), ofKind('handle'), ofKind('web')],
  [called(things.web), ofKind('web'), ofKind('handle')],
  [called(things.phone), ofKind('phone'), (row) => foundIn(row, houseNumber)],
  [called('house number', 'hausnummer'), (row) => foundIn(row, houseNumber)],
  [called('doctor', 'doktor, doktortitel'), (row) => foundIn(row, /(?<!\p{L})Dr\.(?!\p{L})/gu)],
  [
    called('(?:entry )?(?:price|fee|cost)s?, salary, pay', '(?:eintritts)?preise?, gebühr, gehalt, kosten'),
    ofKind('price'),
  ],
  [called('discount', 'rabatt'), ofKind('share')],
  [called('times?, hours, opening hours', 'uhrzeit, (?:öffnungs)?zeit(?:en)?'), ofKind('time', 'hours')],
  [called('dates?, day', 'datum, tag, termin'), ofKind('date', 'dates'), ofKind('day', 'days'), ofKind('month')],
  [called('month', 'monat'), (row) => foundIn(row, anyMonth)],
  [
    called('expiry(?: date)?, validity', 'ablaufdatum, gültigkeit'),
    piecesThat((piece) => /valid|expir|gültig/i.test(piece)),
  ],
  [called('year', 'jahr(?:eszahl)?'), (row) => foundIn(row, /(?<!\d)(?:1[89]|20)\d\d(?!\d)/g)],
  [called('address, street', 'adresse, anschrift, straße'), ofKind('address'), piecesThat(isPlace)],
  [called('place, venue, location', 'ort, treffpunkt'), piecesThat(isPlace), ofKind('address')],
  [called('button, cta', 'knopf'), piecesThat((piece) => callsToAct.test(piece))],
  [called(things.title), lineAt(0)],
  [called('subtitle, subline, tagline, job title', 'untertitel, unterzeile, berufsbezeichnung'), lineAt(1)],
  [
    called('headlines, headings, titles, (?:section|category) (?:names|titles)', 'überschriften'),
    (row) => (row.isHeading ? [whole(row)] : []),
  ],
]

/** What is called by its kind, its role or its page: "the price", "the headline", "tip 3". */
function inRole(said: string, shown: Shown): readonly Found[] {
  const { plan, rows } = shown
  const words = bare(said).replace(/^(?:new|other|another|neue[rs]?|andere[rs]?) /i, '')
  // On a business card people have titles.
  const [, position] = rows
  if (position && plan.jobId?.startsWith('business-card') && /^titel$|^title$/i.test(words)) return [whole(position)]
  const ways = roles.flatMap(([names, ...finds]) => (names.test(words) ? finds : []))
  const [found] = ways.map((find) => rows.flatMap(find)).filter(({ length }) => length > 0)
  if (found) return found
  // "The last line" of a single page, or the only one
  const place = plan.pages.length === 1 ? placeIn(words, listed('texts?, lines?', 'texte?, zeilen?')) : undefined
  const line = rows.length === 1 && allText.test(words) ? rows[0] : place === undefined ? undefined : rows.at(place)
  if (line) return [whole(line)]
  const isItem = placeIn(words, things.item) !== undefined
  const page = isItem || placeIn(words, things.page) !== undefined ? pageMeant(words, shown) : undefined
  const own = rows.filter((row) => row.page === (plan.pages[page ?? -1]?.slot ?? page))
  const titles = own.filter(({ isHeading }) => isHeading)
  // Screenshots begin with the name of their app, and a cover that has the first tip with its own title.
  const top = titles.at(isItem || plan.setup === 'store-listing' ? -1 : 0) ?? (own.length === 1 ? own[0] : undefined)
  return top ? [whole(top)] : []
}

/** Whether the design has something that is called so by its kind or its place. */
export const isNamedByRole = (said: string, shown: Shown): boolean => inRole(said, shown).length > 0

/** "The hake" is "Hake, brown butter, capers 19.5", where nothing else has that word. */
function named(said: string, { rows }: Shown): readonly Found[] {
  const words = thingsNamed(said, rows)
  const found = words.length > 0 ? rows.flatMap(piecesOf).filter((piece) => hasWords(words, saidOf(piece))) : []
  return found.length === 1 ? found : []
}

/** "Still" is the "stille" of a text, "Schläppchen" its "Turnschläppchen", "der große Saal" its "Großer Saal". */
function inOtherForm(said: string, { rows }: Shown): readonly Found[] {
  const words = said.toLowerCase().split(/\s+/)
  const found = rows.flatMap((row) => {
    const own = foundIn(row, /[\p{L}\d][\p{L}\d’'-]*/gu)
    return own.flatMap((first, at) => {
      const run = own.slice(at, at + words.length)
      const isSame =
        run.length === words.length &&
        run.every((each, place) => isSameWord(words[place] ?? '', saidOf(each).toLowerCase()))
      return isSame ? { row, from: first.from, to: run.at(-1)?.to ?? first.to } : []
    })
  })
  return found.length === 1 ? found : []
}

/** "Donnerstag" is the Thursday on the page, and "214" the end of its telephone number. */
function valued(said: string, { rows }: Shown): readonly Found[] {
  const [value] = valuesIn(said)
  return rows.flatMap(valuesOf).flatMap((each) => {
    if (each.kind === 'phone' && /^\d{2,}$/.test(said) && each.text.endsWith(said))
      return { ...each, from: each.to - said.length }
    const isSameDay = value?.kind === 'day' && 'weekday' in each && each.weekday === value.weekday
    return isSameDay && said.startsWith(value.text) ? each : []
  })
}

/** "The student price", "the viewings line", "the Friday performance": words of the page, and what they belong to. */
function qualified(said: string, shown: Shown): readonly Found[] {
  const [, beside = '', kind = ''] = /^(.+)[ -](\S+)$/u.exec(said) ?? []
  const words = thingsNamed(beside, shown.rows)
  // "House 6" is one of "Houses 4, 6 and 8".
  if (/^\d+$/.test(kind))
    return literally(kind, { ...shown, rows: shown.rows.filter(({ text }) => hasWords(words, text)) })
  const isBeside = (part: Found) => hasWords(words, saidOf(part), part.row.heading ?? '')
  const ways = [
    () => inRole(kind, shown).filter((each) => isBeside(pieceAround(each))),
    () => shown.rows.flatMap(valuesOf).filter(isBeside),
    () => shown.rows.flatMap(piecesOf).filter(isBeside),
  ]
  const found = words.length > 0 ? ways.map((find) => find()).find(({ length }) => length > 0) : undefined
  return found?.length === 1 ? found : []
}

/** "The date and the price" */
export const partsOfList = (said: string): readonly string[] =>
  / (?:and|und) /i.test(said) ? said.split(/,? (?:and|und) |, /i) : [said]
function listedIn(said: string, shown: Shown): readonly Found[] {
  const parts = partsOfList(said)
  const found = parts.length > 1 ? parts.map((part) => textsMeant(part, shown)) : []
  return found.every(({ length }) => length > 0) ? found.flat() : []
}

/** What a clause speaks of, by words that may stand on the page. "The concert" names the design as a whole where no other text has that word. */
export const thingsNamed = (said: string, rows: readonly ShownRow[]): readonly string[] =>
  wordsIn(said.replace(fillers, ' ')).filter(
    (word) =>
      !isNameOfThing(word) &&
      (word.search(designItself) < 0 || rows.slice(1).some(({ text }) => hasWords([word], text))),
  )

/** The texts that somebody means, or the parts of them; nothing when that can't be told. */
export function textsMeant(said: string, shown: Shown): readonly Found[] {
  const words =
    quoteIn(said) ??
    bare(said.replace(kindOfText, ''))
      .replace(title, '')
      .replace(/[’']s?$/, '')
  if (pronouns.test(said)) return []
  // "Slide 30" is a page, also where there is none.
  const ways = quoteIn(said)
    ? [literally]
    : placeIn(words, things.page) === undefined
      ? [inRole, literally, valued, inOtherForm, listedIn, named, qualified]
      : [inRole]
  return ways.reduce<readonly Found[]>((found, find) => (found.length > 0 ? found : find(words, shown)), [])
}
const title = /^(?:mr|mrs|ms|miss|herrn?|frau)\.? (?=\p{Lu})/iu
/** "The sentence …" */
export const kindOfText = /^(?:the|den|die|das) (?:sentence|line|words?|satz|zeile|wort) (?=\S)/iu
export const pronouns = called('it, this, that, they, them, him, her', 'es, das, sie, ihn, ihm')

/** The one text that somebody means; nothing where there are several. */
export function textMeant(said: string | undefined, shown: Shown): Found | undefined {
  const [found, ...others] = said ? textsMeant(said, shown) : []
  return others.length > 0 ? undefined : found
}

const layers = (
  [
    ['logo, logos', 'logo, logos', ['Logo']],
    ['circle, dot, ball, sun, accent, shapes?', 'kreis, punkt, sonne, akzent, form(?:en)?', ['Sun', 'Accent', 'Mark']],
    ['line, rule', 'linie, strich', ['Line']],
    [things.picture, things.picture, ['Picture', 'Background']],
    ['music, soundtrack', 'musik', ['Music']],
    ['voice, voice-over, narrator', 'stimme, sprecher, sprecherin', ['Voice']],
  ] as const
).map(([en, de, names]) => [called(en, de), names as readonly string[]] as const)

const ofText = /[ -](?:lines?|text|sentence|words?|bit|part|zeile|satz|wort)$/i

/** The place of the picture that shows a thing. "The bird" is drawn, where nothing but "Early Birds" has that word. */
export function drawingMeant(said: string, shown: Shown, isSure = false): number | undefined {
  const { plan } = shown
  const place = plan.pictures.findIndex((_, picture) => thingsIn(said).includes(drawingOf(plan, picture).motif))
  const isText =
    !isSure && (ofText.test(said) || quoteIn(said) !== undefined || literally(bare(said), shown)[0] !== undefined)
  return place < 0 || bare(said).split(' ').length > 3 || isText ? undefined : place
}

export type IsMeant = (block: Block) => boolean

/** The logo, the circle, the picture: what is no text. */
export function layerMeant(said: string): IsMeant | undefined {
  const names = layers.find(([words]) => words.test(bare(said)))?.[1]
  return names && (({ values }) => names.includes(values.name))
}

/** "The date", "a logo": words for a thing of the design, which never stand on it themselves. */
export const isNameOfThing = (said: string): boolean =>
  roles.some(([names]) => names.test(bare(said).replace(/^(?:new|neue[rs]?) /i, ''))) || layerMeant(said) !== undefined

export const allText = called(things.text, things.font)

/** Tells the blocks that somebody means; nothing when what they name isn't there. */
export function partMeant(said: string, shown: Shown): IsMeant | undefined {
  // "The horse picture"
  const picture =
    drawingMeant(said, shown) === undefined ? /^(?:\S+ ){0,3}(picture|photo|bild|foto)$/i.exec(said)?.[1] : 'picture'
  const layer = layerMeant(picture ?? said)
  const found = layer ? [] : textsMeant(said, shown)
  const isFound: IsMeant = (block) => isText(block) && found.some((each) => shows(block, each))
  return layer ?? (found.length > 0 ? isFound : allText.test(bare(said)) ? isText : undefined)
}

function shows({ values }: Block, found: Found): boolean {
  // A style may end headlines with a full stop.
  const [own, text, part] = [plain(values['text/text']), plain(found.row.text), plain(saidOf(found))].map((said) =>
    said.toLowerCase().replace(/\.$/, ''),
  )
  // A dish and its price are two blocks of one text.
  const isHalf = pairOf(found.row) && own && text && part && (text.startsWith(own) || text.endsWith(own))
  return own === text || (!!isHalf && (own.includes(part) || part.includes(own)))
}

/** The page of this name, or all. */
export const pagesNamed = (open: OpenScene, name?: string): readonly Block[] =>
  pagesIn(open).filter(({ values }) => name === undefined || name === values.name)

export const blocksMeant = (open: OpenScene, isMeant: IsMeant, name?: string) =>
  pagesNamed(open, name).flatMap((page) =>
    contentsOf(open, page).flatMap((block) => (isMeant(block) ? { page, block } : [])),
  )
