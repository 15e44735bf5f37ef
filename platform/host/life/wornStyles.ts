import type { Draft } from '../store/Draft'
import type { StoredTab } from '../store/records'

/** A tab wears its style while that is there, and once more when it is back from the trash. */
export function wearing(draft: Draft, tab: StoredTab): StoredTab {
  const meant = tab.designBrandId ?? tab.missedBrandId
  const worn = meant && draft.findStyle(meant)?.id
  return worn === tab.designBrandId ? tab : { ...tab, designBrandId: worn, missedBrandId: worn ? undefined : meant }
}

/** After styles have gone or come. Nobody has edited these designs, so their times stay. */
export function dressAnew(draft: Draft): void {
  for (const design of draft.allDesigns()) {
    const tabs = design.tabs.map((tab) => wearing(draft, tab))
    if (tabs.some((tab, place) => tab !== design.tabs[place])) draft.putDesign({ ...design, tabs })
  }
}
