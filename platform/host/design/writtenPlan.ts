import { applyWriting } from 'renderer/style/document'
import type { DesignPlan } from './plan/DesignPlan'
import { businessCardRule, letterheadJob } from './plan/format/briefRules'

/** A plan with its headlines as its style writes them: with a full stop, or none, and in capitals where they have some. Names stay as they are. */
export function writtenPlan(plan: DesignPlan): DesignPlan {
  const { texts, typefaces, jobId } = plan
  const writing = typefaces.letters?.display?.writing
  if (!writing || jobId === letterheadJob || jobId === businessCardRule.jobId) return plan
  const leads = texts.groups.filter(
    ({ page }, at) => page > 0 && texts.groups.findIndex((group) => group.page === page) === at,
  )
  return {
    ...plan,
    texts: {
      ...texts,
      headline: applyWriting(texts.headline, writing),
      groups: texts.groups.map((group) =>
        group.heading && leads.includes(group) ? { ...group, heading: applyWriting(group.heading, writing) } : group,
      ),
    },
  }
}
