import { configForSetup, type EditorConfig, setupFacts } from 'configurations'
import type { StyleDocument } from 'renderer/bridge'
import type { PictureSize } from '../../server/files/pictureSize'
import { usualSeconds } from '../film/cut'
import type { Motif } from '../motifs'
import { seedOf } from '../seeded'
import { thingsIn } from '../things'
import { anyOf, briefText } from './brief/briefText'
import { countOf, numberFrom } from './brief/numbersIn'
import { carefullyWritten } from './carefullyWritten'
import type { DesignPlan, Sound, TypefacePair } from './DesignPlan'
import { type BriefRule, briefRules } from './format/briefRules'
import { formatsTogether } from './format/formatsTogether'
import { bothSides } from './format/paper'
import { planPages, purposeOfSize } from './format/planPages'
import { pixelSizesIn, sizeIn } from './format/sizeIn'
import { allMotifs } from './look/drawings'
import { colorsWished, paletteOfStyle, palettes } from './look/palettes'
import { shirtColorIn } from './look/shirtColors'
import { themeIn } from './look/themes'
import { copy } from './texts/copy'
import { notesWords } from './texts/speakerNotes'
import { textsFrom } from './texts/textsFrom'

/** The design that a message asks for. Nothing in it is random: the same words always give the same design. */
export function planFromMessage(message: string, style?: StyleDocument): DesignPlan {
  const brief = carefullyWritten(briefText(message))
  const rule = ruleFor(brief)
  const seed = seedOf(brief.toLowerCase())
  const pages = planPages(rule, brief)
  const texts = textsFrom(brief, seed, rule.jobId, pages.length)
  const isFilm = setupFacts[rule.setup].kind === 'film'
  const theme = themeIn(brief)
  const typefaces = typefacePairs[seed % typefacePairs.length]
  return {
    setup: rule.setup,
    designType: rule.designType,
    jobId: rule.jobId,
    pages,
    texts,
    ...(rule.setup === 'product-mockup' && { shirt: shirtColorIn(brief) ?? 'white' }),
    ...(rule.setup === 'slide-deck' && notesWords.test(brief) && { hasNotes: true }),
    ...(isFilm && { seconds: secondsIn(brief), sounds: soundsIn(brief) }),
    palette:
      (style && paletteOfStyle(style)) ??
      colorsWished(brief)?.palette ??
      theme?.palette ??
      palettes[seed % palettes.length],
    typefaces: theme ? { ...typefaces, display: theme.display } : typefaces,
    // What it is worth is looked for first.
    ...(rule.jobId === 'gift-certificate-landscape' && { wordSize: 1.5 }),
    // A word of the agent's own shows nothing.
    motifs: motifsFor(brief, texts.headline === copy[texts.language].menu ? '' : texts.headline, seed),
    seed,
    pictures: [],
  }
}

/** A brief that names nothing but a size wants a page of that size, for paper or for a screen. */
function ruleFor(brief: string): BriefRule {
  const found = briefRules.find(({ words }) => words.test(brief))!
  if (pixelSizesIn(brief).length > 1 && found.setup === 'vertical-stack') return campaign
  if (formatsTogether(brief).length > 1) return campaign
  if (found.paper && found.setup === 'vertical-stack' && bothSides.test(brief))
    return { ...found, setup: 'two-sides', pages: 2 }
  const { paper, pixels, ratio, turned } = sizeIn(brief) ?? {}
  // A banner of two metres hangs in a shop, and not above a profile.
  if (paper && found.designType === 'image' && found.setup === 'vertical-stack')
    return { ...found, designType: 'print', jobId: undefined, purpose: 'category:print' }
  if (found !== briefRules.at(-1)) return found
  if (!pixels && !ratio && !turned) return found
  return { ...found, jobId: undefined, purpose: (pixels && purposeOfSize(pixels)) ?? 'category:social-media/post' }
}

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
const wantedSeconds = countOf('seconds?|secs?|sekunden?')

export function secondsIn(brief: string): number {
  const [, count] = wantedSeconds.exec(brief) ?? []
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
