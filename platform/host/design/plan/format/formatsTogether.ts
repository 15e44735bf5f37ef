import { capitalized } from 'basics/words'
import { sizeIn } from '../../values/sizeIn'
import { anyOf } from '../brief/briefText'
import type { PlanPage } from '../DesignPlan'
import { briefRules, purposeFor, usualRule } from './briefRules'
import { sizedPage } from './sizedPage'

/** The formats that somebody names in one breath: "a post, a story and an A4 poster", "1080x1080 and 728x90". One design is to have them all. */
export const formatsTogether = (told: string): readonly PlanPage[] =>
  told.split('\n').reduce<readonly PlanPage[]>((most, phrase) => {
    const formats = formatsIn(phrase)
    return formats.length > most.length ? formats : most
  }, [])

/** "Something for social media", "one on Facebook" */
const somePost = anyOf(
  'insta(?:gram)?$|(?:on|for|auf|für) (?:instagram|facebook|linked ?in|whats ?app|social media|soziale medien)',
)

function formatsIn(phrase: string): readonly PlanPage[] {
  const ruleIn = (text: string) => briefRules.find(({ words }) => words.test(text))
  const pieces = phrase.split(/[,;/+&]\s*|:(?!\d)\s*| (?:and|und|plus|as well as|sowie) /i).map((piece) => piece.trim())
  const formats = pieces.flatMap((piece) => {
    const own = ruleIn(piece) ?? (somePost.test(piece) ? usualRule : undefined)
    const kind = own?.setup.endsWith('-stack') ? own : undefined
    const { pixels, ratio, turned } = sizeIn(piece) ?? {}
    const told = [kind && 'kind', pixels && 'pixels', (ratio || turned) && 'shape'].filter(Boolean)
    if (told.length === 0 || /^(?:like|wie) /i.test(piece)) return []
    const rule = kind ?? ruleIn(phrase) ?? usualRule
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
