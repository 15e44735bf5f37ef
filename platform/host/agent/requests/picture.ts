import { setupFacts } from 'configurations'
import { composePages } from '../../design/composePages'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { otherDrawing, withOwnPictures } from '../../design/plan/look/drawings'
import { motifsIn } from '../../design/plan/planFromMessage'
import type { Reader, Shown } from './Edit'
import { pageMeant } from './meant'
import { counted, fillers, listed, placeIn, renewed, things, wherever } from './vocabulary'

/** "Another picture", "the second picture with a lemon", "a picture of a boat as background" */

const pictures = wherever(things.picture)
const pages = wherever(things.page)
const taking = wherever('take, choose', 'wähle')
const showing = new RegExp(`^(.*(?:${things.picture})) (?:${listed('of, with, showing', 'von, mit')}) (.{2,50})$`, 'iu')
const asGround = new RegExp(` ?(?:${listed('as, for', 'als, für')}) (?:the |den |a )?(?:${things.ground})`, 'iu')

export const newPicture: Reader = (asked, shown) => {
  const said = asked.replace(asGround, '')
  const [, what = said, subject] = showing.exec(said) ?? []
  if (what.search(pictures) < 0 || !consistsOf(what, pictures, pages, counted, renewed, taking, fillers))
    return undefined
  if (!subject && what.search(renewed) < 0) return undefined
  const [motif] = subject ? motifsIn(subject) : []
  if (subject && !motif)
    return {
      said: {
        en: `I can’t draw ${subject}. Send me a picture of it, and it takes this place.`,
        de: `Das kann ich nicht zeichnen: ${subject}. Schick mir ein Bild davon, und es kommt an diese Stelle.`,
      },
    }
  const place = pictureMeant(what, shown)
  const most = Math.max(0, ...picturesShown(shown.plan).flat())
  const isGround = said !== asked && !placed.includes(shown.plan.setup) && setupFacts[shown.plan.setup].kind !== 'film'
  return {
    picture: place,
    plan: (before) => ({
      ...otherDrawing(withOwnPictures(before, most + 1), place, motif),
      ...(isGround && { hasPictureGround: true }),
    }),
    redraws: () => [place],
    failed: { en: 'I found no picture to change.', de: 'Ich habe kein Bild gefunden.' },
  }
}

/** Setups whose pages have the picture where it is. */
const placed: readonly DesignPlan['setup'][] = ['store-listing', 'product-mockup', 'photo-editor']

/** Which pictures stand on each page. */
const picturesShown = (plan: DesignPlan): readonly (readonly number[])[] =>
  composePages(plan).map(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? [block.picture] : [])),
  )

/** The picture that is counted, or that of a page that is named; else the first that the agent drew. */
export function pictureMeant(said: string, shown: Shown): number {
  const { pictures: files, ownPictures } = shown.plan
  const last = Math.max(0, files.length - 1)
  const words = said.split(' ')
  for (const [start] of words.entries())
    for (const part of [words.slice(start, start + 2).join(' '), words.slice(start, start + 3).join(' ')]) {
      const place = placeIn(part, things.picture)
      if (place !== undefined) return place < 0 ? last : Math.min(place, last)
      const page = placeIn(part, things.page) === undefined ? undefined : pageMeant(part, shown)
      if (page !== undefined) return picturesShown(shown.plan)[page]?.[0] ?? 0
    }
  const all = picturesShown(shown.plan).flatMap((each) => each.map((index) => index % Math.max(1, files.length)))
  // The person's own go only where there is no other.
  return all.find((index) => !ownPictures?.includes(files[index] ?? '')) ?? all[0] ?? 0
}
