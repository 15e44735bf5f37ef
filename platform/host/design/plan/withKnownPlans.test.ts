/*
 * Checks that a tab whose plan groups its texts hands back that very plan, while a single plan in
 * the older shape costs the tab all of its plans.
 */
import { expect, test } from 'vitest'
import type { DesignPlan } from './DesignPlan'
import { planFromMessage } from './planFromMessage'
import { withKnownPlans } from './withKnownPlans'

test('a design keeps its plan, but for one that held its texts in fixed places', () => {
  const plan = planFromMessage('Poster for the jazz night on Friday')
  const former = { ...plan, texts: { headline: 'Jazz night', detail: 'Friday' } } as unknown as DesignPlan
  expect(withKnownPlans({ plan }).plan).toBe(plan)
  // `toEqual` passes over keys that are undefined, so the three emptied fields equal an empty
  // object.
  expect(withKnownPlans({ plan, scenePlan: former })).toEqual({})
})
