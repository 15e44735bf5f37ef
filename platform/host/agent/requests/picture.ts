import { setupFacts } from 'configurations'
import { composePages } from '../../design/composePages'
import { motifsIn, thingsIn } from '../../design/motifs'
import { briefText } from '../../design/plan/brief/briefText'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf, otherDrawing, withOwnPictures } from '../../design/plan/look/drawings'
import type { Edit, Reader, Shown } from './Edit'
import { isLook } from './look'
import { drawingMeant, isNameOfThing } from './meant'
import { isPage, pageMeant } from './pageMeant'
import { isFixed } from './partLook'
import {
  askedWith,
  bare,
  counted,
  fillers,
  joints,
  listed,
  partedAt,
  placeIn,
  plainly,
  renewed,
  things,
  vague,
  verbs,
  wherever,
} from './vocabulary'

/** "Another picture", "a cake instead of the cup", "a picture of a boat as background" */

const pictures = wherever(things.picture)
const pages = wherever(things.page)
const items = wherever(things.item)
const a = '(?:an?|some|a few|eine?[nr]?|ein paar)'
const onIt = '(?: (?:on it|somewhere|there|to it|dazu|drauf|hin|rein|dar?auf))+'
/** The ways to say what a picture is to show. */
const showing = [
  `^(?<what>.*(?:${things.picture}))(?: (?:of|with|showing|show|vo[mn]|mit|${joints.to}))+ (?<thing>.{2,50})$`,
  `^(?:.* )?(?<thing>${a} \\S+(?: \\S+)?) (?:as|als) (?:an? |the )?(?:${things.picture})$`,
  `^(?:draw|paint|male?|zeichne?) (?<thing>.+?)(?:${onIt})?$`,
  `^(?<thing>${a} .+?)(?:${onIt})? (?:malen|zeichnen)$`,
  `^(?:add|put|make|mache?|setze?|i want|i.d like) (?<thing>${a} [^\\d:,“"„]+?)${onIt}$`,
  `^(?:add|put|draw|show|zeige?) (?<thing>(?:${a}|the|den|die|das) \\S+)$`,
  `^(?:show |use |zeige? |nimm )?(?<thing>${a} \\S+(?: \\S+)?)(?: instead| stattdessen)?$`,
].map((words) => new RegExp(words, 'iu'))
const asGround = new RegExp(
  ` ?(?:(?:${listed('as, for, in', 'als, für, im')}) (?:the |den |a )?)(?:${things.ground})`,
  'iu',
)

export const newPicture: Reader = (asked, shown) => {
  const said = asked.replace(asGround, '')
  const [old, thing] = exchangedIn(said, shown) ?? []
  const { what = said, thing: named = thing } = showing.map((way) => way.exec(said)?.groups).find(Boolean) ?? {}
  const subject = thing ?? (named && !isPage(named, shown.plan) ? plainly(named) : undefined)
  if (!subject && (what.search(pictures) < 0 || !isNew(what) || !isAbout(what))) return undefined
  if (subject && (isLook(subject) || isNameOfThing(subject) || subject.search(vague) >= 0)) return undefined
  // "The sea" is a setting, but of "a watering can" the water is none.
  const [motif] = !subject ? [] : bare(subject).includes(' ') ? thingsIn(subject) : motifsIn(subject)
  const isSaid = thing !== undefined || asGround.test(asked) || said.search(pictures) >= 0 || said.search(drawing) >= 0
  // "A barbecue" may be words for the page.
  if (subject && !motif && !isSaid && said.search(onPage) < 0) return undefined
  if (subject && !motif)
    return {
      failed: {
        en: `I can’t draw ${subject.replace(/^(?:An?|Some) /, (first) => first.toLowerCase())}. Send me a picture of it, and it takes this place.`,
        de: `Das kann ich nicht zeichnen: ${subject}. Schick mir ein Bild davon, und es kommt an diese Stelle.`,
      },
    }
  const { plan } = shown
  const seen = picturesShown(plan)
  const own = seen[shown.page ?? -1]
  if (own?.length === 0)
    return { failed: { en: 'This page has no place for a picture.', de: 'Diese Seite hat keinen Platz für ein Bild.' } }
  // "Different pictures, please"
  if (!subject && /(?:pictures|photos|images|drawings|bilder|fotos)/i.test(what))
    return drawnAnew(...new Set(seen.flat()))
  const place = old ?? pictureNamed(what, shown) ?? own?.[0] ?? firstDrawn(plan, seen.flat())
  const isGround = asGround.test(asked) && !isFixed(plan) && setupFacts[plan.setup].kind !== 'film'
  return {
    ...drawnAnew(place),
    picture: place,
    plan: (before) => ({
      ...otherDrawing(withOwnPictures(before, Math.max(0, ...seen.flat()) + 1), place, motif),
      ...(isGround && { hasPictureGround: true }),
    }),
  }
}

/** Other pictures in these places. */
export const drawnAnew = (...places: readonly number[]): Edit => ({
  plan: (plan) =>
    places.reduce((next, place) => otherDrawing(next, place), withOwnPictures(plan, Math.max(0, ...places) + 1)),
  redraws: () => places,
})

const drawing = wherever('draw, paint', 'male?n?, zeichnen?')
const onPage = new RegExp(`${onIt}$`, 'iu')
const isNew = (said: string): boolean => said.search(renewed) >= 0 || askedWith(verbs.add, said) !== undefined
const isAbout = (said: string): boolean =>
  consistsOf(askedWith(verbs.add, said) ?? said, pictures, pages, items, counted, renewed, fillers)

/** "A fox instead of the bird", "replace the cup with a pumpkin": the place of a drawing, and what it is to show. */
function exchangedIn(asked: string, shown: Shown): readonly [place: number, thing: string] | undefined {
  const change = askedWith(verbs.change, asked)
  const pairs = change
    ? partedAt(change, joints.to)
    : partedAt(asked, joints.insteadOf).map(([thing, old]) => [old, thing] as const)
  for (const [old, thing] of pairs) {
    const place = drawingMeant(old, shown)
    if (place !== undefined) return [place, plainly(thing)]
  }
  return undefined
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
