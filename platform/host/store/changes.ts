import { randomUUID } from 'node:crypto'
import type { DesignVariant } from 'renderer/bridge'
import { isRunning } from '../agent/Turn'
import { Refusal } from '../Refusal'
import { openTabs, tabOf } from '../snapshot/designViews'
import type { Draft } from './Draft'
import type { StoredDesign, StoredStyle, StoredTab } from './records'

/** Small changes of design records that several channels and the agent share. */

export type DesignChange = (design: StoredDesign) => StoredDesign

/** Replaces a design by what a change makes of it. A change that changes nothing stores nothing and so pushes nothing. */
export function changeDesign(draft: Draft, id: string, change: DesignChange): StoredDesign {
  const design = draft.design(id)
  const changed = change(design)
  return changed === design ? design : draft.putDesign({ ...changed, updatedAt: Date.now() })
}

export function withTab(design: StoredDesign, tabId: string, change: Partial<StoredTab>): StoredDesign {
  const tab = tabOf(design, tabId)
  const isSame = Object.entries(change).every(([name, value]) => Object.is(tab[name as keyof StoredTab], value))
  if (isSame) return design
  return {
    ...design,
    tabs: design.tabs.map((each) => (each === tab ? { ...tab, ...change, updatedAt: Date.now() } : each)),
  }
}

/** One of a tab's variants with something changed in it. */
export function withVariant(
  design: StoredDesign,
  tabId: string,
  id: string,
  change: Partial<DesignVariant>,
): StoredDesign {
  const variants = tabOf(design, tabId).variants?.map((each) => (each.id === id ? { ...each, ...change } : each))
  return withTab(design, tabId, { variants })
}

/** The person looks at this tab now. The working tab follows, unless a job works in another one. */
export function selecting(tabId: string): DesignChange {
  return (design) => {
    tabOf(design, tabId)
    const seen = withTab(design, tabId, { unseen: undefined, handover: undefined, closedAt: undefined })
    const workingTabId = design.turn && isRunning(design.turn) ? design.workingTabId : tabId
    if (seen === design && design.selectedTabId === tabId && design.workingTabId === workingTabId) return design
    return { ...seen, selectedTabId: tabId, workingTabId }
  }
}

/** A new tab that the person looks at from now on, and that says where it has come from. */
export function openedBeside(
  design: StoredDesign,
  { id, name, documentName }: StoredTab,
  tab: StoredTab,
): StoredDesign {
  const from = { tabId: id, name: name ?? documentName ?? '' }
  return selecting(tab.id)({ ...design, tabs: [...design.tabs, { ...tab, from }] })
}

/** The open tab beside this one, which takes its place on the screen. */
export function neighbourOf(design: StoredDesign, tabId: string): StoredTab | undefined {
  const open = openTabs(design)
  const place = open.findIndex(({ id }) => id === tabId)
  return open[place + 1] ?? open[place - 1]
}

export function newTab(fields: Partial<StoredTab> & Pick<StoredTab, 'kind'>): StoredTab {
  return { id: randomUUID(), revision: 0, openedBy: 'user', updatedAt: Date.now(), ...fields }
}

/** A style beside a design, or alone in its own conversation. */
export const newStyleTab = (
  { id, name }: Pick<StoredStyle, 'id' | 'name'>,
  fields: Partial<StoredTab> = {},
): StoredTab => newTab({ kind: 'style', styleId: id, documentName: name, styleProgress: { finished: true }, ...fields })

export function newDesign(title: string, tab: StoredTab, fields: Partial<StoredDesign> = {}): StoredDesign {
  const now = Date.now()
  return {
    id: randomUUID(),
    title,
    pinned: false,
    createdAt: now,
    updatedAt: now,
    designMode: 'auto',
    tabs: [tab],
    selectedTabId: tab.id,
    workingTabId: tab.id,
    messages: [],
    attachedFolders: [],
    attachments: [],
    recording: [],
    activity: [],
    permissions: [],
    pageThumbnails: {},
    ...fields,
  }
}

export function refuseWhileWorking({ turn }: StoredDesign): void {
  if (turn && isRunning(turn) && !turn.handedOver) throw new Refusal('The agent is still working on this design.')
}
