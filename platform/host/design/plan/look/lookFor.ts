import { inTurn } from 'basics/lists'
import { setupFacts } from 'configurations'
import type { StyleDocument } from 'renderer/bridge'
import { denied, motifsFor, thingsIn } from '../../motifs'
import { anyOf } from '../brief/briefText'
import { isPlaced, type Ledger } from '../brief/ledger'
import { pairsIn } from '../brief/pairIn'
import {
  drawings,
  hasKind,
  largeWords,
  plainWords,
  says,
  sides,
  strong,
  withoutPictures,
  withoutWords,
} from '../brief/vocabulary'
import type { DesignPlan, PlanTexts, TypefacePair } from '../DesignPlan'
import { appIcon, type BriefRule, envelopeJob, letterheadJob, photoBookJob } from '../format/briefRules'
import { hueName } from './colorName'
import { colorsIn } from './colorsIn'
import { colorsWished, isDarkWished } from './colorsWished'
import { ledBy } from './ownColors'
import { darkPaletteOfStyle, paletteOfStyle, usualPalette, withoutHues } from './palettes'
import { themeIn } from './themes'
import { typefaceIn } from './typefaceIn'

export const typefacePairs = [
  { display: 'Fraunces', text: 'DM Sans' },
  { display: 'Bricolage Grotesque', text: 'DM Sans' },
  { display: 'Instrument Serif', text: 'DM Sans' },
] as const satisfies readonly TypefacePair[]

/** "Not too pink" */
const tooMuch = /(?<!\p{L})(?:not|nicht) (?:too|zu) \p{L}+/giu
/** "Don't make it black, everyone does black" */
const refusedIn = (brief: string) => colorsIn([denied, tooMuch].flatMap((words) => brief.match(words) ?? []).join('\n'))
/** What a text says besides that. */
export const wantedIn = (brief: string, text: string): string =>
  refusedIn(brief).reduce((rest, { said }) => rest.replace(anyOf(said, 'giu'), ' '), text.replace(denied, ' '))

interface Asked {
  readonly brief: string
  readonly ledger: Ledger
  /** All that the brief says to who designs. */
  readonly asked: string
  readonly rule: BriefRule
  readonly texts: PlanTexts
  readonly seed: number
  readonly style?: StyleDocument
  /** The one of its colours that is asked for. */
  readonly color?: string
}

/** The colours, typefaces and pictures of a design: as its brief wishes, else as they suit its subject. */
export function lookFor({ brief, ledger, asked, rule, texts, seed, style, color }: Asked) {
  const saidAs = (wanted: string) => ledger.flatMap(({ fate, text }) => (fate === wanted ? text : []))
  // "There was red wine all over the floor" says nothing of how it is to look.
  const [told, wishes] = [asked, saidAs('wished').join('\n')].map((text) => wantedIn(brief, text)) as [string, string]
  // "Green, but no dark green"
  const wishedHues = colorsIn(wishes).map(({ hex }) => hueName(hex))
  const refused = refusedIn(brief).flatMap(({ hex }) => (wishedHues.includes(hueName(hex)) ? [] : hueName(hex)))
  // Words that stand somewhere else say nothing of its subject: "It's been quiet since Christmas", "Please move your car".
  const kind = saidAs('told').filter(hasKind).join('\n')
  const theme = themeIn([...ledger.filter(isPlaced).map(({ text }) => text), kind, wishes].join('\n'), wishes)
  const [isLarge, wished] = [says(told, largeWords), colorsWished(wishes)]
  const display = typefaceIn(told) ?? (isLarge ? 'DM Sans' : theme?.display)
  const ofStyle = style && (isDarkWished(wishes) ? darkPaletteOfStyle(style) : paletteOfStyle(style))
  return {
    ...(isOfLetters(rule, asked, wishes) && { isPlain: true }),
    ...(texts.isUntitled && says(asked, withoutWords) && { isWordless: true }),
    ...((seed % 2 === 1 || says(told, strong)) && isShort(texts) && { isColored: true }),
    ...(isLarge && { wordSize: 2 }),
    palette:
      (ofStyle && color ? ledBy(ofStyle, color) : ofStyle) ??
      (wished ? withoutHues(wished, refused) : usualPalette(refused, seed, theme?.palette)),
    typefaces: { ...inTurn(typefacePairs, seed), ...(display && { display }) },
    motifs: motifsFor(brief, [wishes, texts.isUntitled ? '' : texts.headline, kind], seed),
  } satisfies Partial<DesignPlan>
}

/** Whether letters alone make a design: they leave room for larger ones, or for none. */
function isOfLetters({ setup, jobId = '', purpose }: BriefRule, asked: string, wishes: string): boolean {
  // Who names the sides of a shirt wants nothing else there.
  if ([letterheadJob, envelopeJob].includes(jobId) || (setup === 'product-mockup' && says(asked, ...sides))) return true
  const livesByPictures =
    setupFacts[setup].kind === 'film' || setup === 'store-listing' || jobId === photoBookJob || purpose === appIcon
  const isShown = says(wishes, drawings) || thingsIn(wishes).length > 0
  return !livesByPictures && !isShown && says(asked, withoutPictures, plainWords, largeWords)
}

/** Letters that fit beside a picture of any shape, each row taking a line. */
const mostBeside = 125
const shortestLine = 24

function isShort({ groups }: PlanTexts): boolean {
  const rows = groups.flatMap(({ page, rows }) => (page === 0 ? rows : []))
  const isTable = groups.some(({ heading, page }) => heading && page === 0) || pairsIn(rows).filter(Boolean).length > 1
  return !isTable && rows.reduce((sum, row) => sum + Math.max(shortestLine, row.length), 0) <= mostBeside
}
