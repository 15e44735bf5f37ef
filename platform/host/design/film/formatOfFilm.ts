import { itemAt } from 'basics/lists'
import { setupFacts } from 'configurations'
import { parsePagePurpose, placementsOfPurpose } from 'configurations/purposes'
import type { DesignPlan, Format, PlanPage } from '../plan/DesignPlan'
import { usualSeconds } from '../values/secondsIn'
import { cutOf, shotsIn } from './cut'

/** A film stays one in another format, wherever films are shown, with its cut, its sounds and its length. */
export function formatOfFilm(plan: DesignPlan, format: Format): Format {
  const wanted = itemAt(format.pages, 0)
  const isForVideos = setupFacts[format.setup].kind === 'film'
  const isShown = showsFilms(wanted)
  if (setupFacts[plan.setup].kind !== 'film' || !(isForVideos || isShown)) return format
  const { width, height } = wanted
  const purpose = isShown ? wanted.purpose : width > height ? 'category:videos' : 'category:social-media/post'
  const isLengthSaid = isForVideos && format.seconds !== undefined && format.seconds !== usualSeconds
  const { setup, designType, sounds } = plan
  const { seconds = usualSeconds } = isLengthSaid ? format : plan
  // It has no more pictures than there is time for, and none that aren't there yet.
  const shots = isLengthSaid ? Math.min(cutOf(plan, 0).length, shotsIn({ setup, seconds })) : plan.shots
  return {
    setup,
    designType,
    jobId: format.jobId,
    pages: plan.pages.map((page) => ({ ...page, width, height, purpose })),
    shirt: undefined,
    seconds,
    sounds,
    shots,
  }
}

/** Not on paper, on slides, or where a picture stands for something. */
function showsFilms({ purpose, ...page }: PlanPage): boolean {
  const parsed = parsePagePurpose(purpose)
  const places = /^(?:social-media\/(?:short-video|story|post|pin)|videos|broadcast)$/
  return parsed?.kind === 'category'
    ? places.test(parsed.id)
    : parsed?.kind === 'placement' && placementsOfPurpose(parsed, page).some(({ category }) => places.test(category))
}
