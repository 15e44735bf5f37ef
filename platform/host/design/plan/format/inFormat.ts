import type { DesignPlan, Format, TextGroup } from '../DesignPlan'
import { gathered, spread } from '../texts/groups'
import { fillers } from '../texts/textsFrom'

/** The same words, colours and pictures in another format. */
export function inFormat(plan: DesignPlan, format: Format): DesignPlan {
  return {
    ...plan,
    shirt: undefined,
    seconds: undefined,
    sounds: undefined,
    ...format,
    texts: { ...plan.texts, groups: groupsFor(plan, format) },
  }
}

function groupsFor({ setup, pages, texts }: DesignPlan, format: Format): readonly TextGroup[] {
  const count = format.pages.length
  if (setup === format.setup && pages.length === count) return texts.groups
  const given = gathered(texts)
  return given.length > 0
    ? spread(given, format.setup, count)
    : fillers({ ...texts, brief: texts.headline }, format.setup, count)
}
