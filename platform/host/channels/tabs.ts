import { paired } from 'basics/lists'
import { isRunning } from '../agent/Turn'
import { Refusal } from '../Refusal'
import { openTabs, tabOf } from '../snapshot/designViews'
import {
  changeDesign,
  type DesignChange,
  neighbourOf,
  newStyleTab,
  newTab,
  refuseWhileWorking,
  selecting,
  withTab,
} from '../store/changes'
import type { Draft } from '../store/Draft'
import { newDesignUri } from '../store/designUri'
import type { StoredDesign, StoredTab } from '../store/records'
import { copyOfStyle } from './copyOfStyle'
import type { ChannelContext, Handlers } from './Handlers'

type TabChannels =
  | 'tabSelect'
  | 'tabOpen'
  | 'tabClose'
  | 'tabReopen'
  | 'tabDuplicate'
  | 'tabDesignWithStyle'
  | 'tabDuplicateStyle'
  | 'tabDelete'
  | 'tabRename'
  | 'tabReorder'

export const tabChannels: Handlers<TabChannels> = {
  tabSelect: ({ id, tabId }, context) => changed(context, id, lookingAt(tabId)),
  tabReopen: ({ id, tabId }, context) => changed(context, id, lookingAt(tabId)),
  tabOpen: ({ id, tabId }, { host }) => host.change((draft) => host.view(draft.design(id), tabId)),
  tabClose: ({ id, tabId }, context) =>
    changed(context, id, () => (design) => {
      const closed = withoutShowing(design, tabId)
      return withTab(closed, tabId, { closedAt: Date.now(), unseen: undefined, handover: undefined })
    }),
  tabDelete: ({ id, tabId }, context) =>
    changed(context, id, () => (design) => {
      const isClosed = tabOf(design, tabId).closedAt !== undefined
      const rest = isClosed ? design : withoutShowing(design, tabId)
      return { ...rest, tabs: rest.tabs.filter((tab) => tab.id !== tabId) }
    }),
  tabDuplicate: ({ id, tabId }, context) =>
    changed(context, id, () => (design) => {
      refuseWhileWorking(design)
      const tab = tabOf(design, tabId)
      if (!tab.scene) throw new Refusal('There is no design in this tab yet.')
      const { id: _, closedAt: _closed, designUri: _uri, review: _review, ...document } = tab
      const thumbnail = tab.thumbnail?.revision === tab.revision ? { ...tab.thumbnail, revision: 1 } : undefined
      return opened(design, tab, newTab({ ...document, revision: 1, thumbnail, designUri: newDesignUri() }))
    }),
  tabDesignWithStyle: ({ id, tabId }, context) =>
    changed(context, id, () => (design) => {
      const tab = tabOf(design, tabId)
      return opened(design, tab, newTab({ kind: 'design', designBrandId: tab.styleId ?? tab.designBrandId }))
    }),
  tabDuplicateStyle: ({ id, tabId }, context) =>
    changed(context, id, async (draft) => {
      const design = draft.design(id)
      refuseWhileWorking(design)
      const tab = tabOf(design, tabId)
      const style = await copyOfStyle(context.host.store, draft, draft.style(tab.styleId ?? ''))
      return (current) => opened(current, tab, newStyleTab(style))
    }),
  tabRename: ({ id, tabId, name }, context) =>
    changed(context, id, () => (design) => withTab(design, tabId, { name: name.trim() || undefined })),
  tabReorder: ({ id, order }, context) =>
    changed(context, id, () => (design) => {
      const open = openTabs(design)
      if (order.length !== open.length || !open.every((tab) => order.includes(tab.id)))
        throw new Refusal('The tabs changed meanwhile. Try again.')
      const ordered = order.map((tabId) => tabOf(design, tabId))
      const inPlaceOf = new Map(paired(open, ordered))
      // Closed tabs keep their places among the open ones.
      return { ...design, tabs: design.tabs.map((tab) => inPlaceOf.get(tab) ?? tab) }
    }),
}

const lookingAt = (tabId: string) => (draft: Draft) => {
  draft.mayStayUnwritten = true
  return selecting(tabId)
}

async function changed(
  { host }: ChannelContext,
  id: string,
  prepare: (draft: Draft) => DesignChange | Promise<DesignChange>,
) {
  return host.change(async (draft) => host.view(changeDesign(draft, id, await prepare(draft))))
}

/** A tab that goes leaves its place to its neighbour. The last open one stays, and the one where the agent works. */
function withoutShowing(design: StoredDesign, tabId: string): StoredDesign {
  const neighbour = neighbourOf(design, tabId)
  if (!neighbour) throw new Refusal('The last open tab stays open.')
  if (design.turn?.tabId === tabId && isRunning(design.turn))
    throw new Refusal('The agent is still working in this tab.')
  const turn = design.turn?.tabId === tabId ? undefined : design.turn
  const left = { ...design, turn }
  if (design.selectedTabId === tabId) return selecting(neighbour.id)(left)
  return design.workingTabId === tabId ? { ...left, workingTabId: design.selectedTabId } : left
}

function opened(design: StoredDesign, { id, name, documentName }: StoredTab, tab: StoredTab): StoredDesign {
  const from = { tabId: id, name: name ?? documentName ?? '' }
  return selecting(tab.id)({ ...design, tabs: [...design.tabs, { ...tab, from }] })
}
