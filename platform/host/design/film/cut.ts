import type { DesignPlan } from '../plan/DesignPlan'
import { usualSeconds } from '../values/secondsIn'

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

type Cut = Pick<DesignPlan, 'setup' | 'pages' | 'seconds' | 'shots'>

/** How many pictures there is time for on a page. */
export const shotsIn = ({ setup, seconds = usualSeconds }: Pick<DesignPlan, 'setup' | 'seconds'>): number =>
  Math.min(mostShots, Math.max(1, Math.round(seconds / (setup === 'video-scenes' ? sceneSeconds : shotSeconds))))

/** How a page of a film is cut: neighbours overlap while one gives way to the next, and the last ends with the film. */
export function cutOf(plan: Cut, page: number): readonly Shot[] {
  const { seconds = usualSeconds, shots: count = shotsIn(plan) } = plan
  // No clip is on its way for more than half of its time.
  const overlap = Math.min(passage, seconds / (count + 1))
  const length = (seconds + (count - 1) * overlap) / count
  return Array.from({ length: count }, (_, index) => ({
    // Whatever comes later, the first pictures stay those of the first shots.
    picture: index * plan.pages.length + page,
    from: index * (length - overlap),
    seconds: length,
  }))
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
  const fitting = Math.max(Math.min(now, Math.floor(seconds / shortestShot)), shotsIn({ ...plan, seconds }))
  return { ...plan, seconds, shots: fitting }
}
