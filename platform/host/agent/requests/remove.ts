import { type SetupId, setupFacts, setupPages } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, dayFirst, isWhen } from '../../design/plan/brief/wholly'
import { pagesIn } from '../../design/scene/OpenScene'
import type { Edit, Reader, Shown } from './Edit'
import { type Found, hasWords, pieceAround, piecesOf, saidOf, textsWith, textWith, whole, wordsIn } from './Found'
import { allText, blocksMeant, type IsMeant, layerMeant, pronouns, textsMeant } from './meant'
import { isPage, pageMeant } from './pageMeant'
import { valuesIn } from './values'
import { askedWith, asShown, bare, called, quoteIn, things, verbs, wherever } from './vocabulary'

/** "Remove the logo", "without the price", "the hake can go": pages, pictures and texts that go. */

export const removal: Reader = (asked, shown) => {
  // "Porridge without berries"
  const [, owner = '', order = asked] = /^(.+) ((?:without|ohne) .+)$/i.exec(asked) ?? []
  const rest = askedWith(verbs.remove, order)
  if (rest === undefined) return undefined
  // "Leave that out again" is said of what came last.
  const said = (pronouns.test(rest) && shown.subject?.wish === '' && shown.subject.thing) || rest
  const page = isPage(said, shown.plan) ? pageMeant(said, shown) : undefined
  if (page !== undefined) return pageGone(shown.plan.pages.at(page)?.name)
  const isMeant = layerMeant(said)
  if (isMeant) return layersGone(said, isMeant, shown)
  const rows = shown.rows.filter(({ text }) => hasWords(wordsIn(owner), text))
  // "Nothing on the back"
  const isAll = shown.page !== undefined && (!said || allText.test(bare(said)))
  const hours = openingHours.test(bare(said)) ? rows.flatMap(piecesOf).filter((piece) => isOpening(saidOf(piece))) : []
  const found = isAll ? rows.map(whole) : hours.length > 0 ? hours : textsMeant(said, { ...shown, rows })
  // "The puddings" are all that stands below them.
  const below = rows.filter(({ heading }) => found.some(({ row }) => row.isHeading && row.text === heading))
  // The title and what is quoted go by themselves, all else with the thing that it names.
  const isAlone = ({ row }: Found) => row === shown.rows[0] || quoteIn(said) !== undefined
  const gone = without([...found.map((each) => (isAlone(each) ? each : thingAround(each))), ...below.map(whole)])
  return pageEmptiedBy(gone, shown) ?? gone
}

/** Of several pages none stays without words. */
function pageEmptiedBy(gone: Edit | undefined, { plan: { setup, pages }, rows }: Shown): Edit | undefined {
  if (!gone || pages.length < 2 || setupPages(setup) !== 'open') return undefined
  const emptied = pages.find(({ slot }, index) => {
    const own = rows.filter(({ page }) => page === (slot ?? index))
    return own.length > 0 && own.every(({ text }) => gone.texts?.get(text) === '')
  })
  return emptied && pageGone(emptied.name)
}

const pageGone = (name: string | undefined): Edit => ({
  scene: (open) => {
    const pages = pagesIn(open)
    const page = pages.find(({ values }) => values.name === name)
    if (page && pages.length > 1) destroy(open.blocks, page)
  },
  failed: { en: 'It is the only page.', de: 'Es ist die einzige Seite.' },
})

const pictorial: readonly SetupId[] = ['store-listing', 'photo-editor']

function layersGone(said: string, isMeant: IsMeant, { plan: { setup, pages }, page }: Shown): Edit {
  // Without its pictures a design is laid out anew, so that no hole is left; some are nothing without them.
  const isLaidOut = !pictorial.includes(setup) && setupFacts[setup].kind !== 'film'
  if (called(things.picture).test(bare(said)) && page === undefined && isLaidOut)
    return { plan: (plan) => ({ ...plan, pictures: [], isPlain: true, hasPictureGround: undefined }) }
  return {
    // What the plan holds would come back with the next format.
    plan: (plan) => (/logo/i.test(said) ? { ...plan, logo: undefined } : plan),
    scene: (open) => {
      for (const { block } of blocksMeant(open, isMeant, page === undefined ? undefined : pages[page]?.name))
        destroy(open.blocks, block)
    },
  }
}

const openingHours = called('hours, opening hours', 'öffnungszeiten')
/** "Tue to Sun 9–17", with what stands above it. */
const isOpening = (text: string): boolean =>
  openingHours.test(text) || (isWhen(text) && valuesIn(text).some(({ kind }) => kind === 'hours'))
const labels = wherever(
  'open, opening hours, doors, tickets?, entry, price, call, phone, tel, rsvp, info, valid',
  'öffnungszeiten, geöffnet, einlass, beginn, karten?, eintritt, preis, telefon, anmeldung, gültig',
)
const joint = / (?:with|mit|from|at|for|by|until|on|bis|am|ab|um|von|für|unter)$/i

/** All that would say nothing without these words: "doors" without their time, a dish without its name, but no salad without its bacon. */
function thingAround(found: Found): Found {
  const { row, from, to } = found
  // "Friday: 17:00 Yoga"
  if (row.text[to] === ':') return whole(row)
  // "Friday 17:00 Yoga"
  if (from === 0 && dayFirst.exec(row.text)?.[0].length === to && pairIn(row.text)?.leads === 'first') return whole(row)
  const piece = pieceAround(found)
  const before = row.text.slice(piece.from, from).trimEnd()
  const kept = before.replace(joint, '')
  const extra = { ...found, from: piece.from + kept.length }
  const isValue = valuesIn(row.text).some((value) => value.from === from && value.to === to)
  const rest = `${kept} ${row.text.slice(to, piece.to)}`
  if (isValue) return consistsOf(rest, labels) ? piece : extra
  // One of several: "bread, cheese and wine"
  const isListed =
    /(?:^|,| and| und| or| oder)$/.test(before) && /^(?:$| and | und | or | oder )/.test(row.text.slice(to, piece.to))
  // "Call Ben 555-0120" keeps its number.
  const hasContact = valuesIn(saidOf(piece)).some(({ kind }) => /phone|mail|web/.test(kind))
  if (isListed || hasContact) return found
  // "Free entry and a free pint for singers"
  const [, ...others] = before.split(/(?= (?:and|und|or|oder) )/)
  if (others.length > 0) return { ...piece, from: piece.from + before.length - (others.at(-1)?.length ?? 0) }
  return /,| (?:with|mit)(?: |$)/.test(before) ? extra : piece
}

function without(found: readonly Found[]): Edit | undefined {
  const texts = textsWith(found, (each) => tidied(textWith(each, ' ')))
  return texts && { texts }
}

/** Without the marks that a text leaves behind when it goes. */
const tidied = (text: string): string =>
  asShown(
    text
      .replace(/\s+/g, ' ')
      .replace(/\( ?\)/g, '')
      .replace(/ (?=[,;.!?])/g, '')
      .replace(/^ ?(?:and|und|or|oder) |,(?= (?:and|und|or|oder) )| (?:and|und|or|oder)(?= ?$|,)/g, '')
      .replace(/([,;])(?: ?[,;])+/g, '$1')
      .replace(/^[^\p{L}\d"“„(@€$£+]+|[\s,;·–-]+$/gu, ''),
  )
