import type { PlanTexts } from './DesignPlan'
import { isOpening } from './factsIn'
import { isOffer } from './offersIn'

/** Whether a design is there for its facts, one to a line: what a shop offers, or when it is open. */
export const isList = ({ facts }: Pick<PlanTexts, 'facts'>): boolean =>
  [isOffer, isOpening].some((isOne) => facts.filter(isOne).length > 1)
