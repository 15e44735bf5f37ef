import { configForSetup, setupPages } from 'configurations'
import { countOf, numberFrom } from '../../values/numbersIn'
import { anyOf } from '../brief/briefText'
import type { PlanPage } from '../DesignPlan'
import { type BriefRule, calendarRule, purposeFor } from './briefRules'
import { formatsTogether } from './formatsTogether'
import { sizedPage } from './sizedPage'

export const mostPages = 10
/** "A slide deck" says nothing of their number. */
export const wantedPages = countOf(
  'pages?|(?<=\\d[ -])slides?|slides?(?! (?:decks?|shows?|presentations?))|cards?|screens?|(?:(?:app|play) store )?screenshots?|posts?|stories|scenes|formats?|sizes|artboards|pieces|of them|seiten?|folien|karten|formaten?|größen|beiträge|stück',
)

/** "Five pictures for the app store" have a page each. */
export const severalPictures = countOf('pictures|images|bilder')
const isOfPictures = (setup: BriefRule['setup']) => setup === 'store-listing' || setup === 'filmstrip'
/** "8 slides at most", "about 8", "5 or 6": no more than there is something to tell on. */
const atMost = anyOf(
  `max|maximum|at most|no more than|up to|maximal|höchstens|bis zu|(?:about|around|roughly|ungefähr|etwa|ca\\.?|circa|rund) (?:\\d+|five|six|eight|ten|fünf|sechs|acht|zehn)|(?:or|oder) so|(?:\\d+|\\p{L}+) ?(?:to|or|bis|oder|-|–) ?(?:\\d+|four|five|six|vier|fünf|sechs) (?:slides|pages|folien|seiten)`,
)

const severalSlides = anyOf('slides|folien')

/** How many pages a brief asks for, instead of the `usual` number; nothing when it leaves that open, or when its setup does. */
export function pagesWanted(brief: string, setup: BriefRule['setup'], usual: number): number | undefined {
  const [, count] = wantedPages.exec(brief) ?? ((isOfPictures(setup) && severalPictures.exec(brief)) || [])
  if (!count || setupPages(setup) === 'fixed') return undefined
  const number = Math.max(1, numberFrom(count))
  // "Slides for my talk, and at the end a slide for questions", "week 1 post: …, week 2 post: …"
  if (number === 1 && (setup === 'vertical-stack' || severalSlides.test(brief))) return undefined
  return atMost.test(brief) ? Math.min(number, usual) : number
}

/** As many pages as the brief asks for, else as its words need. */
export function planPages(rule: BriefRule, brief: string, needed?: number): readonly PlanPage[] {
  const { setup, pages, purpose } = rule
  const { artboards } = configForSetup(setup)
  const usual = needed ?? pages
  // Of calendars there is one sheet.
  const count = rule === calendarRule ? 1 : Math.min(mostPages, pagesWanted(brief, setup, usual) ?? usual)
  if (artboards) {
    const named = formatsTogether(brief)
    if (named.length > 1) return besideEachOther(named.slice(0, mostPages))
    return artboards.slice(0, count).map((artboard) => ({ ...artboard, purpose: purposeFor(purpose, artboard) }))
  }
  const sized = sizedPage(rule, setup === 'store-listing' ? '' : brief)
  const made = Array.from({ length: count }, (_, index) => ({
    ...sized,
    name: pageName(setup, index),
    purpose: purposeFor(purpose, sized),
  }))
  const isForTablets = setup === 'store-listing' && /\b(?:tablets?|ipads?)\b/i.test(brief)
  return isForTablets ? [...made, ...made.map((each) => ({ ...each, ...tablet }))] : made
}

/** How many pages have something of their own to say: a tablet's say what those of the phone do. */
export const slotsIn = (pages: readonly PlanPage[]): number => pages.filter(({ device }) => !device).length

const tablet = { width: 2064, height: 2752, device: 'Tablet' } as const

export function pageName(setup: BriefRule['setup'], index: number): string {
  if (setup === 'store-listing') return `Screenshot ${index + 1}`
  if (setup === 'video-scenes') return `Scene ${index + 1}`
  if (setup === 'two-sides') return index === 0 ? 'Front' : 'Back'
  if (setup === 'video-timeline') return 'Video'
  if (setup === 'slide-deck') return `Slide ${index + 1}`
  return `Page ${index + 1}`
}

/** The space between the formats of a campaign. */
const gap = 180

const besideEachOther = (pages: readonly PlanPage[]): readonly PlanPage[] =>
  pages.map((page, index) => {
    const x = pages.slice(0, index).reduce((sum, { width }) => sum + width + gap, 0)
    return { ...page, x, y: 0 }
  })
