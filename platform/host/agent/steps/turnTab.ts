/*
 * Finds the tab and the plan that a step works on: the tab of the running turn, or else the
 * working tab.
 */
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { tabOf } from '../../snapshot/designViews'
import { withTab } from '../../store/changes'
import type { StoredDesign } from '../../store/records'

/** The tab that the agent works on. */
export const turnTab = (design: StoredDesign) => tabOf(design, design.turn?.tabId ?? design.workingTabId)

export function planOf(design: StoredDesign): DesignPlan {
  const { plan } = turnTab(design)
  if (!plan) throw new Error('This tab has no plan to build from.')
  return plan
}

/**
 * The merge is shallow: a nested value such as `clips` replaces the former one whole.
 */
export const withPlan = (design: StoredDesign, change: Partial<DesignPlan>): StoredDesign =>
  withTab(design, turnTab(design).id, { plan: { ...planOf(design), ...change } })
