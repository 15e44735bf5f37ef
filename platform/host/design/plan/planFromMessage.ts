import { configForSetup, type EditorConfig, setupFacts } from 'configurations'
import type { StyleDocument } from 'renderer/bridge'
import type { PictureSize } from '../../server/files/pictureSize'
import { usualSeconds } from '../film/cut'
import type { Motif } from '../motifs'
import { seedOf } from '../seeded'
import { thingsIn } from '../things'
import { anyOf, longBriefText } from './brief/briefText'
import { type Ledger, readLedger } from './brief/ledger'
import { numberFrom, numberWords } from './brief/numbersIn'
import type { DesignPlan, Palette, Sound, TypefacePair } from './DesignPlan'
import { type BriefRule, briefRules } from './format/briefRules'
import { formatsTogether } from './format/formatsTogether'
import { bothSides } from './format/paper'
import { planPages, purposeOfSize } from './format/planPages'
import { sizeIn } from './format/sizeIn'
import { allMotifs, isPattern } from './look/drawings'
import { colorNamesOf, ledBy, ownColorIn } from './look/ownColors'
import { colorsWished, paletteOfStyle, palettes } from './look/palettes'
import { shirtColorIn } from './look/shirtColors'
import { themeIn } from './look/themes'
import { groupsIn, pagesNeeded } from './texts/groups'
import { notesWords } from './texts/speakerNotes'
import { textsFrom } from './texts/textsFrom'

/** The design that a message asks for. Nothing in it is random: the same words always give the same design. */
export function planFromMessage(message: string, style?: StyleDocument): DesignPlan {
  const { rest: brief, color } = ownColorIn(longBriefText(message), style ? colorNamesOf(style) : {})
  const ledger = readLedger(brief)
  const told = toldIn(ledger).replace(denied, ' ')
  const rule = ruleFor(told)
  const seed = seedOf(brief.toLowerCase())
  const groups = groupsIn(ledger)
  const pages = planPages(rule, told, pagesNeeded(rule, groups))
  const texts = textsFrom(brief, ledger, rule, pages.length)
  const isFilm = setupFacts[rule.setup].kind === 'film'
  const theme = themeIn(brief)
  const typefaces = typefacePairs[seed % typefacePairs.length]
  return {
    setup: rule.setup,
    designType: rule.designType,
    jobId: rule.jobId,
    pages,
    texts,
    ...(rule.setup === 'product-mockup' && { shirt: shirtColorIn(told) ?? 'white' }),
    ...(rule.setup === 'slide-deck' && notesWords.test(told) && { hasNotes: true }),
    ...(isFilm && {
      seconds: secondsSaid.test(told) ? secondsIn(told) / pages.length : usualSeconds,
      sounds: soundsIn(told),
    }),
    palette:
      (style && paletteFor(style, color)) ??
      colorsWished(told)?.palette ??
      theme?.palette ??
      palettes[seed % palettes.length],
    typefaces: theme ? { ...typefaces, display: theme.display } : typefaces,
    // A word of the agent's own shows nothing.
    motifs: motifsFor(brief, texts.isUntitled ? '' : texts.headline, seed).filter(
      (motif) => !isFilm || !isPattern(motif),
    ),
    seed,
    pictures: [],
  }
}

/** "Nothing red", "Rosa bitte vermeiden" */
const denied =
  /(?<!\p{L})(?:no|not|nothing|avoid|without|never|kein\p{L}*|nichts|nix|nicht(?: alles)?|ohne) \p{L}+|\p{L}+ (?:bitte |please )?(?:vermeiden|not needed)/giu

/** A style's colours, on the one of them that the brief asks for. */
function paletteFor(style: StyleDocument, color: string | undefined): Palette | undefined {
  const palette = paletteOfStyle(style)
  return palette && color ? ledBy(palette, color) : palette
}

/** What the message says of how the design is to be, in its order. */
export const toldIn = (ledger: Ledger): string =>
  ledger.flatMap(({ fate, text }) => (fate.is === 'followed' ? [text] : [])).join(', ')

const film = briefRules.find(({ setup }) => setup === 'video-timeline')!
const poster: readonly BriefRule['setup'][] = ['vertical-stack', 'horizontal-stack']

/** A brief that names nothing but a size wants a page of that size, for paper or for a screen; one that names a length wants a film. */
function ruleFor(told: string): BriefRule {
  const found = briefRules.find(({ words }) => words.test(told))!
  if (secondsSaid.test(told) && poster.includes(found.setup) && !found.paper)
    return /you ?tube|landscape|querformat|16 ?: ?9/i.test(told)
      ? { ...film, size: wideFilm, jobId: undefined, purpose: 'category:social-media/short-video' }
      : film
  if (formatsTogether(told).length > 1) return campaign
  if (found.paper && found.setup === 'vertical-stack' && bothSides.test(told))
    return { ...found, setup: 'two-sides', pages: 2 }
  const { paper, pixels, ratio, turned } = sizeIn(told) ?? {}
  // A banner of two metres hangs in a shop, and not above a profile.
  if (paper && found.designType === 'image' && found.setup === 'vertical-stack')
    return { ...found, designType: 'print', jobId: undefined, purpose: 'category:print' }
  if (found !== briefRules.at(-1)) return found
  if (!pixels && !ratio && !turned) return found
  return { ...found, jobId: undefined, purpose: (pixels && purposeOfSize(pixels)) ?? 'category:social-media/post' }
}

const wideFilm = { width: 1920, height: 1080 }
const campaign = briefRules.find(({ setup }) => setup === 'multi-resolution')!

/** The person's own picture to be improved: the page is the picture. */
export function planForPhoto(message: string, file: string, name: string, size: PictureSize): DesignPlan {
  const plan = planFromMessage(message)
  const within = (side: number) => Math.min(10_000, Math.max(100, side))
  const page = { name: 'Photo', width: within(size.width), height: within(size.height), purpose: 'none' }
  const texts = { ...plan.texts, headline: name.replace(/\.\w+$/, '') }
  return {
    ...plan,
    setup: 'photo-editor',
    designType: 'photo',
    jobId: undefined,
    pages: [page],
    texts,
    pictures: [file],
    ownPictures: [file],
  }
}

export function configFor({ setup, pages }: Pick<DesignPlan, 'setup' | 'pages'>): EditorConfig {
  const config = configForSetup(setup)
  const [{ width, height }] = pages
  if (!config.artboards) return { ...config, page: { width, height } }
  const artboards = pages.map(({ name, x = 0, y = 0, ...size }) => ({
    name,
    width: size.width,
    height: size.height,
    x,
    y,
  }))
  return { ...config, artboards }
}

/** Of the longest film. */
const mostSeconds = 60
/** "20 seconds", "a 15-second teaser"; a second poster is no film. */
export const secondsSaid = new RegExp(
  `(?<![\\p{L}\\d.,:])(?:(\\d{1,3})[ -]?(?:s|secs?|seconds?|sek|sekunden?)|(${numberWords})[ -](?:seconds|secs|sekunden|second(?= \\p{L}))(?<!(?:an?|another|one|eine?) second))(?!\\p{L})`,
  'iu',
)

export function secondsIn(brief: string): number {
  const [, digits, words] = secondsSaid.exec(brief) ?? []
  const count = digits ?? words
  return count ? Math.min(mostSeconds, Math.max(3, numberFrom(count))) : usualSeconds
}

const soundWords: readonly (readonly [sound: Sound, words: RegExp])[] = [
  ['speech', anyOf('voice(?:-?overs?)?|spoken|narrat\\w+|stimme|gesprochen\\w*|sprecher\\w*')],
  ['music', anyOf('music|soundtrack|song|musik|melodie')],
  ['sound', anyOf('sounds?|sound effects?|geräusche?|töne')],
]

/** What is to be heard in a film. */
export const soundsIn = (brief: string): readonly Sound[] =>
  soundWords.flatMap(([sound, words]) => {
    const [said] = words.exec(brief) ?? []
    return said && !anyOf(`(?:no|without(?: any)?|ohne|keine) ${said}`).test(brief) ? [sound] : []
  })

export const typefacePairs: readonly TypefacePair[] = [
  { display: 'Fraunces', text: 'DM Sans' },
  { display: 'Bricolage Grotesque', text: 'DM Sans' },
  { display: 'Instrument Serif', text: 'DM Sans' },
]

const subjects: readonly (readonly [words: RegExp, motif: Motif])[] = [
  [/christmas|xmas|winter|snow|advent\b|weihnacht|schnee|tanne|\bfirs?\b/i, 'firs'],
  [/swim|sea\b|water|pool|boat|spa\b|yoga|calm|sleep|meer|wasser|schwimm/i, 'ripples'],
  [/garden|plant|flower|tulip|bouquet|farm|garten|blume|strauß|pflanze/i, 'leaves'],
  [
    /coffee|tea\b|café|ceramic|pottery|kitchen|wine|menu|bak(?:e|ing)|bread|dough|cake|soup|honey|soap|candle|kaffee|keramik|töpfer|back|bäck|brot|kuchen|suppe|honig|seife|kerze/i,
    'vessels',
  ],
  [/summer|spring|market|sommer|frühling|markt/i, 'leaves'],
  [/mountain|hill|landscape|hike|travel|outdoor|camp|run\b|sunset|weekend|climate|berg|wander|reise/i, 'hills'],
  [/museum|gallery|architect|wedding|hotel|\bbook|history|hochzeit|buch|architekt/i, 'arches'],
  [/jazz|music|concert|tech|app\b|conference|film|design|\bart\b|workshop|abstract|shapes|musik|konzert/i, 'blocks'],
  [/shop|laden/i, 'vessels'],
]

export const motifsIn = (message: string): readonly Motif[] => [
  ...thingsIn(message),
  ...subjects.flatMap(([words, motif]) => (words.test(message) ? [motif] : [])),
]

/** The subject's own picture first; what follows differs from it. */
function motifsFor(message: string, headline: string, seed: number): readonly Motif[] {
  const others = allMotifs.map((_, index) => allMotifs[(seed + index) % allMotifs.length])
  return [...new Set([...motifsIn(headline), ...motifsIn(message), ...others])]
}
