import { capitalized } from 'basics/words'
import type { PlanPage } from '../DesignPlan'
import { briefRules, purposeOfSize, usualRule } from './briefRules'
import { sizedPage } from './sizedPage'
import { measured } from './sizeIn'

/** The formats that somebody names in one breath: "a post, a story and an A4 poster", "1080x1080 and 728x90". One design is to have them all. */
export const formatsTogether = (told: string): readonly PlanPage[] =>
  told.split('\n').reduce<readonly PlanPage[]>((most, phrase) => {
    const formats = formatsIn(phrase)
    return formats.length > most.length ? formats : most
  }, [])

/** "Please make it as a post", "an A4 poster" */
const named = (piece: string, kind: RegExp): string =>
  piece.slice(Math.min(...[kind, /(?<!\p{L})\p{Lu}?\d/u].map((words) => piece.search(words)).filter((at) => at >= 0)))

function formatsIn(phrase: string): readonly PlanPage[] {
  const pieces = phrase.split(/[,:;/+&]\s*| (?:and|und|plus|as well as|sowie) /i).map((piece) => piece.trim())
  const formats = pieces.flatMap((piece) => {
    // "A poster, like an old timetable" is one.
    if (/^(?:like|wie) /i.test(piece)) return []
    const rule = briefRules.find(({ words }) => words.test(piece)) ?? usualRule
    const isKind =
      (rule !== usualRule || /(?<!\p{L})(?:posts?|insta(?:gram)?|beitrag)(?!\p{L})/iu.test(piece)) &&
      rule.setup.endsWith('-stack')
    const pixels = measured(piece)?.pixels
    if (!isKind && !pixels) return []
    const size = sizedPage(rule, piece)
    const purpose = purposeOfSize(size) ?? rule.purpose
    const name = pixels ? `${size.width} × ${size.height}` : capitalized(named(piece, rule.words).replace(/ ?\(.*/, ''))
    return [{ isKind, hasPixels: pixels !== undefined, page: { ...size, name, purpose } }]
  })
  const isSeveral = [formats.filter(({ isKind }) => isKind), formats.filter(({ hasPixels }) => hasPixels)].some(
    ({ length }) => length > 1,
  )
  const pages = isSeveral ? formats.map(({ page }) => page) : []
  return pages.filter(
    (page, index) => pages.findIndex(({ width, height }) => width === page.width && height === page.height) === index,
  )
}
