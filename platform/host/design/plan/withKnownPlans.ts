import type { StoredTab } from '../../store/records'

type Planned = Partial<Pick<StoredTab, 'plan' | 'scenePlan' | 'beforeAgent'>>

/** Plans once held their texts in six fixed places. A design of that time is read from its scene, as one from elsewhere. */
export function withKnownPlans<Tab extends Planned>(tab: Tab): Tab {
  const isKnown = [tab.plan, tab.scenePlan, tab.beforeAgent?.plan].every(
    (plan) => !plan || Array.isArray(plan.texts.groups),
  )
  return isKnown ? tab : { ...tab, plan: undefined, scenePlan: undefined, beforeAgent: undefined }
}
