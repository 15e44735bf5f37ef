import { inTurn } from 'basics/lists'
import { configForSetup, type EditorConfig, setupFacts } from 'configurations'
import type { StyleDocument } from 'renderer/bridge'
import type { PictureSize } from '../../server/files/pictureSize'
import { denied, motifsFor, thingsIn } from '../motifs'
import { seedOf } from '../seedOf'
import { secondsIn, secondsSaid, usualSeconds } from '../values/secondsIn'
import { anyOf, longBriefText } from './brief/briefText'
import { type Entry, isPlaced, isPriced, type Ledger, readLedger, toldIn } from './brief/ledger'
import { pairsIn } from './brief/pairIn'
import {
  drawings,
  hasKind,
  largeWords,
  plainWords,
  says,
  sides,
  sounds,
  strong,
  withoutPictures,
  withoutWords,
} from './brief/vocabulary'
import { isContact } from './brief/wholly'
import type { DesignPlan, Format, Palette, Sound, TypefacePair } from './DesignPlan'
import {
  appIcon,
  type BriefRule,
  businessCardRule,
  calendarRule,
  cardRule,
  envelopeJob,
  letterheadJob,
  menuRule,
  photoBookJob,
} from './format/briefRules'
import { planPages, slotsIn } from './format/planPages'
import { ruleFor } from './format/ruleFor'
import { hueName } from './look/colorName'
import { colorsIn } from './look/colorsIn'
import { colorsWished, isDarkWished } from './look/colorsWished'
import { colorNamesOf, ledBy, ownColorIn } from './look/ownColors'
import { darkPaletteOfStyle, paletteOfStyle, usualPalette, withoutHues } from './look/palettes'
import { shirtColorIn } from './look/shirtColors'
import { themeIn } from './look/themes'
import { typefaceIn } from './look/typefaceIn'
import { cardOfEach } from './texts/cardOfEach'
import { type Gathered, groupsIn, pagesNeeded } from './texts/groups'
import { textsFrom } from './texts/textsFrom'
import { withMonths } from './texts/withMonths'

/**
 * The design that a message asks for, with what the person has `chosen` for its page where the message leaves that open. Nothing in it
 * is random: the same words always give the same design.
 */
export function planFromMessage(message: string, style?: StyleDocument, chosen?: readonly string[]): DesignPlan {
  const { rest: brief, color } = ownColorIn(longBriefText(message), style ? colorNamesOf(style) : {})
  const ledger = readLedger(brief, chosen)
  const asked = toldIn(brief, ledger)
  // "Don't make it black, everyone does black"
  const refused = colorsIn([denied, tooMuch].flatMap((words) => brief.match(words) ?? []).join('\n'))
  const wantedIn = (text: string) =>
    refused.reduce((rest, { said }) => rest.replace(anyOf(said, 'giu'), ' '), text.replace(denied, ' '))
  const told = wantedIn(asked)
  const saidAs = (fate: Entry['fate']) => ledger.flatMap((entry) => (entry.fate === fate ? entry.text : [])).join('\n')
  // "There was red wine all over the floor" says nothing of how it is to look.
  const wishes = wantedIn(saidAs('wished'))
  const wishedHues = colorsIn(wishes).map(({ hex }) => hueName(hex))
  // "Green, but no dark green"
  const refusedHues = refused.map(({ hex }) => hueName(hex)).filter((hue) => !wishedHues.includes(hue))
  const wished = colorsWished(wishes)
  // "Seating plan for the party" and "Party menu" may stand on the page and say what to make of paper.
  const title = ledger.find(isPlaced)?.text ?? ''
  const titled = ruleFor(title)
  const isTitled = titled.paper && new RegExp(`^${titled.words.source}|${titled.words.source}$`, 'iu').test(title)
  const named = isTitled && !hasKind(told) ? titled : ruleFor(told, brief)
  const rule = named === cardRule ? cardWith(ledger.filter(isPlaced)) : named
  const seed = seedOf(brief.toLowerCase())
  const usual = formatOf(rule, told, groupsIn(ledger, rule.setup))
  const spread = { ...usual, texts: textsFrom(brief, ledger, rule, slotsIn(usual.pages)) }
  const { texts: said, ...format } = rule.jobId === businessCardRule.jobId ? cardOfEach(spread, told, ledger) : spread
  const texts = rule.jobId === calendarRule.jobId ? withMonths(said, brief) : said
  // Words that stand somewhere else say nothing of its subject: "It's been quiet since Christmas", "Please move your car".
  const kind = saidAs('told').split('\n').filter(hasKind).join('\n')
  const theme = themeIn([...ledger.filter(isPlaced).map(({ text }) => text), kind, wishes].join('\n'), wishes)
  const isLarge = says(told, largeWords)
  const display = typefaceIn(told) ?? (isLarge ? 'DM Sans' : theme?.display)
  return {
    ...format,
    texts,
    ...(isOfLetters(rule, asked, wishes) && { isPlain: true }),
    ...(texts.isUntitled && says(asked, withoutWords) && { isWordless: true }),
    ...((seed % 2 === 1 || says(told, strong)) && isShort(texts) && { isColored: true }),
    ...(isLarge && { wordSize: 2 }),
    palette:
      (style && paletteFor(style, color, isDarkWished(wishes))) ??
      (wished ? withoutHues(wished, refusedHues) : usualPalette(refusedHues, seed, theme?.palette)),
    typefaces: { ...inTurn(typefacePairs, seed), ...(display && { display }) },
    motifs: motifsFor(brief, [wishes, texts.isUntitled ? '' : texts.headline, kind], seed),
    seed,
    pictures: [],
  }
}

/** "Not too pink" */
const tooMuch = /(?<!\p{L})(?:not|nicht) (?:too|zu) \p{L}+/giu

/** Whether there is nothing for such a design without a picture. */
const livesByPictures = ({ setup, jobId, purpose }: BriefRule): boolean =>
  setupFacts[setup].kind === 'film' || setup === 'store-listing' || jobId === photoBookJob || purpose === appIcon

/** Whether letters alone make a design: they leave room for larger ones, or for none. */
function isOfLetters(rule: BriefRule, asked: string, wishes: string): boolean {
  // Who names the sides of a shirt wants nothing else there.
  if (
    rule.jobId === letterheadJob ||
    rule.jobId === envelopeJob ||
    (rule.setup === 'product-mockup' && says(asked, ...sides))
  )
    return true
  const isShown = says(wishes, drawings) || thingsIn(wishes).length > 0
  return !livesByPictures(rule) && !isShown && says(asked, withoutPictures, plainWords, largeWords)
}

/** "I'm a plumber and need cards", "Unsere alte Karte ist nicht mehr schön" */
function cardWith(entries: Ledger): BriefRule {
  if (entries.filter(isPriced).length > 1) return menuRule
  return entries.some(({ text }) => isContact(text)) ? businessCardRule : cardRule
}

/** What to make of these words, with as many pages as there is to tell. */
export function formatOf(rule: BriefRule, told: string, groups: readonly Gathered[]): Format {
  const { setup, designType, jobId } = rule
  const pages = planPages(rule, told, pagesNeeded(rule, groups))
  const seconds = secondsSaid.test(told) ? secondsIn(told) / pages.length : usualSeconds
  return {
    setup,
    designType,
    jobId,
    pages,
    ...(setup === 'product-mockup' && { shirt: shirtColorIn(told) ?? 'white' }),
    ...(setupFacts[setup].kind === 'film' && { seconds, sounds: soundsIn(told) }),
  }
}

/** Letters that fit beside a picture of any shape, each row taking a line. */
const mostBeside = 125
const shortestLine = 24

function isShort({ groups }: DesignPlan['texts']): boolean {
  const rows = groups.flatMap(({ page, rows }) => (page === 0 ? rows : []))
  const isTable = groups.some(({ heading, page }) => heading && page === 0) || pairsIn(rows).filter(Boolean).length > 1
  return !isTable && rows.reduce((sum, row) => sum + Math.max(shortestLine, row.length), 0) <= mostBeside
}

/** A style's colours, on the one of them that the brief asks for. */
function paletteFor(style: StyleDocument, color: string | undefined, isDark: boolean): Palette | undefined {
  const palette = isDark ? darkPaletteOfStyle(style) : paletteOfStyle(style)
  return palette && color ? ledBy(palette, color) : palette
}

/** What is to be heard in a film. */
export const soundsIn = (brief: string): readonly Sound[] =>
  sounds.flatMap(([sound, words]) => {
    const [said] = brief.match(words) ?? []
    return said && !anyOf(`(?:no|without(?: any)?|ohne|keine) ${said}`).test(brief) ? [sound] : []
  })

export const typefacePairs = [
  { display: 'Fraunces', text: 'DM Sans' },
  { display: 'Bricolage Grotesque', text: 'DM Sans' },
  { display: 'Instrument Serif', text: 'DM Sans' },
] as const satisfies readonly TypefacePair[]

/** Of pages. */
const [smallestSide, largestSide] = [100, 10_000]

/** The person's own picture to be improved: the page is the picture. */
export function planForPhoto(message: string, file: string, name: string, size: PictureSize): DesignPlan {
  const plan = planFromMessage(message)
  const [shorter, longer] = [Math.min(size.width, size.height), Math.max(size.width, size.height)]
  // Both sides by the same part, or a panorama would lose its ends.
  const part = Math.min(largestSide / longer, Math.max(1, smallestSide / shorter))
  const side = (length: number) => Math.max(smallestSide, Math.round(length * part))
  const page = { name: 'Photo', width: side(size.width), height: side(size.height), purpose: 'none' }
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
  const [first] = pages
  if (!config.artboards) return { ...config, ...(first && { page: { width: first.width, height: first.height } }) }
  const artboards = pages.map(({ name, width, height, x = 0, y = 0 }) => ({ name, width, height, x, y }))
  return { ...config, artboards }
}
