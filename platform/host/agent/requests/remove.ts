import { type SetupId, setupFacts } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import { pagesIn } from '../../design/scene/OpenScene'
import { partedAt } from './change'
import type { Reader, Shown } from './Edit'
import {
  asShown,
  bare,
  blocksMeant,
  type Found,
  isPage,
  itemOf,
  layerMeant,
  pageMeant,
  quoteIn,
  textsMeant,
} from './meant'
import { askedWith, listed, plainly, things, verbs } from './vocabulary'

/** "Remove the logo", "delete slide 3", "without the price": what goes. */

export const removal: Reader = (asked, shown) => {
  const said = askedWith(verbs.remove, asked) ?? taken.exec(asked)?.[1]
  return said
    ? (layerGone(said, shown) ??
        pageGone(said, shown) ??
        textGone(textsMeant(said, shown), quoteIn(said) !== undefined))
    : signGone(asked, shown)
}

const taken = /^(?:take|nimm|lass) (.+) (?:out|off|away|weg|raus|heraus)$/iu

function layerGone(said: string, { plan: { setup } }: Shown): ReturnType<Reader> {
  const isMeant = layerMeant(said)
  if (!isMeant) return undefined
  // Without its pictures a design is laid out anew, so that no hole is left; some are nothing without them.
  if (picture.test(bare(said)) && !pictorial.includes(setup) && setupFacts[setup].kind !== 'film')
    return { plan: (plan) => ({ ...plan, pictures: [], isPlain: true, hasPictureGround: undefined }) }
  return {
    // What the plan holds would come back with the next format.
    plan: (plan) => (/logo/i.test(said) ? { ...plan, logo: undefined } : plan),
    scene: (open) => {
      for (const { block } of blocksMeant(open, isMeant)) destroy(open.blocks, block)
    },
  }
}

const picture = new RegExp(`^(?:${things.picture})$`, 'iu')
const pictorial: readonly SetupId[] = ['store-listing', 'photo-editor']

function pageGone(said: string, shown: Shown): ReturnType<Reader> {
  const place = isPage(said) ? pageMeant(said, shown) : undefined
  if (place === undefined) return undefined
  // Its place may be another once a page before it has gone.
  const gone = shown.plan.pages[place]?.name
  return {
    scene: (open) => {
      const pages = pagesIn(open)
      const page = pages.find(({ values }) => values.name === gone)
      if (page && pages.length > 1) destroy(open.blocks, page)
    },
    failed: { en: 'It is the only page.', de: 'Es ist die einzige Seite.' },
  }
}

function textGone(found: readonly Found[], isQuoted: boolean): ReturnType<Reader> {
  const texts = new Map<string, string>()
  for (const each of found.toReversed()) {
    const span = isQuoted ? each : itemOf(each)
    if (!span) return undefined
    const text = texts.get(each.row.text) ?? each.row.text
    texts.set(each.row.text, tidied(`${text.slice(0, span.from)} ${text.slice(span.to)}`))
  }
  return texts.size > 0 ? { texts } : undefined
}

const signs = new RegExp(`[ -](?:${listed('signs?, symbols?', 'zeichen, symbole?')})$`, 'iu')

/** "All prices without €" */
function signGone(asked: string, shown: Shown): ReturnType<Reader> {
  const [[of, said] = []] = partedAt(asked, listed('without', 'ohne'))
  if (!of || !said) return undefined
  const rows = new Set(textsMeant(plainly(of), shown).map(({ row }) => row))
  const found = textsMeant(said.replace(signs, ''), shown)
  return textGone(
    found.filter(({ row }) => rows.has(row)),
    false,
  )
}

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
          .replace(/^[\s,;·–-]+|[\s,;·–-]+$/g, ''),
      )
