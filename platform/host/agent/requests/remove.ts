import { type SetupId, setupFacts, setupPages } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import { consistsOf } from '../../design/plan/brief/wholly'
import { pagesIn } from '../../design/scene/OpenScene'
import { valuesIn } from '../../design/values/valuesIn'
import { askWhichGoes } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import { type Found, pairOf, pieceAround, saidOf, textsWith, valuesOf, whole, without } from './Found'
import { bare, quoteIn } from './grammar'
import {
  allText,
  blocksMeant,
  drawingMeant,
  isNameOfThing,
  layerMeant,
  partsOfList,
  pronouns,
  textsMeant,
} from './meant'
import { pageMeant } from './pageMeant'
import { drawnAnew } from './picture'
import { withoutPictures } from './restyling'
import { besideValues, called, every, fillers, prepositions, things } from './vocabulary'

/** The logo, the price, slide 3: pages, pictures and texts that go. */
export const removal: Reader = (order, shown) => {
  // "Leave that out again" is said of what came last.
  const said = (pronouns.test(order.text) && shown.subject?.wish === '' && shown.subject.thing) || order.text
  const page = pageMeant(said, shown)
  if (page !== undefined) return pageGone(shown.plan.pages.at(page)?.name)
  const drawn = drawingMeant(said, shown)
  // "I don’t want a coffee cup"
  if (drawn !== undefined) return drawnAnew(drawn)
  if (layerMeant(said)) return layersGone(said, shown)
  // "Nothing on the back"
  if (shown.page !== undefined && (!said || allText.test(bare(said))))
    return { texts: textsWith(shown.rows.map(whole), without) }
  const found = textsMeant(said, shown)
  const isExact = quoteIn(said) !== undefined || found.every((each) => /^\d+$/.test(saidOf(each)))
  const isSure = isExact || partsOfList(said).every(isNameOfThing) || said.search(every) >= 0
  const isLine = /(?:line|sentence|zeile|satz)$/i.test(said)
  const going = found.map((each) => (isExact ? each : isLine ? whole(each.row) : thingAround(each)))
  const [part] = going
  if (!part) return undefined
  const count = partsOfList(said).length
  // Of "Books 30 % off" nobody can tell whether more than "the books" is to go.
  const options = going.flatMap((each) => {
    const piece = pieceAround(each)
    return piece.from === each.from && piece.to !== each.to ? [each, piece] : [each]
  })
  if (!isSure && going.length <= count && options.length > going.length) return askWhichGoes(options)
  // Under a heading stands what may be meant as well.
  const below = part.row.isHeading ? shown.rows.filter(({ heading }) => heading === part.row.text) : []
  const rows = [...new Set([...going.map(({ row }) => row), ...below])]
  return rows.length > count && (!isSure || (below[0] && !isExact))
    ? askWhichGoes(rows.map(whole))
    : textsGone(going, shown)
}

/** Of several pages none stays without words. */
function textsGone(found: readonly Found[], { plan: { setup, pages }, rows }: Shown): Edit {
  const texts = textsWith(found, without)
  const emptied = pages.find(({ slot }, index) => {
    const own = rows.filter(({ page }) => page === (slot ?? index))
    return own.length > 0 && own.every(({ text }) => texts.get(text) === '')
  })
  return emptied && pages.length > 1 && setupPages(setup) === 'open' ? pageGone(emptied.name) : { texts }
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

function layersGone(said: string, { plan: { setup, pages }, page }: Shown): Edit {
  // Some are nothing without them.
  const isLaidOut = !pictorial.includes(setup) && setupFacts[setup].kind !== 'film'
  if (called(things.picture).test(bare(said)) && page === undefined && isLaidOut) return { plan: withoutPictures }
  return {
    // What the plan holds would come back with the next format.
    plan: (plan) => (/logo/i.test(said) ? { ...plan, logo: undefined } : plan),
    scene: (open) => {
      const isMeant = layerMeant(said) ?? (() => false)
      for (const { block } of blocksMeant(open, isMeant, pages[page ?? -1]?.name)) destroy(open.blocks, block)
    },
  }
}

/** "And a cake" */
const joint =
  /(?: (?:and|und|with|mit|from|at|for|by|until|on|bis|am|ab|um|von|für|unter|near|in|im|bei|beim|plus))?(?: (?:an?|the|eine?[nmr]?|de[nmr]|die|das))?$/i

/** All that would say nothing without these words: "doors" without their time, a dish with its price. */
function thingAround(found: Found): Found {
  const { row, from, to } = found
  const piece = pieceAround(found)
  const before = row.text.slice(piece.from, from).trimEnd()
  const isValue = valuesOf(row).some((value) => value.from === from && value.to === to)
  const rest = `${before} ${row.text.slice(to, piece.to)}`
  // "Saturday 10 to 4" says nothing without its day.
  const isAll = (text: string) => consistsOf(text, besideValues, fillers)
  if (isAll(rest) || (isValue && isAll(valuesIn(rest).reduce((left, each) => left.replace(each.text, ' '), rest))))
    return piece
  // "The lake" is all of "Lake Windermere".
  if (/^\p{L}+(?: \p{L}+){1,2}$/u.test(saidOf(piece)) && saidOf(piece).search(prepositions) < 0) return piece
  const kept = before.replace(joint, '')
  return pairOf(row) && !isValue && kept === before ? whole(row) : { ...found, from: piece.from + kept.length }
}
