import { capitalized } from 'basics/words'
import { anyOf } from '../brief/briefText'
import type { PlanPage } from '../DesignPlan'
import { briefRules, purposeOfSize, usualRule } from './briefRules'
import { sizedPage } from './sizedPage'
import { sizeIn } from './sizeIn'

/** The formats that somebody names in one breath: "a post, a story and an A4 poster", "1080x1080 and 728x90". One design is to have them all. */
export const formatsTogether = (told: string): readonly PlanPage[] =>
  told.split('\n').reduce<readonly PlanPage[]>((most, phrase) => {
    const formats = formatsIn(phrase)
    return formats.length > most.length ? formats : most
  }, [])

/** "A4 poster", without what leads to it. */
const named = (piece: string, kind: RegExp): string => {
  const starts = [kind, /(?<!\p{L})\p{Lu}?\d/u].map((words) => piece.search(words)).filter((at) => at >= 0)
  return piece.slice(starts.length > 0 ? Math.min(...starts) : piece.lastIndexOf(' ') + 1).replace(/ ?\(.*/, '')
}

/** "Something for social media", "one to print, A4": pages without a name. */
const somePage = anyOf(
  'posts?|beitrag|ads?|anzeigen?|insta|(?:on|for|auf|für) (?:instagram|facebook|linked ?in|whats ?app)|(?:something|one|what|etwas|was|eins) .*(?:instagram|facebook|whats ?app|social media|soziale medien|print|drucken|a\\d)',
)
/** "Like an old timetable", "Kreidetafel-Optik" */
const likeness = /^(?:like|wie) |(?:optik|look|stil|style|feel)$/i

function formatsIn(phrase: string): readonly PlanPage[] {
  const pieces = phrase.split(/[,:;/+&]\s*| (?:and|und|plus|as well as|sowie) /i).map((piece) => piece.trim())
  const ruleIn = (text: string) => briefRules.find(({ words }) => words.test(text)) ?? usualRule
  const formats = pieces.flatMap((piece) => {
    if (likeness.test(piece)) return []
    const own = ruleIn(piece)
    const isKind = own.setup.endsWith('-stack') && (own !== usualRule || somePage.test(piece))
    const hasPixels = sizeIn(piece)?.pixels !== undefined
    // "Ads for our clinic in landscape and portrait"
    const { ratio, turned } = sizeIn(piece.split(' ').slice(-2).join(' ')) ?? {}
    const hasShape = ratio !== undefined || turned !== undefined
    if (!isKind && !hasPixels && !hasShape) return []
    const rule = isKind || hasPixels ? own : ruleIn(phrase)
    const size = sizedPage(rule, piece)
    const name = hasPixels ? `${size.width} × ${size.height}` : named(piece, rule.words)
    const purpose = purposeOfSize(size) ?? (size.dpi ? 'category:print' : rule.purpose)
    return [{ told: [isKind, hasPixels, hasShape], page: { ...size, name: capitalized(name), purpose } }]
  })
  // Two of them have to be told in the same way: "a square post" is one.
  const isSeveral = [0, 1, 2].some((way) => formats.filter(({ told }) => told[way]).length > 1)
  const pages = isSeveral ? formats.map(({ page }) => page) : []
  return pages.filter(
    (page, index) => pages.findIndex(({ width, height }) => width === page.width && height === page.height) === index,
  )
}
