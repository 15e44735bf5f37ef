import type { DesignPlan, Format, TextGroup } from '../DesignPlan'
import { gathered, spread } from '../texts/groups'
import { slotsIn } from './planPages'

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
  // Pages that have gone leave their words in the plan.
  const isThere = ({ page }: TextGroup) => pages.some(({ slot }, index) => (slot ?? index) === page)
  return setup === format.setup && pages.length === format.pages.length
    ? texts.groups
    : spread(
        gathered({ ...texts, groups: texts.groups.filter(isThere) }),
        texts.language,
        format.setup,
        slotsIn(format.pages),
      )
}
