import type { DesignPlan, Format } from '../DesignPlan'
import { gathered, spread } from '../texts/groups'
import { fillers } from '../texts/textsFrom'

/** The same words, colours and pictures in another format. */
export function inFormat(plan: DesignPlan, format: Format): DesignPlan {
  const { language, headline } = plan.texts
  const given = gathered(plan.texts)
  const count = format.pages.length
  const groups =
    given.length > 0 ? spread(given, format.setup, count) : fillers(headline, language, format.setup, count)
  return {
    ...plan,
    shirt: undefined,
    seconds: undefined,
    sounds: undefined,
    ...format,
    texts: { ...plan.texts, groups },
  }
}
