import { type SetupId, setupFacts } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import type { Reader } from './Edit'
import { blocksMeant, type Found, itemOf, layerMeant, textsMeant } from './meant'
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
    // "The puddings" are all that stands below them.
    const below = shown.rows.filter(({ heading }) => found.some(({ row }) => row.isHeading && row.text === heading))
    const items = found.flatMap((each) => itemOf(each) ?? [])
    return without([...items, ...below.map((row) => ({ row, from: 0, to: row.text.length }))])
  }
  const [[of, sign] = []] = partedAt(asked, listed('without', 'ohne'))
  const rows = of ? textsMeant(plainly(of), shown).map(({ row }) => row) : []
  return sign ? without(textsMeant(sign.replace(signs, ''), shown).filter(({ row }) => rows.includes(row))) : undefined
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
