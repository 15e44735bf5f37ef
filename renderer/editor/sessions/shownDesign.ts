import type { Design } from 'renderer/bridge'

/** The design as the workspace shows it: through the tab that the person selected, while the agent works in another one. */
export function shownDesign<Active extends Design | null | undefined>(
  active: Active,
  opened: Design | null | undefined,
) {
  const throughSelectedTab =
    active &&
    opened &&
    active.selectedTabId !== active.workingTabId &&
    opened.id === active.id &&
    opened.workingTabId === active.selectedTabId
  return throughSelectedTab ? opened : active
}
