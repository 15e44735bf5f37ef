import type { Design, DesignTab, StyleSummary } from 'renderer/bridge'
import { type DesignType, designTypeOf } from '../designs/designTypes'
import { openTabs, tabKindLabel, tabName } from './tabs'

export type TabMarkKind = 'working' | 'needs' | 'new' | 'unsaved'

/** One open tab as the tab bar shows it. */
export interface TabDescriptor {
  readonly id: string
  readonly name: string
  readonly kind: string
  /** Nothing for a style tab. */
  readonly type: DesignType | null
  /** What the tab was made from. */
  readonly source: string | null
  readonly tooltip: string
  readonly selected: boolean
  readonly mark: TabMarkKind | null
  readonly empty: boolean
  readonly closable: boolean
  /** Only a style tab has them, and is known by them. */
  readonly swatches?: readonly string[]
}

interface TabFlags {
  /** The agent works on the design. */
  readonly working: boolean
  readonly unseen: ReadonlySet<string>
  readonly unsaved: ReadonlySet<string>
}

export function tabDescriptors(
  design: Design,
  flags: TabFlags,
  styles: readonly StyleSummary[] = [],
): readonly TabDescriptor[] {
  const open = openTabs(design)
  return open.map((tab) => {
    const isStyle = tab.kind === 'style'
    const selected = tab.id === design.selectedTabId
    const working = flags.working && tab.id === design.workingTabId
    const from = design.tabs?.find(({ id }) => id === tab.from?.tabId)
    const name = tabName(tab)
    const kind = tabKindLabel(tab)
    return {
      id: tab.id,
      name,
      kind,
      type: isStyle ? null : designTypeOf(tab),
      source: isStyle ? 'Style' : from ? `from ${sourceLabel(from, design.tabs ?? [])}` : null,
      tooltip: [name, kind, ...(from ? [`from ${tabName(from)}`] : [])].join(' · '),
      selected,
      mark: working ? 'working' : markAtRest(tab, selected, flags),
      empty: !isStyle && !tab.designUri && !tab.revision && tab.workflowPhase !== 'ready',
      closable: !working && open.length > 1,
      ...(isStyle && { swatches: styles.find(({ id }) => id === tab.styleId)?.swatches?.slice(0, 4) ?? [] }),
    }
  })
}

function markAtRest(tab: DesignTab, selected: boolean, { unseen, unsaved }: TabFlags): TabMarkKind | null {
  if (tab.review) return 'needs'
  if (selected) return null
  if (tab.unseen || unseen.has(tab.id)) return 'new'
  return unsaved.has(tab.id) ? 'unsaved' : null
}

/** The kind says enough while only one tab is of it. */
function sourceLabel(source: DesignTab, tabs: readonly DesignTab[]): string {
  const kind = tabKindLabel(source)
  return tabs.filter((tab) => tabKindLabel(tab) === kind).length > 1 ? tabName(source) : kind
}
