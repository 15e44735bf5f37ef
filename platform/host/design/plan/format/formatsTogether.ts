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

/** "Please make it as a post", "an A4 poster" */
const named = (piece: string, kind: RegExp): string =>
  piece.slice(Math.min(...[kind, /(?<!\p{L})\p{Lu}?\d/u].map((words) => piece.search(words)).filter((at) => at >= 0)))

/** "Something for social media" is a post, whatever it is called. */
const onScreens = anyOf(
  'posts?|beitrag|ads?|anzeigen?|insta(?:gram)?|facebook|whats ?app|social media|socials|soziale(?:n|r)? medien',
)
/** "Jeweils in quadratisch" */
const isShort = (piece: string): boolean => piece.split(' ').length < 4

function formatsIn(phrase: string): readonly PlanPage[] {
  const pieces = phrase.split(/[,:;/+&]\s*| (?:and|und|plus|as well as|sowie) /i).map((piece) => piece.trim())
  const ruleIn = (text: string) => briefRules.find(({ words }) => words.test(text)) ?? usualRule
  const formats = pieces.flatMap((piece) => {
    // "A poster, like an old timetable" is one.
    if (/^(?:like|wie) /i.test(piece)) return []
    const own = ruleIn(piece)
    const isKind = (own !== usualRule || onScreens.test(piece)) && own.setup.endsWith('-stack')
    const { pixels, ratio, turned } = sizeIn(piece) ?? {}
    const isShape = !isKind && !pixels && (ratio !== undefined || turned !== undefined) && isShort(piece)
    if (!isKind && !pixels && !isShape) return []
    const rule = isShape ? ruleIn(phrase) : own
    const size = sizedPage(rule, piece)
    const name = pixels ? `${size.width} × ${size.height}` : named(piece, rule.words).replace(/ ?\(.*/, '') || piece
    const page = { ...size, name: capitalized(name), purpose: purposeOfSize(size) ?? rule.purpose }
    return [{ told: [isKind, pixels !== undefined, isShape], page }]
  })
  // Two of them have to be told in the same way: "a square post" is one.
  const isSeveral = [0, 1, 2].some((way) => formats.filter(({ told }) => told[way]).length > 1)
  const pages = isSeveral ? formats.map(({ page }) => page) : []
  return pages.filter(
    (page, index) => pages.findIndex(({ width, height }) => width === page.width && height === page.height) === index,
  )
}
