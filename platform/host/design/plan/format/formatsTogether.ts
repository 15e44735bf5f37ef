import { capitalized } from 'basics/words'
import { sizeIn } from '../../values/sizeIn'
import { anyOf } from '../brief/briefText'
import type { PlanPage } from '../DesignPlan'
import { type BriefRule, briefRules, purposeFor, usualRule } from './briefRules'
import { sizedPage } from './sizedPage'

const adding = /^(?:and |but |und |aber )?(?:also|plus|the same|auch|außerdem|dazu|das gleiche)(?!\p{L})/iu

/** The formats that somebody names in one breath: "a post, a story and an A4 poster", "1080x1080 and 728x90". One design is to have them all. */
export function formatsTogether(told: string): readonly PlanPage[] {
  const breaths: string[] = []
  for (const phrase of told.split('\n')) {
    const order = adding.test(phrase) ? breaths.findLastIndex((each) => kindIn(each)) : -1
    if (order < 0) breaths.push(phrase)
    else breaths[order] += `, ${phrase}`
  }
  return breaths.map(formatsIn).reduce((most, formats) => (formats.length > most.length ? formats : most))
}

const piecesOf = (phrase: string): readonly string[] =>
  phrase.split(/[,;/+&]\s*|:(?!\d)\s*| (?:and|und|plus|as well as|sowie) /i).map((piece) => piece.trim())

/** "Something for social media", "one on Facebook" */
const somePost = anyOf(
  'insta(?:gram)?$|(?:on|for|auf|für) (?:insta(?:gram)?|facebook|linked ?in|whats ?app|google|social media|soziale medien)',
)
/** "The same upright": it's to be made besides. */
const another = anyOf('versions?|the same|once|also|das gleiche|dasselbe|einmal|auch')
/** "A calendar with photos and a title page" */
const within = /(?:with|mit)(?: an?| eine?[mnr]?)? $/i

function kindIn(piece: string): BriefRule | undefined {
  const kind = briefRules.find(({ words }) => words.test(piece))
  return kind && within.test(piece.slice(0, piece.search(kind.words))) ? undefined : kind
}
/** What has but one page, or is printed, can lie beside others. */
const isPage = ({ setup, paper }: BriefRule): boolean =>
  setup.endsWith('-stack') || (paper && setup === 'two-sides') === true

/** What is named along with others, but is a design of its own: a shirt, a film, slides. */
export const namedBesides = (told: string): readonly string[] =>
  told.split('\n').flatMap((phrase) => {
    const pieces = piecesOf(phrase)
    const kinds = pieces.flatMap((piece) => kindIn(piece) ?? [])
    if (kinds.length < 2 || !kinds.some(isPage)) return []
    return pieces.flatMap((piece) => {
      const kind = kindIn(piece)
      return kind && !isPage(kind) ? (kind.words.exec(piece)?.[0] ?? []) : []
    })
  })

function formatsIn(phrase: string): readonly PlanPage[] {
  const formats = piecesOf(phrase).flatMap((piece) => {
    const own = kindIn(piece) ?? (somePost.test(piece) ? usualRule : undefined)
    const { pixels, ratio, turned } = sizeIn(piece) ?? {}
    const kind = own && isPage(own) ? own : (ratio || turned) && another.test(piece) ? usualRule : undefined
    const told = [kind && 'kind', pixels && 'pixels', (ratio || turned) && 'shape'].filter(Boolean)
    if (told.length === 0) return []
    const rule = kind ?? kindIn(phrase) ?? usualRule
    const size = sizedPage(rule, piece)
    const [name = `${size.width} × ${size.height}`] = kind?.words.exec(piece) ?? []
    return { told, page: { ...size, name: capitalized(name), purpose: purposeFor(rule.purpose, size) } }
  })
  // Two of them have to be told in the same way: "a post, 9:16" is one.
  const told = formats.flatMap((format) => format.told)
  const pages = new Set(told).size < told.length ? formats.map(({ page }) => page) : []
  return pages.filter(
    (page, index) => pages.findIndex(({ width, height }) => width === page.width && height === page.height) === index,
  )
}
