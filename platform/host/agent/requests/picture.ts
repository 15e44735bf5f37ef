import { setupFacts } from 'configurations'
import { composePages } from '../../design/composePages'
import { motifsIn, thingsIn } from '../../design/motifs'
import { briefText } from '../../design/plan/brief/briefText'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf, otherDrawing, withOwnPictures } from '../../design/plan/look/drawings'
import type { Edit, Reader, Shown } from './Edit'
import { bare, placeIn, plainly } from './grammar'
import { drawingMeant } from './meant'
import { pageMeant } from './pageMeant'
import { isFixed } from './restyling'
import { renewed, things, wherever } from './vocabulary'

const pictures = wherever(things.picture)
const ground = wherever(things.ground)

/** Another picture, a cake instead of the cup, a boat as background. */
export const newPicture: Reader = ({ text, about = '', where = '', said }, shown) => {
  const { plan } = shown
  // "Another picture" shows nothing in particular.
  const isAny = text.search(pictures) >= 0 && text.search(renewed) >= 0
  // "The sea" is a setting, but of "a watering can" the water is none.
  const [motif] = isAny ? [] : bare(text).includes(' ') ? thingsIn(text) : motifsIn(text)
  if (!isAny && !motif) return cannotDraw(text)
  const seen = picturesShown(plan)
  const own = seen[shown.page ?? -1]
  if (own?.length === 0)
    return { failed: { en: 'This page has no place for a picture.', de: 'Diese Seite hat keinen Platz für ein Bild.' } }
  // "Different pictures, please"
  if (isAny && /(?:pictures|photos|images|drawings|bilder|fotos)/i.test(text)) return drawnAnew(...new Set(seen.flat()))
  const named = drawingMeant(about, shown, true) ?? pictureNamed(about || (isAny ? said : ''), shown)
  const place = named ?? own?.[0] ?? firstDrawn(plan, seen.flat())
  const isGround = `${where} ${said}`.search(ground) >= 0 && !isFixed(plan) && setupFacts[plan.setup].kind !== 'film'
  return {
    ...drawnAnew(place),
    picture: place,
    plan: (before) => ({
      ...otherDrawing(withOwnPictures(before, Math.max(0, ...seen.flat()) + 1), place, motif),
      ...(isGround && { hasPictureGround: true }),
    }),
  }
}

/** "A little owl somewhere", which sounds like a look */
export const drawable: Reader = (order, shown) => (thingsIn(order.text)[0] ? newPicture(order, shown) : undefined)

const cannotDraw = (thing: string): Edit => ({
  failed: {
    en: `I can’t draw ${thing.replace(/^(?:An?|Some) /, (first) => first.toLowerCase())}. Send me a picture of it, and it takes this place.`,
    de: `Das kann ich nicht zeichnen: ${thing}. Schick mir ein Bild davon, und es kommt an diese Stelle.`,
  },
})

/** Other pictures in these places. */
export const drawnAnew = (...places: readonly number[]): Edit => ({
  plan: (plan) =>
    places.reduce((next, place) => otherDrawing(next, place), withOwnPictures(plan, Math.max(0, ...places) + 1)),
  redraws: () => places,
})

/** Which pictures stand on each page. */
const picturesShown = (plan: DesignPlan): readonly (readonly number[])[] =>
  composePages(plan).map(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? [block.picture] : [])),
  )

/** The first picture that the agent drew; the person's own go only where there is no other. */
function firstDrawn({ pictures: files, ownPictures = [] }: DesignPlan, seen: readonly number[]): number {
  const all = seen.map((index) => index % Math.max(1, files.length))
  return all.find((index) => !ownPictures.includes(files[index] ?? '')) ?? all[0] ?? 0
}

/** The picture that somebody counts, whose page they name, or that shows what they speak of. */
export function pictureNamed(said: string, shown: Shown): number | undefined {
  const { plan } = shown
  const last = Math.max(0, plan.pictures.length - 1)
  const words = plainly(briefText(said)).split(/[ ,.]+/)
  for (const part of words.flatMap((_, at) => [2, 3].map((count) => words.slice(at, at + count).join(' ')))) {
    const place = placeIn(part, `${things.picture}|one`)
    if (place !== undefined) return place < 0 ? last : Math.min(place, last)
    const page = placeIn(part, things.page) === undefined ? undefined : pageMeant(part, shown)
    if (page !== undefined) return picturesShown(plan)[page]?.[0]
  }
  const motifs = motifsIn(said)
  const place = plan.pictures.findIndex((_, picture) => motifs.includes(drawingOf(plan, picture).motif))
  return place < 0 ? undefined : place
}
