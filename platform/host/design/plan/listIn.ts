import { anyOf } from './briefText'
import type { PlanTexts } from './DesignPlan'
import { factsIn } from './factsIn'
import { capitalised } from './phrases'

const listLine = /^(?:[-–•*]|\d{1,2}[.)]) ?(.{1,160})$/
/** "three stretches: neck, shoulders and back", "on espresso, filter and cold brew" */
const namedList =
  /(?:(?<!\d): ?|(?<!\p{L})(?:on|about|über|covering) )((?:[^,.:;!?\n]{2,40}, ){1,8}[^,.:;!?\n]{2,40}?(?:,? (?:and|und|&) [^,.:;!?\n]{2,40})?)(?=(?<!\d)\.|[;!?\n]|$)/iu
/** How something is to be made, rather than what it's about. */
export const isWish = anyOf(
  'type|colou?rs?|style|font|slides?|cards?|pages?|seconds?|calm|bold|modern|farben?|seiten?|folien|dark|please|bitte',
)

/** What a brief lists is what the further pages are about, one after the other. */
export function listIn(brief: string): PlanTexts['points'] {
  const lines = brief.split('\n').flatMap((line) => listLine.exec(line.trim())?.[1] ?? [])
  if (lines.length > 1) return lines.map(pointFrom)
  const list = namedList.exec(brief)?.[1]
  if (!list || factsIn(list).length > 0) return []
  const items = list.split(/, (?:and |und )?| (?:and|und|&) /i).map((item) => item.trim())
  // "…, 4 slides, bold": how it's to be made is no part of what it's about.
  const named = items.filter((item) => !isWish.test(item))
  return named.length > 2 && named.every((item) => item.split(' ').length < 8) ? named.map(pointFrom) : []
}

function pointFrom(item: string): PlanTexts['points'][number] {
  const [title, ...text] = item.split(/: | [–—-] /)
  return { title: capitalised(title.trim()), text: capitalised(text.join(' – ').trim()) }
}

/** A whole list is what it's about, not its first word. */
export function listed(brief: string, first: string): string {
  const list = namedList.exec(brief)?.[1] ?? ''
  return list.startsWith(first) && list.split(' ').length <= longestName ? list : first
}

const longestName = 6
