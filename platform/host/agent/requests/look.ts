import { mixedColor } from 'basics/colors'
import { inTurn } from 'basics/lists'
import { setupFacts } from 'configurations'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorName, hueName } from '../../design/plan/look/colorName'
import { colorNamed, colorsIn } from '../../design/plan/look/colorsIn'
import { colorsWished, colorWordsIn, isDarkWished, isLightWished } from '../../design/plan/look/colorsWished'
import { drawnPictures } from '../../design/plan/look/drawings'
import { inCodes, ledBy } from '../../design/plan/look/ownColors'
import { isDarkStyle, isOfStyle, palettes, usualPalette } from '../../design/plan/look/palettes'
import { shirtColorIn } from '../../design/plan/look/shirtColors'
import { lookWords, themeIn } from '../../design/plan/look/themes'
import { typefaceIn, typefaceWords } from '../../design/plan/look/typefaceIn'
import { typefacePairs } from '../../design/plan/planFromMessage'
import type { Edit, Reader, Shown, Subject } from './Edit'
import { allText, isText, partMeant } from './meant'
import { isPage, pageMeant } from './pageMeant'
import { colorIn, isFixed, paintGround, partLook, shaded } from './partLook'
import { toned, toneWords } from './tones'
import {
  bare,
  called,
  designItself,
  fillers,
  further,
  joints,
  letterCuts,
  meaningIn,
  quoteIn,
  renewed,
  sizes,
  things,
  wherever,
} from './vocabulary'

/** "The headline in red and bigger", "a blue background", "navy and gold": something on the design, and how it is to look. */

export const look: Reader = (asked, shown) => {
  if (described.test(asked) && asked.search(renewed) < 0) return undefined
  const wished = inCodes(
    asked.replace(likeness, '').replace(formerLook, (rest, former) => (isLook(former) ? '' : rest)),
    (shown.plan.style ?? shown.style)?.names,
  )
  const edit = ownColor(wished, shown)
  if (edit) return edit
  for (const subject of readingsOf(wished, shown)) {
    // "Make it blue and the number bigger" wants two things.
    if (subject.thing && twoThings.test(asked)) return undefined
    const edit = lookOf(subject, shown)
    if (edit) return { ...edit, subject }
  }
  return undefined
}

/** "The market is huge", but "the title is too small" */
const described =
  /^say|(?<!\p{L})(?:is|are|ist|sind) (?!(?:\p{L}+ ){0,2}(?:(?:too|so|quite|rather|zu|ziemlich|recht|hard to|schwer zu|badly|schlecht|kaum) |tiny|winzig))/iu
const twoThings = /^(?:make |mache? )?(?:it|es) .* (?:and|und) /iu
/** "Brown like wood" */
const likeness = /(?<!(?:don.?t|not)) (?:like|wie) (?:(?:an?|the|eine?|der|die|das) )?\p{L}+$/iu
/** "Pink instead of yellow" */
const formerLook = new RegExp(` (?:${joints.insteadOf}|than|als) (.*)$`, 'iu')

const fonts = wherever(things.font)
const looks: readonly RegExp[] = [
  renewed,
  ...colorWordsIn,
  ...lookWords,
  ...typefaceWords,
  ...[...sizes, ...letterCuts].map(([words]) => words),
  ...toneWords,
  further,
  wherever(
    'light, pale, deep, shade, tone, read(?:able)?, badly, less, not so, too much',
    'nicht so, farbton, les(?:en|bar), schlecht, weniger, zu viel',
  ),
  fillers,
]

/** Whether words only say how something is to look. */
export const isLook = (said: string): boolean => consistsOf(said, ...looks)

const [colorBefore, colorAfter] = [
  /^(?:(?:make|turn|change|mach|mache|.*like|hate) )?(?:the|das) $|(?:^| )(?:less|too much|too|weniger|zu viel|zu) $/iu,
  /^ (?:is|should|could|ist|soll|sollte|könnte) /iu,
]

const refusing = wherever(
  'no, without, don.?t (?:like|want), hate, not keen on',
  'keine?n?, ohne, mag (?:ich )?(?:kein(?:e?n)?|nicht), gefällt (?:\\p{L}+ ){0,2}nicht',
)

/** "The blue a bit darker", "less orange", "change the blue to green": a colour that the design has. */
function ownColor(asked: string, shown: Shown): Edit | undefined {
  const { palette, setup } = shown.plan
  const [own, other] = colorsIn(asked)
  const isNamed =
    own &&
    (colorBefore.test(asked.slice(0, own.from)) || colorAfter.test(asked.slice(own.to)) || shaded(asked.slice(own.to)))
  const refused = own && hueName(own.hex)
  // "I don’t like the green", "no pink"
  if (refused && !other && asked.search(refusing) >= 0 && isLook(asked.replace(refusing, ' '))) {
    // "I don’t like the blue, something warmer"
    const wished = wholeLook(asked.toLowerCase().replace(own.said, ' ').replace(refusing, ' '), shown)
    if (wished) return wished
    const isThere = Object.values(palette).some((color) => hueName(color) === refused)
    return isThere
      ? { plan: (plan) => ({ ...plan, palette: usualPalette([refused], plan.seed) }), redraws: drawnPictures }
      : {}
  }
  if (!isNamed || !isLook(asked) || setupFacts[setup].kind === 'photo') return undefined
  const next = other ? () => other.hex : (shaded(asked) ?? ((color: string) => mixedColor(color, '#ffffff', 0.5)))
  const hue = (color: string) => colorName(color).en.replace(/.* /, '')
  const colors = Object.entries(palette).filter(([role, color]) => role !== 'name' && hue(color) === hue(own.hex))
  // "Too much green, something warmer" wants the rest also where nothing is green.
  if (colors.length === 0) return lookOf({ thing: '', wish: asked.slice(own.to) }, shown) ?? {}
  const changed = Object.fromEntries(colors.map(([role, color]) => [role, next(color)]))
  return {
    plan: (plan) => ({ ...plan, palette: { ...palette, name: `${palette.name}, ${asked}`, ...changed } }),
    redraws: drawnPictures,
  }
}

/** What is left of a clause without words about looks is what it speaks of; else that is what was changed last, or the design itself. */
function readingsOf(asked: string, { subject }: Shown): readonly Subject[] {
  // What is quoted may have such words itself.
  const hidden = asked.replace(quoteIn(asked) ?? '', (text) => 'x'.repeat(text.length))
  const without = (...words: readonly RegExp[]): Subject => {
    const rest = words.reduce((text, each) => text.replace(each, (said) => ' '.repeat(said.length)), hidden)
    const { 0: { length } = '', index = 0 } = /[\p{L}\d“"„].*[\p{L}\d”"“]|\p{L}/su.exec(rest) ?? {}
    const [from, to] = [index, index + length]
    return { thing: asked.slice(from, to), wish: `${asked.slice(0, from)} ${asked.slice(to)}` }
  }
  const named = without(...looks)
  // Which of two colours the letters have is told by the place of their word: "navy with white text".
  const isOfLetters = allText.test(bare(named.thing)) && colorsIn(asked).length > 1
  if (named.thing && !isOfLetters)
    return [
      named,
      // "White pages with orange headlines" are two wishes.
      ...(headingLast.test(named.thing) && colorsIn(asked).length > 1
        ? []
        : [without(...looks, fonts, lettering, designItself)]),
    ]
  const ofDesign = { thing: '', wish: asked }
  if (subject && asked.search(further) >= 0 && consistsOf(asked, further, fillers)) return [subject]
  // Several colours are those of a design, and so is "darker".
  return subject && !shaded(asked) && colorsIn(asked).length < 2 ? [{ ...subject, wish: asked }, ofDesign] : [ofDesign]
}

const lettering = wherever('letters, letter', 'buchstaben')
const headingLast = new RegExp(`(?:${things.heading})$`, 'iu')
const grounds = called(things.ground)
const pictures = called(things.picture)
const letters = called(things.font, things.text, things.heading)
const shirts = called('t-?shirt, shirt, hoodie')

function lookOf({ thing, wish }: Subject, shown: Shown): Edit | undefined {
  const { plan } = shown
  const display = !thing || letters.test(bare(thing)) ? typefaceWished(`${thing} ${wish}`, plan) : undefined
  if (display) {
    const typefaces = { ...plan.typefaces, display, ...(allText.test(bare(thing)) && { text: display }) }
    return { plan: (before) => ({ ...before, typefaces }) }
  }
  if (!thing && setupFacts[plan.setup].kind === 'photo') return toned(wish)
  // Letters that all grow are those of the design, and only the new layout keeps its columns.
  const next = colorIn(wish)
  const isAllText = allText.test(bare(thing)) && !next && (meaningIn(sizes, wish) ?? 0) > 1
  const isAllGround = grounds.test(bare(thing)) && !next
  // "The background is boring"
  if (isAllGround && wish.search(renewed) >= 0) {
    const { soft, second } = plan.palette
    return paintGround((color) => (color === soft ? second : soft), plan.pages[shown.page ?? -1]?.name)
  }
  if (!thing || ((isAllText || isAllGround) && shown.page === undefined)) return wholeLook(`${thing} ${wish}`, shown)
  if (pictures.test(bare(thing)) && !meaningIn(sizes, wish)) return toned(wish)
  const shirt = plan.shirt && shirts.test(bare(thing)) && shirtColorIn(wish)
  if (shirt) return { plan: (before) => ({ ...before, shirt }) }
  const page = isPage(thing, plan) ? pageMeant(thing, shown) : undefined
  const name = plan.pages[page ?? shown.page ?? -1]?.name
  if (next && (page !== undefined || grounds.test(bare(thing)))) return paintGround(next, name)
  const isMeant = partMeant(thing, shown)
  return isMeant && partLook(wish, isMeant, name)
}

/** The typeface for headlines that somebody asks for, by its kind or as another one. */
function typefaceWished(said: string, { typefaces }: DesignPlan): string | undefined {
  const kind = typefaceIn(said) ?? (said.search(fonts) < 0 ? undefined : themeIn(said)?.display)
  if (kind || said.search(renewed) < 0 || said.search(fonts) < 0) return kind
  return inTurn(typefacePairs, typefacePairs.findIndex(({ display }) => display === typefaces.display) + 1).display
}

const largestWords = 2

function wholeLook(said: string, { plan, style, page }: Shown): Edit | undefined {
  const size = meaningIn(sizes, said) ?? 1
  const colors = colorsFor(said, plan, plan.style ?? style)
  const theme = colors || isOfStyle(plan.palette) ? undefined : themeIn(said)
  const palette = colors ?? theme?.palette
  // "Bigger on the back"
  if (page !== undefined) return size === 1 ? undefined : partLook(said, isText, plan.pages[page]?.name)
  if (size === 1 && !palette) return undefined
  if (size < 1 || (!palette && isFixed(plan))) return partLook(said, isText)
  return {
    isAboutSizes: size > 1,
    plan: (before) => ({
      ...before,
      // All words at once are laid out anew, so that none is in another's way.
      ...(size > 1 && { wordSize: Math.min(largestWords, (before.wordSize ?? 1) * size) }),
      ...(palette && { palette }),
      // "Pink with white letters"
      ...(before.shirt && palette && { shirt: shirtColorIn(said) ?? before.shirt }),
      ...(theme && said.search(colorItself) < 0 && { typefaces: { ...before.typefaces, display: theme.display } }),
    }),
    ...(palette && { redraws: drawnPictures }),
  }
}

const colorItself = wherever('colou?rs?, palette', 'farben?', things.ground)

function colorsFor(said: string, { palette }: DesignPlan, own: DesignPlan['style']): DesignPlan['palette'] | undefined {
  const named = colorNamed(said)?.hex
  if (own && named && Object.values(own.names ?? {}).includes(named)) return ledBy(own.palette, named)
  if (own?.dark && isOfStyle(palette) && !named) {
    if (isDarkWished(said)) return own.dark
    if (isDarkStyle(palette) && isLightWished(said)) return own.palette
  }
  const isOther = said.search(renewed) >= 0 && said.search(colorItself) >= 0
  const place = palettes.findIndex(({ name }) => name === palette.name)
  return colorsWished(said, palette) ?? (isOther ? inTurn(palettes, place + 1) : undefined)
}
