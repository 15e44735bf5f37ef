import { setupFacts } from 'configurations'
import { dequal } from 'dequal'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawnPictures } from '../../design/plan/look/drawings'
import { inCodes, ledBy } from '../../design/plan/look/ownColors'
import { colorNamed, colorsWished, colorWordsIn, isOfStyle, palettes } from '../../design/plan/look/palettes'
import { shirtColorIn } from '../../design/plan/look/shirtColors'
import { lookWords, themeIn } from '../../design/plan/look/themes'
import { typefacePairs } from '../../design/plan/planFromMessage'
import { familyOf } from './colorName'
import type { Edit, Reader, Shown, Subject } from './Edit'
import { blocksMeant, type IsMeant, isText, partMeant } from './meant'
import { isPage, pageMeant } from './pages'
import { paintGround, paintPart, shaded } from './painting'
import { resize, setLetters } from './resize'
import { toned, toneWords } from './tones'
import {
  bare,
  called,
  darker,
  designItself,
  fillers,
  further,
  joints,
  letterCuts,
  lighter,
  meaningIn,
  renewed,
  sizes,
  things,
  wherever,
} from './vocabulary'

/** "The headline in red and bigger", "a blue background", "navy and gold": something on the design, and how it is to look. */

export const look: Reader = (asked, shown) => {
  if (described.test(asked) && asked.search(renewed) < 0) return undefined
  const wished = asked.replace(formerLook, (rest, former) => (isLook(former) ? '' : rest))
  for (const { thing, wish } of readingsOf(wished, shown.subject)) {
    const own = inCodes(wish, (shown.plan.style ?? shown.style)?.names)
    const isExplained = consistsOf(own, ...looks, designItself) && !consistsOf(own, designItself, fillers)
    const edit = isExplained ? lookOf(thing, own, shown) : undefined
    if (edit) return { ...edit, subject: { thing, wish } }
  }
  return undefined
}

/** "The market is huge", but "the title is too small" */
const described = /(?<!\p{L})(?:is|are|ist|sind) (?!(?:\p{L}+ )?(?:too|so|zu) )/iu

/** "Pink instead of yellow" */
const formerLook = new RegExp(` (?:${joints.insteadOf}) (.*)$`, 'iu')
const mostWords = 16

/** Each way to read a clause as a thing and what is wished of it: the longest thing first, then what was changed last, and the design itself. */
function readingsOf(asked: string, subject: Subject | undefined): readonly Subject[] {
  const words = asked.split(' ')
  if (words.length > mostWords) return []
  const things = words.flatMap((_, from) =>
    words.slice(from).map((_, more) => ({
      thing: words.slice(from, from + more + 1).join(' '),
      wish: words.toSpliced(from, more + 1).join(' '),
      length: more,
    })),
  )
  return [
    ...things.filter(isThing).sort((a, b) => b.length - a.length),
    ...(subject && asked.search(further) >= 0 && consistsOf(asked, further, fillers) ? [subject] : []),
    ...(subject && isOfOneThing(asked, subject.wish) ? [{ thing: subject.thing, wish: asked }] : []),
    { thing: '', wish: asked },
  ]
}

/** In "navy and gold" navy is no thing, even where a text has that word; in "the green a bit darker" the green is one. */
const isThing = ({ thing }: Subject): boolean =>
  !atJoint.test(thing) &&
  (letters.test(bare(thing)) || isColorOfIt(thing) || !consistsOf(thing, ...looks, designItself))
const atJoint = new RegExp(` (?:${joints.into})$`, 'iu')
const isColorOfIt = (thing: string): boolean => bare(thing) !== thing && consistsOf(bare(thing), ...colorWordsIn)

/** Several colours are those of a design, and so is "darker", unless it follows a colour. */
function isOfOneThing(wish: string, former: string): boolean {
  const color = colorNamed(wish)
  const isClear = color ? !colorNamed(wish.toLowerCase().replace(color.said, '')) : !shaded(wish) || !!colorIn(former)
  return isClear && wish.search(designItself) < 0
}

const typeKinds = (
  [
    ['hand-?written, handwriting, script, caveat', 'handschriftlich, handgeschrieben', 'Caveat'],
    ['monospace, mono, typewriter, jetbrains mono', 'schreibmaschine', 'JetBrains Mono'],
    ['condensed, narrow, bebas neue', 'schmale?[nrs]?', 'Bebas Neue'],
    ['sans[ -]?serif, sans, bricolage grotesque', 'serifenlose?[nrs]?', 'Bricolage Grotesque'],
    ['serifs?, classic, fraunces', 'serifenschrift, mit serifen', 'Fraunces'],
    ['instrument serif', 'instrument serif', 'Instrument Serif'],
  ] as const
).map(([en, de, family]) => [wherever(en, de), family] as const)

const fonts = wherever(things.font)
const looks: readonly RegExp[] = [
  ...colorWordsIn,
  ...lookWords,
  ...[...sizes, ...letterCuts, ...typeKinds].map(([words]) => words),
  ...toneWords,
  darker,
  lighter,
  further,
  fonts,
  renewed,
  wherever('light, pale, deep, shade, tone, read, readable, phone', 'farbton, lesen, lesbar, handy'),
  fillers,
]

/** Whether words only say how something is to look. */
export const isLook = (said: string): boolean => consistsOf(said, ...looks)

const grounds = called(things.ground)
const pictures = called(things.picture)
const letters = called(things.font, things.heading)

function lookOf(thing: string, said: string, shown: Shown): Edit | undefined {
  const { plan } = shown
  const isPhoto = setupFacts[plan.setup].kind === 'photo'
  const family = !thing || letters.test(bare(thing)) ? typefaceIn(said, thing, plan) : undefined
  if (family) return { plan: (before) => ({ ...before, typefaces: { ...before.typefaces, display: family } }) }
  if (said.search(fonts) >= 0) return undefined
  if (!thing) return isPhoto ? toned(said) : wholeLook(said, shown)
  if (pictures.test(bare(thing)) && !meaningIn(sizes, said)) return toned(said)
  const itself = isPage(thing) ? pageMeant(thing, shown) : undefined
  const name = plan.pages[itself ?? shown.page ?? -1]?.name
  const next = colorIn(said)
  const shirt = plan.shirt && /^(?:t-?shirt|shirt|hoodie)$/i.test(bare(thing)) && shirtColorIn(said)
  if (shirt) return { plan: (before) => ({ ...before, shirt }) }
  if (next && (itself !== undefined || grounds.test(bare(thing)))) return paintGround(next, name)
  if (next && isColorOfIt(thing)) return paletteShaded(thing, next)
  const isMeant = partMeant(thing, shown)
  return isMeant && partLook(said, isMeant, name)
}

function colorIn(said: string): ((color: string) => string) | undefined {
  const color = colorNamed(said)?.hex
  return color ? () => color : shaded(said)
}

/** Another size, weight or colour for single things, on the page of this name or on all; nothing when the words ask for none. */
export function partLook(said: string, isMeant: IsMeant, name?: string): Edit | undefined {
  const [size, cuts, next] = [meaningIn(sizes, said), meaningIn(letterCuts, said), colorIn(said)]
  if (!size && !cuts && !next) return undefined
  return {
    isAboutSizes: size !== undefined || cuts !== undefined,
    scene: (open, plan) => {
      for (const { page, block } of blocksMeant(open, isMeant, name)) {
        if (cuts) setLetters(open, page, block, cuts)
        if (size) resize(open, page, block, size)
        if (next) paintPart(open, { page, block }, next, plan)
      }
    },
  }
}

/** The typeface for headlines that somebody asks for, by its kind or as another one. */
function typefaceIn(said: string, thing: string, { typefaces }: DesignPlan): string | undefined {
  const kind = meaningIn(typeKinds, said)
  if (kind || said.search(renewed) < 0 || `${thing} ${said}`.search(fonts) < 0) return kind
  const place = typefacePairs.findIndex(({ display }) => display === typefaces.display)
  return typefacePairs[(place + 1) % typefacePairs.length]?.display
}

const largestWords = 2
const colorItself = wherever('colou?rs?, palette', 'farben?')

function wholeLook(said: string, { plan, style, page }: Shown): Edit | undefined {
  if (page !== undefined) return undefined
  const size = meaningIn(sizes, said) ?? 1
  // All words at once are laid out anew, so that none is in another's way.
  const wordSize = Math.min(largestWords, (plan.wordSize ?? 1) * size)
  const colors = colorsFor(said, plan, plan.style ?? style)
  const theme = colors || isOfStyle(plan.palette) ? undefined : themeIn(said)
  const palette = colors ?? theme?.palette
  if (size < 1) return palette ? undefined : partLook(said, isText)
  if (size === 1 && !palette) return undefined
  return {
    isAboutSizes: size > 1,
    plan: (before) => ({
      ...before,
      ...(size > 1 && { wordSize }),
      ...(palette && { palette }),
      ...(theme && { typefaces: { ...before.typefaces, display: theme.display } }),
    }),
    ...(palette && { redraws: drawnPictures }),
  }
}

function colorsFor(said: string, { palette }: DesignPlan, own: DesignPlan['style']): DesignPlan['palette'] | undefined {
  const named = colorNamed(said)?.hex
  if (own && named && Object.values(own.names ?? {}).includes(named)) return ledBy(own.palette, named)
  const wished = colorsWished(said, palette)
  if (wished || said.search(renewed) < 0 || said.search(colorItself) < 0) return wished
  return palettes[(palettes.findIndex(({ name }) => name === palette.name) + 1) % palettes.length]
}

/** "The green a bit darker": wherever the design has that colour. */
function paletteShaded(thing: string, next: (color: string) => string): Edit {
  const meant = familyOf(colorNamed(thing)?.hex ?? '')
  const changed = ([role, color]: readonly [string, string]) => [
    role,
    role !== 'name' && familyOf(color) === meant ? next(color) : color,
  ]
  return {
    plan: (plan) => {
      const palette: DesignPlan['palette'] = Object.fromEntries(Object.entries(plan.palette).map(changed))
      return dequal(palette, plan.palette) ? plan : { ...plan, palette }
    },
    redraws: drawnPictures,
  }
}
