import type { DesignSummary, DesignTab } from 'renderer/bridge'
import { openTabs } from '../tabs/tabs'

type PictureAddress = (design: DesignSummary, tab: DesignTab) => string | null

const isCurrent = (tab: DesignTab): boolean => tab.thumbnailRevision != null && tab.thumbnailRevision === tab.revision

/** The small picture of a tab. Only the working tab may borrow the design's own. */
function tabTileUrl(design: DesignSummary, tab: DesignTab): string | null {
  if (tab.tile && isCurrent(tab)) return `brisel://tile/${design.id}/${tab.id}/${tab.tile}`
  return tab.id === design.workingTabId ? (design.thumbnail ?? null) : null
}

/** The large picture of a tab, else its small one. */
export const tabThumbnailUrl: PictureAddress = (design, tab) =>
  isCurrent(tab) ? `brisel://tab-thumbnail/${design.id}/${tab.id}?v=${tab.revision}` : tabTileUrl(design, tab)

type MosaicTile = { readonly tabId: string; readonly src: string | null } | { readonly more: number }

export interface MosaicSplit {
  readonly layout: 2 | 3 | 4
  readonly tiles: readonly MosaicTile[]
}

/** How the tabs of a design share its picture: the latest first, what has no room as a number. */
export function mosaicLayout(design: DesignSummary, addressOf: PictureAddress = tabTileUrl): MosaicSplit | null {
  const tabs = [...openTabs(design)].sort((a, b) => (b.updatedAt ?? 0) - (a.updatedAt ?? 0))
  if (tabs.length < 2) return null
  const tile = (tab: DesignTab) => ({ tabId: tab.id, src: addressOf(design, tab) })
  if (tabs.length <= 4) return { layout: tabs.length as 2 | 3 | 4, tiles: tabs.map(tile) }
  return { layout: 4, tiles: [...tabs.slice(0, 3).map(tile), { more: tabs.length - 3 }] }
}
