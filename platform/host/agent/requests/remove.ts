import { type SetupId, setupFacts } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import { isWhen } from '../../design/plan/brief/wholly'
import type { Reader } from './Edit'
import { blocksMeant, type Found, itemOf, layerMeant, textsMeant } from './meant'
import { piecesOf, valuesIn } from './values'
import {
  articles,
  askedWith,
  asShown,
  bare,
  called,
  joints,
  listed,
  partedAt,
  plainly,
  quoteIn,
  things,
  verbs,
  wherever,
} from './vocabulary'

/** "Remove the logo", "without the price", "the hake can go": layers and texts that go. */

export const layerGone: Reader = (asked, { plan: { setup, pages }, page }) => {
  const said = askedWith(verbs.remove, asked)
  const isMeant = said ? layerMeant(said) : undefined
  if (!said || !isMeant) return undefined
  const isPicture = picture.test(bare(said)) && page === undefined
  // Without its pictures a design is laid out anew, so that no hole is left; some are nothing without them.
  if (isPicture && !pictorial.includes(setup) && setupFacts[setup].kind !== 'film')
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

const picture = called(things.picture)
const pictorial: readonly SetupId[] = ['store-listing', 'photo-editor']

const signs = new RegExp(`[ -](?:${listed('signs?, symbols?', 'zeichen, symbole?')})$`, 'iu')

/** A whole thing, or whatever is quoted; "all prices without €" takes a sign from each of them. */
export const textGone: Reader = (asked, shown) => {
  const said = askedWith(verbs.remove, asked)
  if (said) {
    const found = textsMeant(said, shown)
    if (quoteIn(said)) return without(found)
    const isOfHours = openingHours.test(bare(said))
    // "The puddings" are all that stands below them, and nothing is left below "Opening hours".
    const others = shown.rows.filter(
      ({ heading, text }, index) =>
        found.some(({ row }) => row.isHeading && row.text === heading) ||
        (isOfHours && index > 0 && openingHours.test(text)),
    )
    const items = found.flatMap((each) => itemOf(each) ?? []).map((item) => withRest(item, isOfHours))
    return without([...items, ...others.map((row) => ({ row, from: 0, to: row.text.length }))])
  }
  const [[of, sign] = []] = partedAt(asked, listed('without', 'ohne'))
  const rows = of ? textsMeant(plainly(of), shown).map(({ row }) => row) : []
  return sign ? without(textsMeant(sign.replace(signs, ''), shown).filter(({ row }) => rows.includes(row))) : undefined
}

const openingHours = called('hours, opening hours', 'öffnungszeiten')
const labels = wherever(
  'opening hours, open, doors, starts?, at, from, tickets?, entry, price, call, phone, tel',
  'öffnungszeiten, geöffnet, einlass, beginn, um, ab, karten?, eintritt, preis, telefon',
)

/** With what stands beside it and says nothing by itself: "Doors" without their time, "Tue to Sun" without the opening hours. */
function withRest(found: Found, isOfHours: boolean): Found {
  const { row, from, to } = found
  const piece = piecesOf(row.text).find((each) => each.from <= from && to <= each.to)
  if (!piece) return found
  const rest = `${row.text.slice(piece.from, from)} ${row.text.slice(to, piece.to)}`.replace(labels, ' ')
  const isDated = valuesIn(rest).some(({ kind }) => kind === 'date')
  const saysNothing = !/[\p{L}\d]/u.test(rest) || (isOfHours && !isDated && isWhen(rest.replace(/[^\p{L}\d]+/gu, ' ')))
  return saysNothing ? { row, ...piece } : found
}

function without(found: readonly Found[]): ReturnType<Reader> {
  const texts = new Map<string, string>()
  for (const each of found.toReversed()) {
    const text = texts.get(each.row.text) ?? each.row.text
    // "Salad with bacon" without the bacon is a salad.
    const before = text.slice(0, each.from).replace(dangling, '')
    texts.set(each.row.text, tidied(`${before} ${text.slice(each.to)}`))
  }
  return texts.size > 0 ? { texts } : undefined
}

const dangling = new RegExp(` (?:${joints.and})(?: (?:${articles}))? $`, 'iu')

/** Without the marks that a text leaves behind when it goes. */
const tidied = (text: string): string =>
  !/[\p{L}\d]/u.test(text)
    ? ''
    : asShown(
        text
          .replace(/\s+/g, ' ')
          .replace(/\([ ,;]+/g, '(')
          .replace(/[ ,;]+\)/g, ')')
          .replace(/ ?\(\)/g, '')
          .replace(/ (?=[,;.!?])/g, '')
          .replace(/([,;])(?: ?[,;])+/g, '$1')
          .replace(/(?<!\.)\. ?\.(?!\.)/g, '.')
          .replace(/^[\s,;·–-]+|[\s,;·–-]+$/g, ''),
      )
