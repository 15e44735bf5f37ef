/*
 * Declares what a tab bar can be asked to do and builds the context menu of one tab from it. An
 * entry appears only when its callback was given and its condition on the tab holds.
 */
import type { MenuEntry } from 'renderer/interface'
import type { TabDescriptor } from 'renderer/rules'

/** What can be done with a tab. An action that isn't given is not offered. */
export interface TabActions {
  readonly onSelect: (tabId: string) => void
  /**
   * The name comes trimmed, and it is empty if the person cleared the field.
   */
  readonly onRename?: (tabId: string, name: string) => void
  readonly onClose?: (tabId: string) => void
  readonly onCloseOthers?: (tabId: string) => void
  /**
   * Offered in the "All tabs" list rather than in the context menu, since a closed tab has none.
   */
  readonly onReopen?: (tabId: string) => void
  readonly onDuplicate?: (tabId: string) => void
  readonly onDesignWithStyle?: (tabId: string) => void
  readonly onDuplicateStyle?: (tabId: string) => void
  /** Rejects with what the person reads in the dialog. */
  readonly onDelete?: (tabId: string) => Promise<unknown>
  /**
   * Dragging tab a onto tab c calls this with a, then c.
   */
  readonly onMove?: (tabId: string, targetId: string) => void
}

/**
 * Renaming needs a name and deleting a confirmation, so their entries open that step instead of
 * acting at once.
 */
interface Starts {
  readonly rename: () => void
  readonly confirmDelete: () => void
}

/** The context menu of a tab among its neighbours. */
export function tabMenuEntries(
  tab: TabDescriptor,
  tabs: readonly TabDescriptor[],
  actions: TabActions,
  { rename, confirmDelete }: Starts,
): readonly MenuEntry[] {
  const { id, closable, empty, mark } = tab
  // An empty swatch list is truthy and makes the tab a style as well.
  const isStyle = !!tab.swatches
  const idle = mark !== 'working'
  // Gives a list of one entry or none, so that the result can be spread without gaps.
  const action = (
    key: string,
    label: string,
    run: ((tabId: string) => void) | undefined,
    holds: boolean,
  ): MenuEntry[] => (run && holds ? [{ type: 'action', key, label, onSelect: () => run(id) }] : [])
  // Shared by the separator and its entry, so that neither shows without the other.
  const canDelete = !!actions.onDelete && !isStyle && closable
  return [
    ...action('rename', 'Rename', actions.onRename && rename, true),
    ...action('duplicate', 'Duplicate into a new tab', actions.onDuplicate, !isStyle && !empty && idle),
    ...action('design-with-style', 'New design with this style', actions.onDesignWithStyle, isStyle),
    ...action('duplicate-style', 'Duplicate as a new style', actions.onDuplicateStyle, isStyle && idle),
    ...action('close', 'Close', actions.onClose, closable),
    ...action(
      'close-others',
      'Close others',
      actions.onCloseOthers,
      tabs.some((other) => other.id !== id && other.closable),
    ),
    ...(canDelete ? [{ type: 'separator' as const, key: 'delete-separator' }] : []),
    ...action('delete', 'Delete…', confirmDelete, canDelete),
  ]
}
