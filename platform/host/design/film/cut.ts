import type { DesignPlan } from '../plan/DesignPlan'
import { mostSeconds, usualSeconds } from '../values/secondsIn'

/** A stretch of a film, in seconds from its page's beginning. */
export interface Stretch {
  readonly from: number
  readonly seconds: number
}

export interface Shot extends Stretch {
  /** Which of the design's pictures it shows. */
  readonly picture: number
}

/** How long one picture takes to give way to the next, where there is time. */
const passage = 0.5

const mostShots = 10
/** Somebody who wants scenes looks at each for longer. */
const [shotSeconds, sceneSeconds] = [3.5, 5]

type Cut = Pick<DesignPlan, 'setup' | 'pages' | 'seconds' | 'shots' | 'pictures' | 'clips'>

/** How many pictures there is time for on a page. */
export const shotsIn = ({ setup, seconds = usualSeconds }: Pick<DesignPlan, 'setup' | 'seconds'>): number =>
  Math.min(mostShots, Math.max(1, Math.round(seconds / (setup === 'video-scenes' ? sceneSeconds : shotSeconds))))

/** How a page of a film is cut: neighbours overlap while one gives way to the next, and the last ends with the film. */
export function cutOf(plan: Cut, page: number): readonly Shot[] {
  const { seconds = usualSeconds, shots: count = shotsIn(plan) } = plan
  // Whatever comes later, the first pictures stay those of the first shots.
  const pictures = Array.from({ length: count }, (_, index) => index * plan.pages.length + page)
  const most = pictures.map((picture) => longestShot(plan, picture))
  // No clip is on its way for more than half of its time.
  const overlap = Math.min(passage, seconds / (count + 1), Math.min(...most) / 2)
  const length = usualLength(most, seconds + (count - 1) * overlap)
  let from = 0
  return pictures.map((picture, index) => {
    const shot = { picture, from, seconds: Math.min(length, most[index] ?? length) }
    from += shot.seconds - overlap
    return shot
  })
}

/** What the person filmed can't be shown for longer than it lasts. */
function longestShot({ pictures, clips }: Pick<Cut, 'pictures' | 'clips'>, picture: number): number {
  const clip = clips?.[pictures[picture] ?? '']
  return clip?.isOwn ? clip.seconds : Number.POSITIVE_INFINITY
}

/** How long every shot is that can be, for all of them to fill this time. */
function usualLength(most: readonly number[], whole: number): number {
  let [left, count] = [whole, most.length]
  for (const each of most.toSorted((a, b) => a - b)) {
    if (each >= left / count) break
    left -= each
    count--
  }
  return count > 0 ? left / count : Number.POSITIVE_INFINITY
}

/** How long a page of a film can get with what the person filmed for it. */
function longestFilm(plan: Cut): number {
  const { shots = shotsIn(plan) } = plan
  const most = Array.from({ length: shots }, (_, index) => longestShot(plan, index * plan.pages.length))
  const overlap = Math.min(passage, Math.min(...most) / 2)
  return most.reduce((sum, each) => sum + each, 0) - (shots - 1) * overlap
}

/** How long a shot is seen together with the one before it. */
export function overlapBefore(shots: readonly Stretch[], index: number): number {
  const [before, shot] = [shots[index - 1], shots[index]]
  return before && shot ? before.from + before.seconds - shot.from : 0
}

/** Shorter pictures nobody can take in. */
const shortestShot = 2

/** The same film in so many seconds, with more pictures where there is time for them, and fewer where there is none. */
export function withLength(plan: DesignPlan, whole: number): DesignPlan {
  const seconds = whole / plan.pages.length
  const now = cutOf(plan, 0).length
  // Nothing is invented beside what the person filmed.
  const wanted = Object.values(plan.clips ?? {}).some(({ isOwn }) => isOwn) ? 1 : shotsIn({ ...plan, seconds })
  const cut = { ...plan, shots: Math.max(Math.min(now, Math.floor(seconds / shortestShot)), wanted) }
  return { ...cut, seconds: Math.min(seconds, longestFilm(cut)) }
}

/** A film of just these pictures and clips: as long as the brief wants it, as a `voice` lasts, or as they need to be taken in. */
export function cutFrom(
  plan: DesignPlan,
  { wanted, voice }: { readonly wanted?: number; readonly voice?: number },
): DesignPlan {
  const { pages, pictures, setup } = plan
  const shots = Math.max(1, Math.floor(pictures.length / pages.length))
  const needed = Math.max(usualSeconds, shots * (setup === 'video-scenes' ? sceneSeconds : shotSeconds))
  const seconds = wanted ?? Math.min(mostSeconds, voice ? Math.ceil(voice) : needed)
  const cut = { ...plan, shots }
  return { ...cut, seconds: Math.min(seconds / pages.length, longestFilm(cut)) }
}
