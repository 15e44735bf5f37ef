import type { PlanTexts } from '../DesignPlan'
import { isDish } from './dishesIn'
import { isOpening } from './factsIn'
import { isFigure } from './figuresIn'
import { isOffer } from './offersIn'
import { isSession } from './sessionsIn'

/** Whether a design is there for its facts, one to a line: what a shop offers or a table is served, when it is open, or how much there is of each. */
export const isList = ({ facts }: Pick<PlanTexts, 'facts'>): boolean =>
  rows.some((isOne) => facts.filter(isOne).length > 1)

const rows = [isOffer, isDish, isOpening, isFigure, isSession]

/** Whether a fact is a line of such a list, rather than the day or the price of the whole. */
export const isRow = (fact: string): boolean => rows.some((isOne) => isOne(fact))
