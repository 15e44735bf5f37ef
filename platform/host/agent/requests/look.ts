import { setupFacts } from 'configurations'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { hueName } from '../../design/plan/look/colorName'
import { colorsIn } from '../../design/plan/look/colorsIn'
import { drawnPictures } from '../../design/plan/look/drawings'
import { otherDisplay } from '../../design/plan/look/otherLook'
import { inCodes } from '../../design/plan/look/ownColors'
import { usualPalette } from '../../design/plan/look/palettes'
import { shirtColorIn } from '../../design/plan/look/shirtColors'
import { themeIn } from '../../design/plan/look/themes'
import { typefaceIn } from '../../design/plan/look/typefaceIn'
import { isText } from '../../design/scene/OpenScene'
import type { Edit, Reader, Shown, Subject } from './Edit'
import { bare, isOrder, quoteIn } from './grammar'
import { colorIn, further, isLook, looks, roomier, shaded, sizeWished, unread } from './looks'
import { allText, partMeant } from './meant'
import { pageMeant } from './pageMeant'
import { groundIn, partLook, toned, wholeLook } from './restyling'
import { called, designItself, fillers, joints, refusing, renewed, things, wherever } from './vocabulary'

/** "The headline in red and bigger", "a blue background", "navy and gold": something on the design, and how it is to look. */

export const look: Reader = (said, shown) => {
  const asked = said.replace(roomier, 'the text smaller')
  if ((described.test(asked) && asked.search(renewed) < 0) || twoThings.test(asked) || kept.test(asked))
    return undefined
  const wished = inCodes(
    asked.replace(formerLook, (rest, former) => (isLook(former) && rest.search(unread) < 0 ? '' : rest)),
    (shown.plan.style ?? shown.style)?.names,
  )
  const edit = ownColor(wished, shown)
  if (edit) return edit
  for (const subject of subjectsIn(wished, shown)) {
    const edit = lookOf(subject, shown)
    if (edit) return { ...edit, subject }
  }
  return undefined
}

/** What a clause wants to look different, in a few words of its own: "the dinosaur". */
export function thingLooked(asked: string, shown: Shown): string | undefined {
  const [{ thing, wish } = { thing: '', wish: '' }] = subjectsIn(asked, shown)
  const isWish = isOrder(asked) && (sizeWished(wish) !== undefined || colorIn(wish) !== undefined)
  return isWish && bare(thing).split(' ').length < 3 ? thing : undefined
}

/** "The market is huge", but "the title is too small" */
const described =
  /^say|(?<!\p{L})(?:is|are|ist|sind) (?!(?:\p{L}+ ){0,5}(?:(?:too|so|quite|rather|zu|ziemlich|recht|hard to|schwer zu|badly|schlecht|kaum) |tiny|winzig))/iu
/** "But keep the typeface" */
const kept = /(?<!\p{L})(?:(?:keep|leave) (?:the|my|our|this|that)|lass (?:die|den|das)|bleib(?:t|en)?)(?!\p{L})/iu
/** "Make it blue and the number bigger" */
const twoThings = /^(?:make |mache? )?(?:it|es) .* (?:and|und) .*(?:the|das|die|den) /iu
/** "Pink instead of yellow" */
const formerLook = new RegExp(` (?:${joints.insteadOf}|than|als) (?!(?:so|too|zu|as) )(.*)$`, 'iu')

/** "No pink", "change the blue to green", "the blue a bit darker": a colour that the design has. */
function ownColor(asked: string, shown: Shown): Edit | undefined {
  const { palette, seed } = shown.plan
  const [own, other] = colorsIn(asked)
  const hue = own && hueName(own.hex)
  if (!hue || !isLook(asked.replace(refusing, ' '))) return undefined
  const has = Object.entries(palette).filter(([role, color]) => role !== 'name' && hueName(color) === hue)
  if (!other && asked.search(refusing) >= 0) {
    // "I don’t like the blue, something warmer"
    const wished = wholeLook(asked.toLowerCase().replace(own.said, ' ').replace(refusing, ' '), shown)
    return wished ?? (has.length > 0 ? inColors(usualPalette([hue], seed)) : {})
  }
  const [, isLess] = ofOwn.exec(asked.slice(0, own.from)) ?? []
  const next = other ? () => other.hex : (shaded(asked) ?? (isLess ? shaded('lighter') : undefined))
  if (!next || has.length === 0 || !(ofOwn.test(asked.slice(0, own.from)) || / (?:should|soll) /.test(asked)))
    return undefined
  const changed = Object.fromEntries(has.map(([role, color]) => [role, next(color)]))
  return inColors({ ...palette, name: `${palette.name}, ${asked}`, ...changed })
}

const ofOwn = /(?:^|^\p{L}+ )(?:the|das|(less|weniger)) $/iu

const inColors = (palette: DesignPlan['palette']): Edit => ({
  plan: (plan) => ({ ...plan, palette }),
  redraws: drawnPictures,
})

/** What is left of a clause without words about looks is what it speaks of; else that is what was changed last, or the design itself. */
function subjectsIn(asked: string, { subject }: Shown): readonly Subject[] {
  // What is quoted may have such words itself.
  const hidden = asked.replace(quoteIn(asked) ?? '', (text) => 'x'.repeat(text.length))
  const without = (words: readonly RegExp[], part = /[\p{L}\d“"„].*[\p{L}\d”"“]|\p{L}/su): Subject => {
    const rest = words.reduce((text, each) => text.replace(each, (said) => ' '.repeat(said.length)), hidden)
    const { 0: { length } = '', index = 0 } = part.exec(rest) ?? {}
    return {
      thing: asked.slice(index, index + length),
      wish: `${asked.slice(0, index)} ${asked.slice(index + length)}`,
    }
  }
  const [named, ofDesign] = [without(looks), { thing: '', wish: asked }]
  const isSeveral = colorsIn(asked).length > 1
  const isOneWish = !/, | (?:and|und) /i.test(asked)
  // Which of two colours the letters have is told by the place of their word: "navy with white text".
  if (named.thing && !(isSeveral && allText.test(bare(named.thing))))
    // "White pages with orange headlines" are two wishes.
    return isSeveral && headingLast.test(named.thing)
      ? [named]
      : [named, ...(isOneWish ? [without(looks, firstNamed)] : []), without([...looks, fonts, designItself])]
  if (subject && asked.search(further) >= 0 && consistsOf(asked, further, fillers)) return [subject]
  return subject && !isSeveral && !shaded(asked) ? [{ ...subject, wish: asked }, ofDesign] : [ofDesign]
}

/** "The text is too small for my mum" */
const firstNamed = /[\p{L}\d]\S*(?: \S+)*/u
const fonts = wherever(things.font, 'letters?, buchstaben')
const [grounds, pictures, shirts] = [called(things.ground), called(things.picture), called('t-?shirt, shirt, hoodie')]
const letters = called(things.font, things.text, things.heading)
const headingLast = new RegExp(`(?:${things.heading})$`, 'iu')

function lookOf({ thing, wish }: Subject, shown: Shown): Edit | undefined {
  const { plan } = shown
  const [what, next, size] = [bare(thing), colorIn(wish), sizeWished(wish) ?? 1]
  const display = !thing || letters.test(what) ? typefaceWished(`${thing} ${wish}`, plan) : undefined
  if (display) {
    const typefaces = { ...plan.typefaces, display, ...(allText.test(what) && { text: display }) }
    return { plan: (before) => ({ ...before, typefaces }) }
  }
  if ((!thing && setupFacts[plan.setup].kind === 'photo') || (pictures.test(what) && size === 1)) return toned(wish)
  const shirt = plan.shirt && shirts.test(what) && shirtColorIn(wish)
  if (shirt) return { plan: (before) => ({ ...before, shirt }) }
  const page = pageMeant(thing, shown)
  const name = plan.pages[page ?? shown.page ?? -1]?.name
  if (next && (page !== undefined || grounds.test(what))) return groundIn(next, name)
  // "The background is boring"
  const { soft, second } = plan.palette
  if (grounds.test(what) && wish.search(renewed) >= 0) return groundIn((was) => (was === soft ? second : soft), name)
  // Letters that all grow are those of the design, and only the new layout keeps its columns.
  const isAll = grounds.test(what) || (allText.test(what) && !next && size > 1)
  if (!thing || (isAll && shown.page === undefined)) return wholeLook(`${thing} ${wish}`, shown)
  const isNamed = partMeant(theRest.test(thing) ? (shown.subject?.thing ?? '') : thing, shown)
  return isNamed && partLook(wish, theRest.test(thing) ? (block) => isText(block) && !isNamed(block) : isNamed, name)
}

const theRest = called('rest, others, everything else', 'rest, übrige, andere')

/** The typeface for headlines that somebody asks for, by its kind or as another one. */
function typefaceWished(said: string, { typefaces }: DesignPlan): string | undefined {
  const isOfLetters = said.search(fonts) >= 0
  const isOther = isOfLetters && said.search(renewed) >= 0
  const kind = typefaceIn(said) ?? (isOfLetters ? themeIn(said)?.display : undefined)
  return kind ?? (isOther ? otherDisplay(typefaces.display) : undefined)
}
