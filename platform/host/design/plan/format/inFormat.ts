import type { DesignPlan, Format } from '../DesignPlan'
import { furtherPoints } from '../texts/furtherPoints'

/** The same words, colours and pictures in another format. */
export function inFormat(plan: DesignPlan, format: Format): DesignPlan {
  const points = furtherPoints(plan.texts, plan.pages.length, format.pages.length)
  return {
    ...plan,
    shirt: undefined,
    seconds: undefined,
    sounds: undefined,
    ...format,
    texts: { ...plan.texts, points },
  }
}
