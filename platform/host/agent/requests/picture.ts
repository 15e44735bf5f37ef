import { setupFacts } from 'configurations'
import { composePages } from '../../design/composePages'
import { motifsIn } from '../../design/motifs'
import { briefText } from '../../design/plan/brief/briefText'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf, otherDrawing, withOwnPictures } from '../../design/plan/look/drawings'
import type { Reader, Shown } from './Edit'
import { isLook } from './look'
import { isPage, pageMeant } from './pageMeant'
import { isFixed } from './partLook'
import { counted, fillers, joints, listed, placeIn, plainly, renewed, things, vague, wherever } from './vocabulary'

/** "Another picture", "the second picture with a lemon", "a picture of a boat as background" */

const pictures = wherever(things.picture)
const pages = wherever(things.page)
const showing = new RegExp(
  `^(.*(?:${things.picture})(?:| passt nicht))(?: (?:${joints.to}|of|show|showing|for|be|vo[mn]|zeigen)(?: one (?:of|with))?|,(?: try something with| rather| lieber)) (.{2,50})$`,
  'iu',
)
const asGround = new RegExp(` ?(?:${listed('as, for', 'als, für')}) (?:the |den |a )?(?:${things.ground})`, 'iu')

export const newPicture: Reader = (asked, shown) => {
  const said = asked.replace(/ (?:on it|drauf|rein(?:tun|machen|setzen|nehmen)?)$/, '').replace(asGround, '')
  const shows = showing.exec(said)
  // "Another picture on slide 2"
  const [, what = said, subject] = shows && !isPage(shows[2] ?? '', shown.plan) ? shows : []
  if (what.search(pictures) < 0 || !consistsOf(what, pictures, pages, counted, renewed, fillers)) return undefined
  const isOther = subject && (isLook(subject) || subject.search(vague) >= 0)
  if (isOther || (!subject && what.search(renewed) < 0)) return undefined
  const [motif] = subject ? motifsIn(subject) : []
  if (subject && !motif)
    return {
      failed: {
        en: `I can’t draw ${subject}. Send me a picture of it, and it takes this place.`,
        de: `Das kann ich nicht zeichnen: ${subject}. Schick mir ein Bild davon, und es kommt an diese Stelle.`,
      },
    }
  const { plan } = shown
  const seen = picturesShown(plan).flat()
  const place = pictureNamed(what, shown) ?? firstDrawn(plan, seen)
  const isGround = asGround.test(asked) && !isFixed(plan) && setupFacts[plan.setup].kind !== 'film'
  return {
    picture: place,
    plan: (before) => ({
      ...otherDrawing(withOwnPictures(before, Math.max(0, ...seen) + 1), place, motif),
      ...(isGround && { hasPictureGround: true }),
    }),
    redraws: () => [place],
  }
}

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
