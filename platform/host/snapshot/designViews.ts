/*
 * Turns a stored design into the two shapes that the window reads: a full view through one tab,
 * with messages and scene, and a summary for lists. Both build on the same common part, which
 * mixes fields of the design with those of the tab. Summaries are remembered for each record, so
 * they may depend on nothing but the design; the full view is made anew because its scene text
 * comes from outside.
 */
import type { Design, DesignSummary, DesignTab } from 'renderer/bridge'
import { found } from '../store/Draft'
import { lostFileMessage } from '../store/lostFileMessage'
import type { StoredDesign, StoredTab } from '../store/records'
import { tabThumbnail } from './addresses'
import { derived } from './derived'

export type SceneText = (design: StoredDesign, tab: StoredTab) => string | null

export function tabOf(design: StoredDesign, tabId: string | null | undefined): StoredTab {
  return found(
    design.tabs.find(({ id }) => id === tabId),
    'tab',
  )
}

export const workingTab = (design: StoredDesign) => tabOf(design, design.workingTabId)

/**
 * Closed tabs stay in the record with their closing time. They don't count here, but commonView
 * still passes them on in its tabs.
 */
export const openTabs = ({ tabs }: StoredDesign) => tabs.filter(({ closedAt }) => closedAt === undefined)

/** A design as the window reads it, seen through one of its tabs: the working one unless another is asked for. */
export function designView(design: StoredDesign, sceneText: SceneText, tabId = design.workingTabId): Design {
  const tab = tabOf(design, tabId)
  const scene = sceneText(design, tab)
  // Null is normal for a tab that records no scene. If it does record one, the file is lost, and
  // that message takes the place of the design's own error.
  const isLost = tab.scene && scene === null
  const view = commonView(design, tab)
  return { ...view, messages: design.messages, scene, error: isLost ? lostFileMessage : view.error }
}

/** A design in lists. */
export const summaryOf = derived((design: StoredDesign): DesignSummary => {
  const open = openTabs(design)
  // every() is true for an empty list, so without the length check a design whose tabs are all
  // closed would pass as a style.
  const isStyle = open.length > 0 && open.every(({ kind }) => kind === 'style')
  // This kind replaces the one from commonView, which looks at one tab: with a style and another
  // kind of tab open, the list says null even if the style is the working tab.
  return { ...commonView(design, workingTab(design)), kind: isStyle ? 'brand' : null, tabCount: open.length }
})

/**
 * The workingTabId given out is the tab that the design is seen through, which may differ from the
 * stored one; selectedTabId stays the design's own.
 */
function commonView(design: StoredDesign, tab: StoredTab): Omit<Design, 'scene' | 'messages'> {
  const isStyle = tab.kind === 'style'
  // Another format is made in one go.
  const [, ...others] = tab.from ? [] : (tab.plan?.pages ?? [])
  // The first planned page is left out above: a plan of three pages gives two plannedPages and
  // multiPage true, a plan of one gives none and false.
  return {
    id: design.id,
    title: design.title,
    documentName: tab.documentName,
    kind: isStyle ? 'brand' : null,
    brandKitId: isStyle ? tab.styleId : null,
    designBrandId: tab.designBrandId,
    revision: tab.revision,
    config: tab.config,
    designType: tab.designType,
    jobId: tab.jobId,
    designUri: tab.designUri,
    designTrashedAt: tab.designTrashedAt,
    designMode: design.designMode,
    modelKey: design.modelKey,
    workflowPhase: phaseOf(design, tab),
    tabs: design.tabs.map((each) => tabView(design, each)),
    selectedTabId: design.selectedTabId,
    workingTabId: tab.id,
    review: tab.review,
    questionnaire: design.questionnaire,
    approvals: tab.approvals ?? {},
    plannedPages: others.map(({ name, width, height }) => ({ label: name, width, height })),
    multiPage: others.length > 0,
    error: design.error,
    attachedFolders: design.attachedFolders,
    thumbnail: tab.thumbnail && tabThumbnail(design.id, tab.id, tab.thumbnail.revision),
    thumbnailRevision: tab.thumbnail?.revision,
    pinned: design.pinned,
    createdAt: design.createdAt,
    updatedAt: design.updatedAt,
    lastMessageAt: design.lastMessageAt,
  }
}

function tabView(design: StoredDesign, tab: StoredTab): DesignTab {
  return {
    id: tab.id,
    kind: tab.kind,
    name: tab.name,
    documentName: tab.documentName,
    config: tab.config,
    designType: tab.designType,
    jobId: tab.jobId,
    styleId: tab.styleId,
    designBrandId: tab.designBrandId,
    review: tab.review,
    from: tab.from,
    openedBy: tab.openedBy,
    handover: tab.handover ?? false,
    unseen: tab.unseen ?? false,
    designUri: tab.designUri,
    workflowPhase: phaseOf(design, tab),
    revision: tab.revision,
    thumbnailRevision: tab.thumbnail?.revision,
    tile: tab.thumbnail?.file,
    updatedAt: tab.updatedAt,
    closedAt: tab.closedAt,
  }
}

/** The phase opens the design panel, so it speaks of designs being built, never of plain answers. */
function phaseOf({ turn }: StoredDesign, tab: StoredTab): 'working' | 'ready' | '' {
  // Building wins over an existing scene, so a tab that is being rebuilt says "working", not
  // "ready". Other tabs of the design are unaffected by the turn.
  if (turn?.builds && turn.tabId === tab.id) return 'working'
  return tab.scene ? 'ready' : ''
}
