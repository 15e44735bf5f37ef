import { escaped } from 'basics/words'
import type { Block } from 'platform/engine-module/scene-form'
import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isPlace, isSpoken, isTime, isWhen } from '../../design/plan/brief/wholly'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import { streets } from '../../design/values/valuesIn'
import type { Shown, ShownRow } from './Edit'
import { type Found, foundIn, hasWords, pieceAround, piecesOf, saidOf, whole, wordsIn } from './Found'
import { pageMeant } from './pageMeant'
import { type Kind, valuesIn } from './values'
import { bare, called, calls, designItself, fillers, listed, placeIn, quoteIn, things, wherever } from './vocabulary'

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

type Find = (row: ShownRow, index: number, rows: readonly ShownRow[]) => readonly Found[]

const valuesOf =
  (...kinds: readonly Kind[]): Find =>
  (row, _, rows) => {
    const isOnMenu = row.heading !== undefined || rows.some(({ text }) => pairIn(text)?.leads === 'last')
    const pair = pairIn(row.text, isOnMenu)
    // On a menu a price may have no sign.
    if (kinds.includes('price') && pair?.leads === 'last')
      return [{ ...whole(row), from: row.text.length - pair.last.length }]
    return valuesIn(row.text).flatMap(({ kind, from, to }) => (kinds.includes(kind) ? { row, from, to } : []))
  }
const piecesThat =
  (is: (piece: string) => boolean): Find =>
  (row) =>
    piecesOf(row).filter((piece) => is(saidOf(piece)))
/** "Saturday 5 June" rather than "reply by 1 May", unless all stand among other words. */
export const aloneFirst = <Each extends Found>(found: readonly Each[]): readonly Each[] => {
  const alone = found.filter((each) => isWhen(saidOf(pieceAround(each))))
  return alone.length > 0 ? alone : found
}
const houseNumber = new RegExp(`(?<=(?:${streets}) )\\d+\\p{L}?|^\\d+\\p{L}?(?= .*(?:${streets}))`, 'giu')
const callsToAct = new RegExp(`^(?:${calls}) .{2,24}$`, 'iu')

const isName = (text: string): boolean => /^\p{Lu}/u.test(text) && valuesIn(text).length === 0 && !isSpoken(text)
const saysWhen = (text = ''): boolean => /^(?:dates?|day|time|hours)$/.test(valuesIn(text).at(-1)?.kind ?? '')
/** "Saturday 12 June, 2 pm", and then "Old Pier" */
const placeAfterDay: Find = (row, at, rows) => (isName(row.text) && saysWhen(rows[at - 1]?.text) ? [whole(row)] : [])

const title: Find = (row, at) => (at === 0 ? [whole(row)] : [])

/** What people call a text, or a part of it, and the ways to look for it. The first counts that finds one. */
const roles: readonly (readonly [names: RegExp, ...ways: readonly Find[]])[] = [
  [called(things.mail), valuesOf('mail')],
  [called(things.web), valuesOf('web')],
  [called(things.phone), valuesOf('phone')],
  [called('price, prices', 'preis, preise'), valuesOf('price')],
  [called('discount', 'rabatt'), valuesOf('share')],
  [called('times?, hours, opening hours', 'uhrzeit, (?:öffnungs)?zeit(?:en)?'), valuesOf('time', 'hours')],
  [
    called('date, day', 'datum, tag, termin'),
    valuesOf('date', 'dates'),
    piecesThat((piece) => isWhen(piece) && !isTime(piece)),
  ],
  [
    called('deadline, rsvp, rsvp date', 'frist, (?:anmelde|einsende)schluss'),
    (row, ...all) =>
      valuesOf('date')(row, ...all).filter(({ from }) =>
        /(?<!\p{L})(?:by|until|bis)(?: \S+)? $/iu.test(row.text.slice(0, from)),
      ),
  ],
  [called('days', '(?:wochen)?tage'), valuesOf('day')],
  [called('year', 'jahr(?:eszahl)?'), (row) => foundIn(row, /(?<!\d)(?:1[89]|20)\d\d(?!\d)/g)],
  [called('postcode, zip(?: code)?', 'postleitzahl, plz'), (row) => foundIn(row, /(?<!\d)\d{5}(?!\d)/g)],
  [called('(?:house|street) number', 'hausnummer'), (row) => foundIn(row, houseNumber)],
  [called('address, street, place, venue', 'adresse, anschrift, straße, ort'), piecesThat(isPlace), placeAfterDay],
  [called('button, cta', 'knopf'), piecesThat((piece) => callsToAct.test(piece))],
  [called('names', 'namen'), piecesThat((piece) => /^\p{Lu}\S+ (?:&|and|und) \p{Lu}\S+$/u.test(piece)), title],
  [
    called(
      'headline, heading, title, slogan, motto, (?:(?:app|business|company|brand) )?name',
      'überschrift, titel, spruch, slogan, motto, (?:app|firmen|vereins)?name',
    ),
    title,
  ],
  [called('subtitle, subline, tagline', 'untertitel, unterzeile'), (row, at) => (at === 1 ? [whole(row)] : [])],
  [called('headlines, headings, titles, section names', 'überschriften'), (row) => (row.isHeading ? [whole(row)] : [])],
]

/** The texts that somebody means, or the parts of them; nothing when that can't be told. */
export function textsMeant(said: string, shown: Shown): readonly Found[] {
  if (pronouns.test(said)) return []
  const quote = quoteIn(said)
  // "The slide “Prices”"
  if (quote) return consistsOf(said.replace(quote, ''), anything, fillers) ? literally(quote, shown) : []
  const words = bare(said)
  const ways = [inRole, () => literally(bare(said.replace(kindOfText, '')), shown), named, both]
  return ways.reduce<readonly Found[]>((found, find) => (found.length > 0 ? found : find(words, shown)), [])
}
/** "The sentence …" */
const kindOfText = /^ ?(?:the|den|die|das) (?:sentence|line|words?|satz|zeile|wort) | (?:thing|bit|part|line|one)$/iu
export const pronouns = called('it, this, that, they, them', 'es, das, sie')
const anything = wherever(...Object.values(things))

/** The one text that somebody means; nothing where there are several. */
export function textMeant(said: string | undefined, shown: Shown): Found | undefined {
  const [found, ...others] = said ? textsMeant(said, shown) : []
  return others.length > 0 ? undefined : found
}

/** What is called by its kind, its role or its page: "the price", "the headline", "tip 3". */
export function inRole(said: string, shown: Shown): readonly Found[] {
  const words = said.replace(/^(?:new|neue[rs]?) /i, '')
  const { plan, rows } = shown
  const found = roles.flatMap(([names, ...ways]) => (names.test(words) ? ways.map((find) => rows.flatMap(find)) : []))
  const [first] = found.filter(({ length }) => length > 0)
  if (first) return aloneFirst(first)
  const [only, ...others] = rows
  if (only && others.length === 0 && allText.test(words)) return [whole(only)]
  // "The last text" of a single page
  const place = plan.pages.length === 1 ? placeIn(words, listed('texts?, lines?', 'texte?, zeilen?')) : undefined
  const line = place === undefined ? undefined : rows.at(place)
  if (line) return [whole(line)]
  const isCounted = [things.page, things.item].some((thing) => placeIn(words, thing) !== undefined)
  const page = isCounted ? pageMeant(words, shown) : undefined
  const own = rows.filter((row) => row.page === (plan.pages[page ?? -1]?.slot ?? page))
  const titles = own.filter(({ isHeading }) => isHeading)
  // Screenshots begin with the name of their app.
  const title = titles.at(plan.setup === 'store-listing' ? -1 : 0) ?? (own.length === 1 ? own[0] : undefined)
  return title ? [whole(title)] : []
}

/** "The hake" is "Hake, brown butter, capers 19.5", where nothing else has that word. */
function named(said: string, { rows, ...shown }: Shown): readonly Found[] {
  const words = wordsIn(said).filter((word) => word.length > 2 && !isNameOfThing(word) && !isDesign(word, rows))
  const [row, ...others] = words.length > 0 ? rows.filter(({ text }) => hasWords(words, text)) : []
  if (!row || others.length > 0) return []
  // "Lucy's number" is no more than that.
  const own = inRole(said.replace(/.* /, ''), { ...shown, rows: rows.slice(0, 1).concat(row) })
  if (own.length === 1 && own[0]?.row === row) return own
  return [piecesOf(row).find((piece) => hasWords(words, saidOf(piece))) ?? whole(row)]
}

/** "The date and the time" */
function both(said: string, shown: Shown): readonly Found[] {
  const parts = said.split(/ (?:and|und) /i)
  const found = parts.length > 1 ? parts.map((part) => textsMeant(part, shown)) : []
  return found.every(({ length }) => length > 0) ? found.flat() : []
}

/** "The concert" names the design as a whole where no text has that word. */
const isDesign = (word: string, rows: readonly ShownRow[]): boolean =>
  word.search(designItself) >= 0 && !rows.slice(1).some(({ text }) => hasWords([word], text))

/** What a clause speaks of, by words that may stand on the page. */
export const thingsNamed = (said: string, rows: readonly ShownRow[]): readonly string[] =>
  wordsIn(said.replace(fillers, ' ')).filter(
    (word) =>
      !isNameOfThing(word) &&
      !isDesign(
        word,
        rows.filter(({ text }, at) => at === 0 || valuesIn(text).length > 0),
      ),
  )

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

export type IsMeant = (block: Block) => boolean

/** The logo, the circle, the picture: what is no text. */
export function layerMeant(said: string): IsMeant | undefined {
  const names = layers.find(([words]) => words.test(bare(said)))?.[1]
  return names && (({ values }) => names.includes(values.name))
}

/** "The date", "a logo": words for a thing of the design, which never stand on it themselves. */
export const isNameOfThing = (said: string): boolean =>
  roles.some(([names]) => names.test(bare(said))) || layerMeant(said) !== undefined

export const allText = called(things.text, things.font)
export const isText: IsMeant = ({ type }) => type.name === 'text'

/** Tells the blocks that somebody means; nothing when what they name isn't there. */
export function partMeant(said: string, shown: Shown): IsMeant | undefined {
  const found = textsMeant(said, shown)
  const isFound: IsMeant = (block) => isText(block) && found.some((each) => shows(block, each))
  // "The horse picture"
  const picture = /(?:picture|photo|drawing|bild|foto)$/i.exec(said)?.[0]
  return layerMeant(picture ?? said) ?? (found.length > 0 ? isFound : allText.test(bare(said)) ? isText : undefined)
}

function shows({ values }: Block, found: Found): boolean {
  const said = (text: string) => plain(text).toLowerCase()
  const [own, text, part] = [said(values['text/text']), said(found.row.text), said(saidOf(found))]
  // A dish and its price are two blocks of one text.
  const isHalf = pairIn(found.row.text, true) !== undefined && (text.startsWith(own) || text.endsWith(own))
  return own === text || (isHalf && (own.includes(part) || part.includes(own)))
}

/** The page of this name, or all. */
export const pagesNamed = (open: OpenScene, name?: string): readonly Block[] =>
  pagesIn(open).filter(({ values }) => name === undefined || name === values.name)

export const blocksMeant = (open: OpenScene, isMeant: IsMeant, name?: string) =>
  pagesNamed(open, name).flatMap((page) =>
    contentsOf(open, page).flatMap((block) => (isMeant(block) ? { page, block } : [])),
  )
