import { configForSetup, type EditorConfig } from 'configurations'
import type { StyleDocument } from 'renderer/bridge'
import type { PictureSize } from '../../server/pictureSize'
import type { Motif } from '../motifs'
import { seedOf } from '../seeded'
import { artboardPurposes, type BriefRule, briefRules } from './briefRules'
import { moreFormats } from './campaignFormats'
import type { DesignPlan, PlanPage, TypefacePair } from './DesignPlan'
import { paletteFor, paletteOfStyle } from './palettes'
import { sheetOf } from './paper'
import { shirtColourIn } from './shirtColours'
import { textsFrom } from './textsFrom'

/** The design that a message asks for. Nothing in it is random: the same words always give the same design. */
export function planFromMessage(message: string, style?: StyleDocument): DesignPlan {
  const rule = briefRules.find(({ words }) => words.test(message))!
  const seed = seedOf(message.toLowerCase())
  return {
    setup: rule.setup,
    designType: rule.designType,
    jobId: rule.jobId,
    pages: pagesFor(rule, message),
    texts: textsFrom(message, seed, rule.jobId),
    ...(rule.setup === 'product-mockup' && { shirt: shirtColourIn(message) ?? 'white' }),
    palette: (style && paletteOfStyle(style)) ?? paletteFor(message, seed),
    typefaces: typefacePairs[seed % typefacePairs.length],
    motifs: motifsFor(message, seed),
    seed,
    pictures: [],
  }
}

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

const mostPages = 10

const numberWords: readonly (readonly string[])[] = [
  ['one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine', 'ten', 'eleven', 'twelve'],
  ['eine', 'zwei', 'drei', 'vier', 'fünf', 'sechs', 'sieben', 'acht', 'neun', 'zehn', 'elf', 'zwölf'],
]

const wantedPages = new RegExp(
  `(?<![\\p{L}\\d])(\\d+|${numberWords.flat().join('|')})[\\s-]+(?:\\p{L}+[\\s-]+)?(?:pages?|slides?|cards?|screens?|screenshots?|posts?|stories|scenes|formats?|sizes|artboards|seiten?|folien|karten|formaten?|größen)(?!\\p{L})`,
  'iu',
)

/** How many pages a message asks for, in digits or in words. */
function countIn(message: string): number | undefined {
  const [, count] = wantedPages.exec(message) ?? []
  if (!count) return undefined
  const place = Math.max(...numberWords.map((words) => words.indexOf(count.toLowerCase())))
  return Math.min(mostPages, Math.max(1, place < 0 ? Number(count) : place + 1))
}

function pagesFor({ setup, pages, size, paper, purpose }: BriefRule, message: string): readonly PlanPage[] {
  const { page, artboards } = configForSetup(setup)
  const isFixed = ['two-sides', 'product-mockup', 'video-timeline', 'photo-editor'].includes(setup)
  const count = (isFixed ? undefined : countIn(message)) ?? pages
  if (artboards)
    return [...artboards, ...moreFormats]
      .slice(0, count)
      .map((artboard) => ({ ...artboard, purpose: artboardPurposes[artboard.name] ?? purpose }))
  const made = Array.from({ length: count }, (_, index) => ({
    ...page,
    ...size,
    ...(paper && sheetOf(paper)),
    name: pageName(setup, index),
    purpose,
  }))
  const isForTablets = setup === 'store-listing' && /\b(?:tablets?|ipads?)\b/i.test(message)
  return isForTablets ? [...made, ...made.map((each) => ({ ...each, ...tablet }))] : made
}

const tablet = { width: 2064, height: 2752, device: 'Tablet' } as const

function pageName(setup: BriefRule['setup'], index: number): string {
  if (setup === 'store-listing') return `Screenshot ${index + 1}`
  if (setup === 'video-scenes') return `Scene ${index + 1}`
  if (setup === 'video-timeline') return 'Video'
  if (setup === 'slide-deck') return `Slide ${index + 1}`
  return `Page ${index + 1}`
}

const typefacePairs: readonly TypefacePair[] = [
  { display: 'Fraunces', text: 'DM Sans' },
  { display: 'Bricolage Grotesque', text: 'DM Sans' },
  { display: 'Instrument Serif', text: 'DM Sans' },
]

const subjects: readonly (readonly [words: RegExp, motif: Motif])[] = [
  [/swim|sea\b|water|pool|boat|spa\b|yoga|calm|meer|wasser|schwimm/i, 'ripples'],
  [/coffee|tea\b|café|ceramic|pottery|shop|kitchen|wine|menu|kaffee|keramik|laden/i, 'vessels'],
  [/garden|plant|flower|summer|spring|farm|market|garten|blume|sommer|markt/i, 'leaves'],
  [/mountain|hike|travel|outdoor|camp|run\b|sunset|weekend|berg|wander|reise/i, 'hills'],
  [/museum|gallery|architect|wedding|hotel|book|history|hochzeit|buch/i, 'arches'],
  [/jazz|music|concert|tech|app\b|conference|film|design|art\b|workshop|musik|konzert/i, 'blocks'],
]

const allMotifs: readonly Motif[] = ['hills', 'vessels', 'arches', 'leaves', 'blocks', 'ripples']

/** The subject's own picture first; what follows differs from it. */
function motifsFor(message: string, seed: number): readonly Motif[] {
  const own = subjects.flatMap(([words, motif]) => (words.test(message) ? [motif] : []))
  const others = allMotifs.map((_, index) => allMotifs[(seed + index) % allMotifs.length])
  return [...new Set([...own, ...others])].slice(0, 3)
}
