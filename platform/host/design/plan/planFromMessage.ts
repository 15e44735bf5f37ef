import { configForSetup, type EditorConfig } from 'configurations'
import type { StyleDocument } from 'renderer/bridge'
import type { PictureSize } from '../../server/files/pictureSize'
import { seedOf } from '../seedOf'
import { longBriefText } from './brief/briefText'
import { readLedger, toldIn, withoutWithheld } from './brief/ledger'
import type { DesignPlan } from './DesignPlan'
import { businessCardRule, calendarRule } from './format/briefRules'
import { formatOf, kindMeant } from './format/formatOf'
import { slotsIn } from './format/planPages'
import { lookFor, wantedIn } from './look/lookFor'
import { colorNamesOf, ownColorIn } from './look/ownColors'
import { cardOfEach } from './texts/cardOfEach'
import { groupsIn, isSeries, spread } from './texts/groups'
import { headed } from './texts/headed'
import { countedIn } from './texts/promisedIn'
import { withMonths } from './texts/withMonths'

/**
 * The design that a message asks for, with what the person has `chosen` for its page where the message leaves that open: each of its
 * phrases has a fate, and from these come the format, the texts and the look. Nothing in it is random: the same words always give the
 * same design.
 */
export function planFromMessage(message: string, style?: StyleDocument, chosen?: readonly string[]): DesignPlan {
  const { rest: brief, color } = ownColorIn(longBriefText(message), style ? colorNamesOf(style) : {})
  const ledger = readLedger(brief, chosen)
  const printable = withoutWithheld(brief, ledger)
  const asked = toldIn(brief, ledger)
  const told = wantedIn(brief, asked)
  const rule = kindMeant(brief, told, ledger)
  const { title, ledger: led } = headed(printable, ledger, rule)
  // "5 tips" have a page each.
  const { count } = countedIn(title.headline) ?? {}
  const roomy = count && isSeries(rule.setup) ? { ...rule, pages: count + 1 } : rule
  // Every screenshot has a caption, the first one, too.
  const telling = rule.setup === 'store-listing' ? ledger : led
  const usual = formatOf(roomy, told, groupsIn(telling, rule.setup))
  const slots = slotsIn(usual.pages)
  const groups = spread(groupsIn(led, rule.setup, slots), title.language, rule.setup, slots, title.headline)
  const said = { ...usual, texts: { ...title, groups } }
  const { texts: words, ...format } = rule.jobId === businessCardRule.jobId ? cardOfEach(said, told, ledger) : said
  const texts = rule.jobId === calendarRule.jobId ? withMonths(words, printable) : words
  const seed = seedOf(brief.toLowerCase())
  return { ...format, texts, ...lookFor({ brief, ledger, asked, rule, texts, seed, style, color }), seed, pictures: [] }
}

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
