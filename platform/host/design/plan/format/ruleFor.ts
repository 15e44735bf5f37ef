import { secondsSaid } from '../../values/secondsIn'
import { sizeIn } from '../../values/sizeIn'
import { anyOf } from '../brief/briefText'
import { bothSides, says, sides } from '../brief/vocabulary'
import {
  type BriefRule,
  briefRules,
  calendarRule,
  campaignRule,
  filmRule,
  filmRules,
  occasions,
  podcastRule,
  talkRule,
  usualRule,
} from './briefRules'
import { formatsTogether } from './formatsTogether'
import { kindNames } from './kindNames'

/** The first kind that is named: a poster for a film club is no film. */
function kindOf(told: string): BriefRule | undefined {
  const placed = briefRules.map((rule) => ({ rule, at: told.search(rule.words) })).filter(({ at }) => at >= 0)
  return placed.sort((one, other) => one.at - other.at)[0]?.rule
}

const onWideScreen = anyOf(
  'you ?tube(?! shorts?)|16 ?: ?9|tv|television|projector|fernseher|beamer|bildschirm|monitor|(?:the|our) screen',
)
const wideFilm: BriefRule = {
  ...filmRule,
  size: { width: 1920, height: 1080 },
  jobId: undefined,
  purpose: 'category:social-media/short-video',
}

/**
 * What to make of a brief, by what it tells the agent, and by `all` that it says where that names no kind. Besides the kind that it names, a length makes a film and several formats a campaign; who names nothing
 * but a size wants a page of that size, for paper or for a screen.
 */
export function ruleFor(told: string, all = ''): BriefRule {
  const size = sizeIn(told)
  const occasion = size?.pixels || size?.ratio ? undefined : occasions.find(([words]) => all.search(words) >= 0)?.[1]
  // "He wants a video but I'd rather have a post"
  const named = kindOf(/(?<!\p{L})(?:rather|lieber) (?!not |nicht )(.*)/isu.exec(told)?.[1] ?? '') ?? kindOf(told)
  if (named === usualRule && all.search(podcastRule.words) >= 0) return podcastRule
  const found = named ?? occasion ?? (talkRule.words.test(told) ? talkRule : usualRule)
  const isPage = found.setup === 'vertical-stack' || found.setup === 'horizontal-stack'
  if (filmRules.includes(found) || (secondsSaid.test(told) && isPage && !found.paper))
    return onWideScreen.test(told) || size?.turned === 'landscape'
      ? wideFilm
      : (filmRules.find(({ words }) => told.search(words) >= 0) ?? filmRule)
  if (formatsTogether(told).length > 1 || (isPage && kindNames.severalFormats.test(told))) return campaignRule
  if (found.setup !== 'vertical-stack') return found
  if (found.paper && found !== calendarRule)
    return says(told, bothSides) || sides.every((side) => says(told, side))
      ? { ...found, setup: 'two-sides', pages: 2 }
      : found
  const { paper, pixels, ratio, turned } = size ?? {}
  // A banner of two metres hangs in a shop, and not above a profile.
  if (paper) return { ...found, designType: 'print', jobId: undefined }
  return found === usualRule && (pixels || ratio || turned) ? { ...found, jobId: undefined } : found
}
