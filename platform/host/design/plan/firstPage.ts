/*
 * Picks the page at index 0, needing only the plan's pages.
 */
import { itemAt } from 'basics/lists'
import type { DesignPlan, PlanPage } from './DesignPlan'

export const firstPage = ({ pages }: Pick<DesignPlan, 'pages'>): PlanPage => itemAt(pages, 0)
