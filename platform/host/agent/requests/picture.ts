import { setupFacts } from 'configurations'
import { composePages } from '../../design/composePages'
import { motifsIn, thingsIn } from '../../design/motifs'
import { briefText } from '../../design/plan/brief/briefText'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf, otherDrawing, withOwnPictures } from '../../design/plan/look/drawings'
import type { Edit, Reader, Shown } from './Edit'
import { askedWith, bare, counted, partedAt, placeIn, plainly } from './grammar'
import { isLook } from './looks'
import { drawingMeant, isNameOfThing, pronouns } from './meant'
import { isPage, pageMeant } from './pageMeant'
import { isFixed } from './restyling'
import { fillers, joints, listed, renewed, things, vague, verbs, wherever } from './vocabulary'

/** "Another picture", "a cake instead of the cup", "a picture of a boat as background" */

const pictures = wherever(things.picture)
const a = '(?:an?|some|a few|eine?[nr]?|ein paar)'
const drawing = listed('draw, paint, show', 'zeige?, male?, zeichne?')
const onIt =
  '(?: (?:(?:across|along|at|in|on) the (?:top|bottom|middle|corners?|edges?)|oben|unten|on it|somewhere|there|to it|dazu|drauf|hin|rein|dar?auf|malen|zeichnen))+'
/** The ways to say what a picture is to show. */
const showing = [
  `^(?<what>.*(?:${things.picture}))(?: (?:of|with|showing|show|vo[mn]|mit|${joints.to}))+ (?<thing>.{2,50})$`,
  `^(?:.* )?(?<thing>${a} \\S+(?: \\S+)?) (?:as|als) (?:an? |the )?(?:${things.picture})$`,
  `^(?:${drawing}) (?<thing>.+?)(?:${onIt})?$`,
  `^(?:(?:add|put|make|use|mache?|setze?|nimm|i want|i.d like) )?(?<thing>${a} [^\\d:,“"„]+?)(?:${onIt}| instead| stattdessen)$`,
  `^(?:(?:add|put|use|nimm) )?(?<thing>${a} \\S+(?: \\S+)?)$`,
].map((words) => new RegExp(words, 'iu'))
const asGround = new RegExp(
  ` ?(?:(?:${listed('as, for, in', 'als, für, im')}) (?:the |den |a )?)(?:${things.ground})`,
  'iu',
)
/** Whoever says so wants a picture, also of what can't be drawn; "a barbecue" may be words for the page. */
const isDrawn = new RegExp(`^(?:${drawing}) |${onIt}$`, 'iu')

export const newPicture: Reader = (asked, shown) => {
  const { plan } = shown
  const said = asked.replace(asGround, '')
  const [old, thing] = exchangedIn(said, shown) ?? []
  const { what = said, thing: named = thing } = showing.map((way) => way.exec(said)?.groups).find(Boolean) ?? {}
  // "Another picture" shows nothing in particular.
  const isThing = named !== undefined && named.search(pictures) < 0 && !isPage(named, plan)
  const subject = thing ?? (isThing ? plainly(named) : undefined)
  if (!subject && (what.search(pictures) < 0 || !isAnother(what))) return undefined
  if (subject && (isLook(subject) || isNameOfThing(subject) || subject.search(vague) >= 0)) return undefined
  // "The sea" is a setting, but of "a watering can" the water is none.
  const [motif] = !subject ? [] : bare(subject).includes(' ') ? thingsIn(subject) : motifsIn(subject)
  if (subject && !motif) {
    const isSure = thing !== undefined || said !== asked || said.search(pictures) >= 0 || isDrawn.test(said)
    return isSure && isName(subject) ? cannotDraw(subject) : undefined
  }
  const seen = picturesShown(plan)
  const own = seen[shown.page ?? -1]
  if (own?.length === 0)
    return { failed: { en: 'This page has no place for a picture.', de: 'Diese Seite hat keinen Platz für ein Bild.' } }
  // "Different pictures, please"
  if (!subject && /(?:pictures|photos|images|drawings|bilder|fotos)/i.test(what))
    return drawnAnew(...new Set(seen.flat()))
  const place = old ?? pictureNamed(what, shown) ?? own?.[0] ?? firstDrawn(plan, seen.flat())
  const isGround = said !== asked && !isFixed(plan) && setupFacts[plan.setup].kind !== 'film'
  return {
    ...drawnAnew(place),
    picture: place,
    plan: (before) => ({
      ...otherDrawing(withOwnPictures(before, Math.max(0, ...seen.flat()) + 1), place, motif),
      ...(isGround && { hasPictureGround: true }),
    }),
  }
}

/** "Croissants", but not "him, how do I give it to you" */
const isName = (said: string) =>
  !/[,?]/.test(said) && said.split(' ').length < 6 && !pronouns.test(said.split(' ')[0] ?? '')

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

/** "Add a picture", "the second photo is ugly" */
function isAnother(said: string): boolean {
  const added = askedWith(verbs.add, said)
  const isNew = added !== undefined || said.search(renewed) >= 0
  const words = [pictures, wherever(things.page, things.item), counted, renewed, fillers]
  return isNew && consistsOf(added ?? said, ...words)
}

const beforeThing = /^.* (?:be|show|have|sein|zeigen) /i

/** "A fox instead of the bird", "replace the cup with a pumpkin": the place of a drawing, and what it is to show. */
function exchangedIn(asked: string, shown: Shown): readonly [place: number, thing: string] | undefined {
  const change = askedWith(verbs.change, asked)
  const pairs = change
    ? partedAt(change, joints.to)
    : partedAt(asked, joints.insteadOf).map(([thing, old]) => [old, thing.replace(beforeThing, '')] as const)
  // "A cat" is a thing to be seen, also where the old one has its name in a text.
  const isThing = (thing: string) => /^(?:an?|eine?n?) \p{Ll}/u.test(thing)
  const places = pairs.map(([old, thing]) => [drawingMeant(old, shown, isThing(thing)), plainly(thing)] as const)
  return places.find((pair): pair is [number, string] => pair[0] !== undefined)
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
