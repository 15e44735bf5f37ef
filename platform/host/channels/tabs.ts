/*
 * Selects, opens, closes, copies, renames and orders the tabs of a conversation. Most requests
 * pass a function to `changed`, which prepares the new design and answers with the view of it, all
 * within one `host.change`. Closing and deleting work on the draft themselves and then read the
 * design from it again for the view.
 */
import { paired } from 'basics/lists'
import { copyOfStyle } from '../life/copies'
import { closeTab, deleteTab } from '../life/deletions'
import { Refusal } from '../Refusal'
import { openTabs, tabOf } from '../snapshot/designViews'
import {
  changeDesign,
  type DesignChange,
  newStyleTab,
  newTab,
  openedBeside,
  refuseWhileWorking,
  selecting,
  withTab,
} from '../store/changes'
import type { Draft } from '../store/Draft'
import { newDesignUri } from '../store/designUri'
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
  // Selecting a closed tab is all that reopening does, so both requests share `lookingAt`.
  tabReopen: ({ id, tabId }, context) => changed(context, id, lookingAt(tabId)),
  // Changes nothing: the tab is only passed on to the view.
  tabOpen: ({ id, tabId }, { host }) => host.change((draft) => host.view(draft.design(id), tabId)),
  tabClose: ({ id, tabId }, { host }) =>
    host.change((draft) => {
      closeTab(draft, id, tabId)
      return host.view(draft.design(id))
    }),
  tabDelete: ({ id, tabId }, { host }) =>
    host.change(async (draft) => {
      await deleteTab(host, draft, id, tabId)
      return host.view(draft.design(id))
    }),
  tabDuplicate: ({ id, tabId }, context) =>
    changed(context, id, () => (design) => {
      refuseWhileWorking(design)
      const tab = tabOf(design, tabId)
      if (!tab.scene) throw new Refusal('There is no design in this tab yet.')
      // These belong to the one tab and must not go along into its copy.
      const { id: _, closedAt: _closed, designUri: _uri, review: _review, ...document } = tab
      // The picture goes along only if it shows the current scene. At revision 7 a thumbnail of
      // revision 7 is kept and renumbered to 1, like the copy; one of revision 6 is dropped.
      const thumbnail = tab.thumbnail?.revision === tab.revision ? { ...tab.thumbnail, revision: 1 } : undefined
      // With a uri of its own the copy is a separate file, so changing or deleting one doesn't
      // concern the other.
      return openedBeside(design, tab, newTab({ ...document, revision: 1, thumbnail, designUri: newDesignUri() }))
    }),
  tabDesignWithStyle: ({ id, tabId, like }, context) =>
    changed(context, id, (draft) => (design) => {
      const tab = tabOf(design, tabId)
      const { designType, jobId } = like ?? {}
      // If `like` is given, its style counts even when it has none. Otherwise it is the style that
      // the tab shows or was designed with. One that can't be found any more leaves the new tab
      // without a style.
      const brandId = like ? like.designBrandId : (tab.styleId ?? tab.designBrandId)
      const made = { designType: designType ?? undefined, jobId: jobId ?? undefined }
      return openedBeside(
        design,
        tab,
        newTab({ kind: 'design', designBrandId: draft.findStyle(brandId ?? '')?.id, ...made }),
      )
    }),
  tabDuplicateStyle: ({ id, tabId }, context) =>
    changed(context, id, async (draft) => {
      const design = draft.design(id)
      refuseWhileWorking(design)
      const tab = tabOf(design, tabId)
      const style = await copyOfStyle(context.host.store, draft, draft.style(tab.styleId ?? ''))
      // Works on the design that is passed in, not on the one read before the copy was awaited.
      return (current) => openedBeside(current, tab, newStyleTab(style))
    }),
  // Spaces around the name go. A name of spaces alone becomes undefined, which takes the tab's own
  // name away.
  tabRename: ({ id, tabId, name }, context) =>
    changed(context, id, () => (design) => withTab(design, tabId, { name: name.trim() || undefined })),
  tabReorder: ({ id, order }, context) =>
    changed(context, id, () => (design) => {
      const open = openTabs(design)
      // The order must name each open tab once. Equal length and no tab missing also rule out
      // doubles: with a, b and c open, the order a, a, b lacks c.
      if (order.length !== open.length || !open.every((tab) => order.includes(tab.id)))
        throw new Refusal('The tabs changed meanwhile. Try again.')
      const ordered = order.map((tabId) => tabOf(design, tabId))
      // Maps the tab at each open place to the one that moves there. With a and b open, x closed
      // between them and the order b, a, the result is b, x, a.
      const inPlaceOf = new Map(paired(open, ordered))
      // Closed tabs keep their places among the open ones.
      return { ...design, tabs: design.tabs.map((tab) => inPlaceOf.get(tab) ?? tab) }
    }),
}

const lookingAt = (tabId: string) => (draft: Draft) => {
  // Which tab is selected doesn't by itself call for writing the draft.
  draft.mayStayUnwritten = true
  return selecting(tabId)
}

/**
 * `prepare` may wait or refuse, and `changeDesign` isn't called before it is done. Handlers that
 * need the draft first, as for copying a style, do that work there.
 */
async function changed(
  { host }: ChannelContext,
  id: string,
  prepare: (draft: Draft) => DesignChange | Promise<DesignChange>,
) {
  return host.change(async (draft) => host.view(changeDesign(draft, id, await prepare(draft))))
}
