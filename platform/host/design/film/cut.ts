import type { DesignPlan } from '../plan/DesignPlan'

/** A stretch of a film, in seconds from its page's beginning. */
export interface Stretch {
  readonly from: number
  readonly seconds: number
}

export interface Shot extends Stretch {
  /** Which of the design's pictures it shows. */
  readonly picture: number
}

/** Of a film's page whose brief names no length. */
export const usualSeconds = 10

/** How long one picture takes to give way to the next, where there is time. */
const passage = 0.5

const mostShots = 10
/** Somebody who wants scenes looks at each for longer. */
const shotSeconds = ({ setup }: Pick<DesignPlan, 'setup'>) => (setup === 'video-scenes' ? 5 : 3.5)

/** How a page of a film is cut: neighbours overlap while one gives way to the next, and the last ends with the film. */
export function cutOf(plan: Pick<DesignPlan, 'setup' | 'seconds' | 'shots'>, page: number): readonly Shot[] {
  const { seconds = usualSeconds } = plan
  const { shots: count = Math.min(mostShots, Math.max(1, Math.round(seconds / shotSeconds(plan)))) } = plan
  // No clip is on its way for more than half of its time.
  const overlap = Math.min(passage, seconds / (count + 1))
  const length = (seconds + (count - 1) * overlap) / count
  return Array.from({ length: count }, (_, index) => ({
    picture: page * count + index,
    from: index * (length - overlap),
    seconds: length,
  }))
}

/** How long a shot is seen together with the one before it. */
export function overlapBefore(shots: readonly Stretch[], index: number): number {
  const [before, shot] = [shots[index - 1], shots[index]]
  return before && shot ? before.from + before.seconds - shot.from : 0
}

/** The same film in so many seconds: each of its pictures is there for longer, or not as long. */
export const withLength = (plan: DesignPlan, seconds: number): DesignPlan => ({
  ...plan,
  seconds: seconds / plan.pages.length,
  shots: cutOf(plan, 0).length,
})
