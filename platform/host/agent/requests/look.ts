/*
 * Turns a wish about looks into an edit of the plan or the scene. A colour the palette already has
 * is tried first; after that come the subjects the wish may be about, in order, until `lookOf`
 * makes an edit of one. That subject is returned with the edit, and the one in `shown` lets a
 * later "a bit more" or "and in red" refer to what was changed before.
 */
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
import { bare } from './grammar'
import { colorIn, further, isLook, roomier, shaded, sizeWished } from './looks'
import { allText, partMeant } from './meant'
import { pageMeant } from './pageMeant'
import { groundIn, partLook, toned, wholeLook } from './restyling'
import { called, designItself, fillers, refusing, renewed, things, wherever } from './vocabulary'

/** The headline in red and bigger, a blue background, navy and gold: something on the design, and how it is to look. */
export const look: Reader = ({ about: named = '', text }, shown) => {
  const names = (shown.plan.style ?? shown.style)?.names
  // A wish for more space is rewritten as smaller text, before "white" could be read as a colour.
  const [about, wish] = text.search(roomier) < 0 ? [named, inCodes(text, names)] : ['text', 'smaller']
  const edit = ownColor(about, wish, shown)
  if (edit) return edit
  for (const subject of subjectsOf(about, wish, shown)) {
    const edit = lookOf(subject, shown)
    if (edit) return { ...edit, subject }
  }
  return undefined
}

/** Without a name it is what was changed last that is to look so, else the design itself. */
function subjectsOf(about: string, wish: string, { subject }: Shown): readonly Subject[] {
  if (about && !consistsOf(about, designItself, pronouns, fillers)) return [{ thing: about, wish }]
  const ofDesign = { thing: '', wish }
  // Nothing was changed before, or the words name the design itself.
  if (!subject || (about && !consistsOf(about, pronouns, fillers))) return [ofDesign]
  // "A bit more" brings no wish of its own, so the earlier one is repeated: a headline made bigger
  // grows again.
  if (consistsOf(wish, further, fillers)) return [subject]
  // Several colours, or "darker", go to the whole design. Anything else tries the last subject
  // first and falls back to the design.
  return colorsIn(wish).length > 1 || shaded(wish) ? [ofDesign] : [{ ...subject, wish }, ofDesign]
}
const pronouns = wherever('it, this, that, them', 'es, das, sie, ihn')

/** No pink, the blue to be green, or a bit darker: a colour that the design has. */
function ownColor(about: string, wish: string, shown: Shown): Edit | undefined {
  const { palette, seed } = shown.plan
  const isRefused = wish.search(refusing) >= 0
  // A colour in the wish alone counts as the design's own only if it is refused or to be less;
  // "blue" by itself asks for a new one.
  const [own] = colorsIn(about || (isRefused || less.test(wish) ? wish : ''))
  const hue = own && hueName(own.hex)
  // A word left over that isn't about looks may name a thing, so `subjectsOf` gets the request
  // instead.
  if (!hue || !isLook(`${about} ${wish}`.replace(refusing, ' '))) return undefined
  // Compared by name of hue, so all shades of blue in the palette change together. `name` is the
  // one entry that is no colour.
  const has = Object.entries(palette).filter(([role, color]) => role !== 'name' && hueName(color) === hue)
  const [other] = about ? colorsIn(wish) : []
  if (!other && isRefused) {
    // "I don’t like the blue, something warmer"
    const wished = wholeLook(wish.toLowerCase().replace(own.said, ' ').replace(refusing, ' '), shown)
    // Refusing a colour that the palette lacks gives an empty edit, which still ends the search in
    // `look`.
    return wished ?? (has.length > 0 ? inColors(usualPalette([hue], seed)) : {})
  }
  // "Less blue" is read as a lighter blue, while a second colour replaces all the matching roles
  // with the same value.
  const next = other ? () => other.hex : shaded(less.test(wish) ? 'lighter' : wish)
  if (!next || has.length === 0) return undefined
  const changed = Object.fromEntries(has.map(([role, color]) => [role, next(color)]))
  return inColors({ ...palette, name: `${palette.name}, ${own.said} ${wish}`, ...changed })
}
const less = /^(?:less|weniger) /i

const inColors = (palette: DesignPlan['palette']): Edit => ({
  plan: (plan) => ({ ...plan, palette }),
  redraws: drawnPictures,
})

const fonts = wherever(things.font, 'letters?, buchstaben')
const [grounds, pictures, shirts] = [called(things.ground), called(things.picture), called('t-?shirt, shirt, hoodie')]
const letters = called(things.font, things.text, things.heading)

function lookOf({ thing, wish }: Subject, shown: Shown): Edit | undefined {
  const { plan } = shown
  // A size of 1 stands for no wish about size, which the checks below rely on.
  const [what, next, size] = [bare(thing), colorIn(wish), sizeWished(wish) ?? 1]
  const display = !thing || letters.test(what) ? typefaceWished(`${thing} ${wish}`, plan) : undefined
  if (display) {
    const typefaces = { ...plan.typefaces, display, ...(allText.test(what) && { text: display }) }
    return { plan: (before) => ({ ...before, typefaces }) }
  }
  // Returned even if `toned` finds nothing, so a picture gets no other reading unless its size is
  // to change.
  if ((!thing && setupFacts[plan.setup].kind === 'photo') || (pictures.test(what) && size === 1)) return toned(wish)
  const shirt = plan.shirt && shirts.test(what) && shirtColorIn(wish)
  if (shirt) return { plan: (before) => ({ ...before, shirt }) }
  const page = pageMeant(thing, shown)
  // An explicit page goes before the one on show. With neither, -1 finds no page and the name
  // stays undefined.
  const name = plan.pages[page ?? shown.page ?? -1]?.name
  if (next && (page !== undefined || grounds.test(what))) return groundIn(next, name)
  // "The background is boring"
  const { soft, second } = plan.palette
  // Asking again switches back: a ground in `soft` becomes `second`, any other becomes `soft`.
  if (grounds.test(what) && wish.search(renewed) >= 0) return groundIn((was) => (was === soft ? second : soft), name)
  // Letters that all grow are those of the design, and only the new layout keeps its columns.
  const isAll = grounds.test(what) || (allText.test(what) && !next && size > 1)
  if (!thing || (isAll && shown.page === undefined)) return wholeLook(`${thing} ${wish}`, shown)
  // "The rest" means what wasn't changed last, so the last subject is looked up here and the test
  // turned round below, for texts only.
  const isNamed = partMeant(theRest.test(thing) ? (shown.subject?.thing ?? '') : thing, shown)
  return isNamed && partLook(wish, theRest.test(thing) ? (block) => isText(block) && !isNamed(block) : isNamed, name)
}

const theRest = called('rest, others, everything else', 'rest, übrige, andere')

/** The typeface for headlines that somebody asks for, by its kind or as another one. */
function typefaceWished(said: string, { typefaces }: DesignPlan): string | undefined {
  const isOfLetters = said.search(fonts) >= 0
  const isOther = isOfLetters && said.search(renewed) >= 0
  // A theme such as a mood may only choose the typeface if letters are mentioned; otherwise it is
  // left to the look as a whole.
  const kind = typefaceIn(said) ?? (isOfLetters ? themeIn(said)?.display : undefined)
  return kind ?? (isOther ? otherDisplay(typefaces.display) : undefined)
}
