import { type SetupId, setupFacts, setupPages } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf } from '../../design/plan/brief/wholly'
import { pagesIn } from '../../design/scene/OpenScene'
import { valuesIn } from '../../design/values/valuesIn'
import { askWhichGoes } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import { type Found, isExact, isWhole, pieceAround, saidOf, textsWith, whole, without } from './Found'
import {
  allText,
  blocksMeant,
  drawingMeant,
  type IsMeant,
  isNameOfThing,
  layerMeant,
  pronouns,
  textsMeant,
} from './meant'
import { isPage, pageMeant } from './pageMeant'
import { drawnAnew } from './picture'
import { askedWith, bare, called, every, fillers, quoteIn, things, verbs, wherever } from './vocabulary'

/** "Remove the logo", "without the price", "the hake can go": pages, pictures and texts that go. */
export const removal: Reader = (asked, shown) => {
  const rest = askedWith(verbs.remove, asked)
  if (rest === undefined) return undefined
  // "Leave that out again" is said of what came last.
  const said = (pronouns.test(rest) && shown.subject?.wish === '' && shown.subject.thing) || rest
  const page = isPage(said, shown.plan) ? pageMeant(said, shown) : undefined
  if (page !== undefined) return pageGone(shown.plan.pages.at(page)?.name)
  const drawn = drawingMeant(said, shown)
  // "I don’t want a coffee cup"
  if (drawn !== undefined) return drawnAnew(drawn)
  const isMeant = layerMeant(said)
  if (isMeant) return layersGone(said, isMeant, shown)
  // "Nothing on the back"
  if (shown.page !== undefined && (!said || allText.test(bare(said)))) return gone(shown.rows.map(whole))
  const named = textsMeant(said, shown)
  const isSure = isExact(said, named) || said.search(every) >= 0
  const isLine = /(?:line|sentence|zeile|satz)$/i.test(said)
  const found = named.map((each) => (quoteIn(said) ? each : isLine ? whole(each.row) : thingAround(each)))
  // Of "Books 30 % off" nobody can tell whether more than "the books" is to go.
  const [part, ...parts] = found
  if (part && !parts[0] && !isNameOfThing(said) && !isPiece(part) && (!isSure || (!quoteIn(said) && isBeginning(part))))
    return askWhichGoes([part, pieceAround(part)])
  const [row, ...others] = new Set(found.map((each) => each.row))
  // Under a heading stands what may be meant as well.
  const below = row?.isHeading ? shown.rows.filter(({ heading }) => heading === row.text) : []
  if (row && (below.length > 0 || (others.length > 0 && !isSure)) && !quoteIn(said))
    return askWhichGoes([row, ...others, ...below].map(whole))
  return found.length > 0 ? (pageEmptiedBy(found, shown) ?? gone(found)) : undefined
}

const gone = (found: readonly Found[]): Edit => ({ texts: textsWith(found, without) })

const isBeginning = (found: Found): boolean =>
  found.from === pieceAround(found).from && !/^,? (?:and|und|or|oder) /.test(found.row.text.slice(found.to))
const isPiece = (found: Found): boolean => saidOf(pieceAround(found)) === saidOf(found)

/** Of several pages none stays without words. */
function pageEmptiedBy(found: readonly Found[], { plan: { setup, pages }, rows }: Shown): Edit | undefined {
  if (pages.length < 2 || setupPages(setup) !== 'open') return undefined
  const emptied = pages.find(({ slot }, index) => {
    const own = rows.filter(({ page }) => page === (slot ?? index))
    return own.length > 0 && own.every((row) => found.some((each) => each.row === row && isWhole(each)))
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

const labels = wherever(
  'since, open, opening hours, doors, tickets?, entry, price, call, phone, tel, rsvp, info, valid, contact',
  'seit, öffnungszeiten, geöffnet, einlass, beginn, karten?, eintritt, preis, telefon, anmeldung, gültig, kontakt',
)
const joint = / (?:with|mit|from|at|for|by|until|on|bis|am|ab|um|von|für|unter|near|in|im|bei|beim)$/i

/** All that would say nothing without these words: "doors" without their time, a dish with its price. */
function thingAround(found: Found): Found {
  const { row, from, to } = found
  const piece = pieceAround(found)
  const before = row.text.slice(piece.from, from).trimEnd()
  const leads = pairIn(row.text, row.heading !== undefined)?.leads
  // "Friday: 17:00 Yoga"
  if (from === 0 && (leads === 'first' || row.text[to] === ':')) return whole(row)
  const isValue = valuesIn(row.text).some((value) => value.from === from && value.to === to)
  if (consistsOf(`${before} ${row.text.slice(to, piece.to)}`, labels, fillers)) return piece
  const kept = before.replace(joint, '')
  return leads && !isValue && kept === before ? whole(row) : { ...found, from: piece.from + kept.length }
}
