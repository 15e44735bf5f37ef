import { setupFactsOf } from 'configurations'
import type { Design, DesignTab, Time } from 'renderer/bridge'

type WithTabs = Pick<Design, 'tabs'>

/** Shared by all answers of "nothing", so that a memoised view sees the same list between two pushes. */
const none: readonly DesignTab[] = []

export const openTabs = (design: WithTabs | null | undefined): readonly DesignTab[] =>
  design?.tabs?.filter((tab) => !tab.closedAt) ?? none

/** Latest closed first. */
export const closedTabs = (design: WithTabs): readonly DesignTab[] =>
  (design.tabs ?? none).filter(isClosed).sort((a, b) => b.closedAt - a.closedAt)

const isClosed = (tab: DesignTab): tab is DesignTab & { readonly closedAt: Time } => !!tab.closedAt

/** What kind of document a setup makes, in one or two words. */
export function setupKindLabel({ config, designType }: Pick<DesignTab, 'config' | 'designType'>): string {
  const label = setupFactsOf(config)?.label
  return !label || (label === 'Post' && designType === 'print') ? 'Design' : label
}

export const tabKindLabel = (tab: DesignTab): string => (tab.kind === 'style' ? 'Style' : setupKindLabel(tab))

export const tabName = (tab: DesignTab): string => tab.name || tab.documentName || tabKindLabel(tab)

/** Puts the moved tab where the target stood. Nothing to change gives back the same list. */
export function reorderTabIds(ids: readonly string[], moved: string, target: string): readonly string[] {
  const place = ids.indexOf(target)
  if (moved === target || place < 0 || !ids.includes(moved)) return ids
  return ids.filter((id) => id !== moved).toSpliced(place, 0, moved)
}

/** The open tab that many steps further, around the end. */
export function cycleTabId(design: WithTabs, tabId: string | null | undefined, step: 1 | -1): string | null {
  const ids = openTabs(design).map((tab) => tab.id)
  const index = ids.indexOf(tabId ?? '')
  return ids[index < 0 ? 0 : (index + step + ids.length) % ids.length] ?? null
}

/** A style's own conversation has the style's tab alone; before it has tabs, its style tells. */
export function isStyleConversation({ tabs, brandKitId }: Pick<Design, 'tabs' | 'brandKitId'>): boolean {
  const [tab, ...others] = tabs ?? []
  if (!tab) return typeof brandKitId === 'string'
  return others.length === 0 && tab.kind === 'style' && !!tab.styleId
}

export const styleTabOf = (design: WithTabs, styleId: string | null | undefined): DesignTab | undefined =>
  styleId ? openTabs(design).find((tab) => tab.kind === 'style' && tab.styleId === styleId) : undefined
