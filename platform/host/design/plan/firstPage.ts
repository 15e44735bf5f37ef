import type { DesignPlan, PlanPage } from './DesignPlan'

// biome-ignore lint/style/noNonNullAssertion: each plan has a page
export const firstPage = ({ pages }: Pick<DesignPlan, 'pages'>): PlanPage => pages[0]!
