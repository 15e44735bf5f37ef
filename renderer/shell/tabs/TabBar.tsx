/*
 * Lays out the tabs of a design and holds the one task under way among them. A Tab or a menu entry
 * asks for something, setTask records it, and the next render shows the name field, TabMenu or
 * DeleteTabDialog for that tab. Names, order and selection come in as properties, and the bar asks
 * for changes to them through the action callbacks. Two layout effects work on the DOM after
 * rendering: one rescues a lost focus, the other measures the row and keeps the selected tab in
 * sight.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { type MenuEntry, Picker } from 'renderer/interface'
import type { TabDescriptor } from 'renderer/rules'
import { DeleteTabDialog } from './DeleteTabDialog'
import { Tab } from './Tab'
import { TabMark } from './TabMark'
import { TabMenu } from './TabMenu'
import { type TabActions, tabMenuEntries } from './tabMenuEntries'
import { useTabDrag } from './useTabDrag'
import './tab-bar.css'

export interface TabBarProps extends TabActions {
  readonly tabs: readonly TabDescriptor[]
  /** Most recently closed first. */
  readonly closed?: readonly ClosedTabName[]
  /**
   * Without onUndo the text stands alone, with no button.
   */
  readonly notice?: { readonly text: string; readonly onUndo?: () => void } | null
  /** The element that shows the selected tab. */
  readonly panelId: string
}

interface ClosedTabName {
  readonly id: string
  readonly name: string
}

const noTabs: readonly ClosedTabName[] = []

/** What the person is doing with one tab: renaming it, choosing from its menu, or deleting it. */
type TabTask =
  | { readonly kind: 'rename' | 'delete'; readonly tabId: string }
  | { readonly kind: 'menu'; readonly tabId: string; readonly anchor: HTMLElement }

/** The documents of a design. It only tells what the person wants; the window does it. */
export function TabBar({ tabs, closed = noTabs, notice, panelId, ...actions }: TabBarProps) {
  const bar = useRef<HTMLDivElement>(null)
  const row = useRef<HTMLDivElement>(null)
  // One value for all tabs, so starting a task replaces the one before: two tabs can't be renamed
  // at once, nor a menu stay open beside the dialog.
  const [task, setTask] = useState<TabTask | null>(null)
  const tabIds = tabs.map(({ id }) => id)
  const dragOf = useTabDrag(actions.onMove)
  const selectedId = tabs.find(({ selected }) => selected)?.id
  // The ids are joined into a string because effect dependencies are compared by identity. The
  // array is new on each render and would set up the observer again every time.
  const overflows = useOverflow(row, tabIds.join(), selectedId)
  useFocusLeftInBar(bar, selectedId)
  const endTask = () => setTask(null)

  // Undefined both without a task and when its tab has gone; the check below tells these apart.
  // Setting state while rendering makes React render again at once, and since the task is null by
  // then, it doesn't repeat.
  const taskTab = tabs.find(({ id }) => id === task?.tabId)
  // Whatever was begun with a tab ends when the tab goes.
  if (task && !taskTab) setTask(null)

  const menuEntries = (tab: TabDescriptor) =>
    tabMenuEntries(tab, tabs, actions, {
      // TabMenu calls onClose before it runs an entry, so this comes after the null from endTask
      // and is the value that remains. In the other order the name field would never open.
      rename: () => setTask({ kind: 'rename', tabId: tab.id }),
      confirmDelete: () => setTask({ kind: 'delete', tabId: tab.id }),
    })

  return (
    <div className="tab-bar" ref={bar}>
      <div className="tab-bar-tabs" role="tablist" aria-label="Documents of this design" ref={row}>
        {tabs.map((tab) => (
          <Tab
            key={tab.id}
            tab={tab}
            panelId={panelId}
            actions={actions}
            renaming={task?.kind === 'rename' && task.tabId === tab.id}
            onRenaming={(renaming) => setTask(renaming ? { kind: 'rename', tabId: tab.id } : null)}
            onMenu={(anchor) => menuEntries(tab).length > 0 && setTask({ kind: 'menu', tabId: tab.id, anchor })}
            drag={dragOf(tab.id)}
          />
        ))}
      </div>
      {notice && (
        <div className="tab-bar-notice" role="status" aria-live="off">
          <span className="truncate">{notice.text}</span>
          {notice.onUndo && (
            <button type="button" className="link-button" onClick={notice.onUndo}>
              Undo
            </button>
          )}
        </div>
      )}
      {(overflows || closed.length > 0) && (
        <Picker
          label="All tabs"
          title="All tabs"
          className="tab-bar-menu"
          chevron={false}
          trigger={<CaretDownIcon size={12} weight="bold" />}
          menuLabel="All tabs"
          entries={allTabsEntries(tabs, closed, actions)}
        />
      )}
      {taskTab && task?.kind === 'menu' && (
        <TabMenu
          anchor={task.anchor}
          label={`Actions for ${taskTab.name}`}
          entries={menuEntries(taskTab)}
          onClose={endTask}
        />
      )}
      {taskTab && task?.kind === 'delete' && (
        <DeleteTabDialog name={taskTab.name} onDelete={async () => actions.onDelete?.(taskTab.id)} onClose={endTask} />
      )}
    </div>
  )
}

/**
 * Lists every open tab, then the closed ones if there are any and they can be reopened. The prefix
 * in the keys keeps closed tabs apart from the open ones, whose bare ids serve as keys.
 */
const allTabsEntries = (
  tabs: readonly TabDescriptor[],
  closed: readonly ClosedTabName[],
  { onSelect, onReopen }: TabActions,
): readonly MenuEntry[] => [
  ...tabs.map((tab) => ({
    key: tab.id,
    label: tab.name,
    description: tab.source ?? undefined,
    leading: <TabMark tab={tab} />,
    checked: tab.selected,
    onSelect: () => onSelect(tab.id),
  })),
  ...(closed.length > 0 && onReopen
    ? [
        { type: 'separator' as const, key: 'closed-separator' },
        { type: 'heading' as const, key: 'closed-heading', label: 'Recently closed' },
        ...closed.map(({ id, name }) => ({
          type: 'action' as const,
          key: `reopen-${id}`,
          label: name,
          trailing: <span className="plus-menu-hint">Reopen</span>,
          onSelect: () => onReopen(id),
        })),
      ]
    : []),
]

/** Whoever closes a tab by keyboard, or brings it back, goes on from the one that shows then. */
function useFocusLeftInBar(bar: RefObject<HTMLElement | null>, selectedId: string | undefined): void {
  // Read while the bar is still as the person sees it.
  const held = bar.current?.contains(document.activeElement) ? document.activeElement : null
  // Has no dependencies, since any render may remove the focused element. The focus moves only if
  // it was in the bar, its element has left the document and nothing else has taken it, which
  // shows as the body being active. Closing the focused tab b while a becomes selected thus leads
  // to tab-a, but a dialog that took the focus keeps it.
  useLayoutEffect(() => {
    if (held && !held.isConnected && document.activeElement === document.body)
      document.getElementById(`tab-${selectedId}`)?.focus()
  })
}

/**
 * Whether the row holds more than it shows, measured again with its size and its tabs, which also grow with their names.
 * The selected tab stays in sight meanwhile.
 */
function useOverflow(row: RefObject<HTMLElement | null>, content: string, selectedId: string | undefined): boolean {
  const [overflows, setOverflows] = useState(false)
  useLayoutEffect(() => {
    const { current } = row
    if (!current) return
    const measure = () => {
      // Both widths are rounded to whole pixels, so a difference of one may be mere rounding: 301
      // against 300 is no overflow, 302 is.
      setOverflows(current.scrollWidth > current.clientWidth + 1)
      const tab = selectedId && document.getElementById(`tab-${selectedId}`)
      // With "nearest" nothing scrolls when the tab is already in full view.
      if (tab) tab.scrollIntoView({ block: 'nearest', inline: 'nearest' })
    }
    // Measuring here, before the browser paints, lets the "All tabs" button appear together with
    // the tabs that need it.
    measure()
    const observer = new ResizeObserver(measure)
    // A longer name widens a tab without resizing the row, so the tabs are observed too. These are
    // just the children present now, which is why content is a dependency although the effect
    // doesn't read it.
    for (const element of [current, ...current.children]) observer.observe(element)
    return () => observer.disconnect()
  }, [row, content, selectedId])
  return overflows
}
