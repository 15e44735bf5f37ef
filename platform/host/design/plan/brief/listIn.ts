import type { PlanTexts } from '../DesignPlan'
import { bothSides } from '../format/paper'
import { colorsWished } from '../look/palettes'
import { themeIn } from '../look/themes'
import { anyOf } from './briefText'
import { factsIn } from './factsIn'
import { capitalised } from './phrases'

const listLine = /^(?:[-–•*]|\d{1,2}[.)]) ?(.{1,160})$/
/** "three stretches: neck, shoulders and back", "on espresso, filter and cold brew" */
const namedList =
  /(?:(?<!\d): ?|(?<!\p{L})(?:on|about|über|covering|has|have|includes?|including|features?|hat|mit den themen) )((?:[^,.:;!?\n]{2,40}, ){1,8}[^,.:;!?\n]{2,40}?(?:,? (?:and|und|&) [^,.:;!?\n]{2,40})?)(?=(?<!\d)\.|[;!?\n]|$)/iu
/** How something is to be made, rather than what it's about. */
export const isWish = anyOf(
  'type|colou?rs?|style|font|slides?|cards?|pages?|seconds?|calm|bold|modern|farben?|seiten?|folien|dark|please|bitte',
)

/** What a brief lists is what the further pages are about, one after the other. */
export function listIn(brief: string): PlanTexts['points'] {
  const lines = numbered(brief)
    .split('\n')
    .flatMap((line) => listLine.exec(line.trim())?.[1] ?? [])
  if (lines.length > 1) return lines.map(pointFrom)
  const [said, list] = namedList.exec(brief) ?? []
  return said && list && factsIn(said).length === 0 ? pointsFrom(list, 8) : []
}

/** "1. Juli" */
const dayOfMonth = /\d\. ?(?:jan|feb|mär|apr|mai|jun|jul|aug|sep|okt|nov|dez)/iu

/** "1. Too often 2. Too cold": a line for each. */
const numbered = (brief: string) =>
  /(?:^|\s)1[.)] ?\p{L}[^\n]* 2[.)] ?\p{L}/u.test(brief) && !dayOfMonth.test(brief)
    ? brief.replace(/ (?=\d{1,2}[.)] ?\p{L})/gu, '\n')
    : brief

/** Between two things that are told one after the other. Numbers have dots of their own. */
const tellingEnds = /[.;!?,](?= |$)|\n/

/** What a series goes through, one page after the other. A talk may only name it at its end: "…, problem, solution, team". */
export function topicsIn(brief: string, isTalk: boolean): PlanTexts['points'] {
  const list = listIn(brief)
  if (list.length > 0 || !isTalk) return list
  const [, ...told] = brief.split(tellingEnds).map((part) => part.trim())
  const points = told.filter((part) => part.length > 1 && part.length < 60 && !isLook(part))
  return points.length > 2 ? points.map(pointFrom) : []
}

/** Whether this says how something is to be made, in whatever words. */
export const isLook = (item: string): boolean =>
  isWish.test(item) || bothSides.test(item) || !!colorsWished(item) || !!themeIn(item)

function pointsFrom(list: string, mostWords: number): PlanTexts['points'] {
  const items = list.split(/, (?:and |und )?| (?:and|und|&) /i).map((item) => item.trim())
  // "…, 4 slides, bold": how it's to be made is no part of what it's about.
  const wanted = items.filter((item) => !isWish.test(item) && !/^tel$/i.test(item))
  const named = wanted.slice(0, wanted.findLastIndex((item) => !isLook(item)) + 1)
  return named.length > 2 && named.every((item) => item.split(' ').length < mostWords) ? named.map(pointFrom) : []
}

function pointFrom(item: string): PlanTexts['points'][number] {
  const [title, ...text] = item.split(/: | [–—-] /)
  return {
    title: capitalised(title.trim().replace(/^(?:an?|eine?n?) /i, '')),
    text: capitalised(text.join(' – ').trim()),
  }
}

/** A whole list is what it's about, not its first word. */
export function listed(brief: string, first: string): string {
  const list = namedList.exec(brief)?.[1] ?? ''
  return list.startsWith(first) && list.split(' ').length <= longestName ? list : first
}

const longestName = 6
