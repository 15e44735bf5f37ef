import type { Design, Snapshot, StyleProgress } from 'renderer/bridge'
import { shownDesign } from 'renderer/editor'
import { useWideLayout } from 'renderer/interface'
import { lastMessageIsBrief, styleTabPanels, type TabPanels } from 'renderer/rules'
import { useSnapshot, useStudio } from './StudioContext'
import { useWatched } from './Watched'

const noPanels: TabPanels = { panel: false, editor: false, warm: false, style: false }

/** How far the reading of the style that this tab shows has come. */
export const styleProgressOf = ({ styleProgress }: Snapshot, { id, workingTabId }: Design): StyleProgress | undefined =>
  styleProgress[id]?.[workingTabId ?? '']

/** What stands beside the conversation, when the workspace shows the active design through the tab opened in it. */
export function workspacePanels(snapshot: Snapshot, opened: Design | null): TabPanels {
  const { active, busy } = snapshot
  const shown = shownDesign(active, opened)
  if (!active || !shown) return noPanels
  const severalTabs = (active.tabs?.length ?? 0) > 1
  const panels = styleTabPanels(shown, styleProgressOf(snapshot, shown), severalTabs)
  const isBegun =
    shown.kind !== 'brand' &&
    !shown.scene &&
    (busy || !!active.questionnaire) &&
    lastMessageIsBrief(active.messages ?? [], shown.workingTabId)
  return severalTabs || isBegun ? { ...panels, panel: true } : panels
}

/** A design needs the room: only a wide window shows the sidebar beside it. */
export function useSidebarHidden(): boolean {
  const { navigation, workspace } = useStudio()
  const view = useWatched(navigation.view)
  const opened = useWatched(workspace.openedTab)
  const hasPanel = useSnapshot((snapshot) => workspacePanels(snapshot, opened).panel)
  const isWide = useWideLayout()
  return view === 'Editor' && hasPanel && !isWide
}
