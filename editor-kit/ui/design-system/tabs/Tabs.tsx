/*
 * Builds a row of tabs in which focus and choice are separate: keys move the focus, and pressing a
 * tab chooses it. `Tabs` shares the owner's value and a setter through its context, the list moves
 * the focus among its tabs, and a panel is drawn while its value is the chosen one. A drawn panel
 * reports itself back to `Tabs`, from where its tab learns that it may refer to it.
 */
import { classNames, useDrawnElement, useStableCallback } from 'basics/react'
import { type ComponentPropsWithRef, type ReactNode, useId, useLayoutEffect, useMemo, useState } from 'react'
import { focusable } from 'tabbable'
import { getDeepActiveElement, isFocusInside, type Shortcut, useKeyboardShortcuts } from '../keyboard'
import { mergeRefs } from '../react/mergeRefs'
import { Tab } from './Tab'
import styles from './Tabs.module.css'
import { panelId, TabsContext, tabId, useTabsContext } from './TabsContext'

interface TabsProps {
  readonly children?: ReactNode
  readonly className?: string
  /**
   * A press changes nothing until the owner passes the new value back in here.
   */
  readonly value?: string
  readonly onValueChange?: (value: string) => void
}

/** A row of tabs with the panel of the chosen one. The choice is the owner's. */
export function Tabs({ children, className, value, onValueChange }: TabsProps) {
  const baseId = useId()
  const [mountedPanelValue, setMountedPanelValue] = useState<string>()
  const setValue = useStableCallback((chosen: string) => onValueChange?.(chosen))
  // Stays the same object until one of its parts changes, so a new `onValueChange` alone does not
  // redraw the context's readers. The state setter is not listed because React keeps it stable.
  const context = useMemo(
    () => ({ baseId, value, setValue, mountedPanelValue, setMountedPanelValue }),
    [baseId, value, setValue, mountedPanelValue],
  )
  return (
    <TabsContext value={context}>
      <div className={classNames(styles.block, className)}>{children}</div>
    </TabsContext>
  )
}
Tabs.displayName = 'designsystem/Tabs'
// The functions assigned here stand further down, which works because function declarations are
// hoisted.
Tabs.List = TabList
Tabs.Tab = Tab
Tabs.Panel = TabPanel

/** Where a key takes the focus, from which of how many tabs. */
const moves: readonly [key: string, description: string, target: (index: number, count: number) => number][] = [
  ['ArrowRight', 'Move focus to the next tab, wrapping around', (index, count) => (index + 1) % count],
  ['ArrowLeft', 'Move focus to the previous tab, wrapping around', (index, count) => (index - 1 + count) % count],
  ['Home', 'Move focus to the first tab', () => 0],
  ['End', 'Move focus to the last tab', (_, count) => count - 1],
]

function TabList({ children, className, ref, ...attributes }: ComponentPropsWithRef<'div'> & { 'data-cy'?: string }) {
  const list = useDrawnElement<HTMLDivElement>()
  // A merged ref made anew at each draw would be detached and attached again each time.
  const listRef = useMemo(() => mergeRefs(list, ref), [ref])
  useKeyboardShortcuts(
    moves.map(
      ([keys, description, target]): Shortcut => ({
        keys,
        description,
        // Leaves the arrow keys, Home and End alone while the focus is outside this row.
        when: () => isFocusInside(list),
        run() {
          // `focusable` leaves out disabled tabs but keeps those with a tabIndex of -1, which
          // `tabbable` would drop. With three left, ArrowRight from the last gives (2 + 1) % 3 =
          // 0, and ArrowLeft from the first gives (0 - 1 + 3) % 3 = 2; adding the count keeps the
          // remainder from being negative.
          const tabs = focusable(list.current).filter((element) => element.role === 'tab')
          const index = tabs.indexOf(getDeepActiveElement() as HTMLElement)
          // The focus can be in the row on something other than a tab, from which there is no next
          // one.
          if (index < 0) return false
          tabs[target(index, tabs.length)]?.focus({ preventScroll: true, focusVisible: true } as FocusOptions)
        },
      }),
    ),
  )
  return (
    <div
      aria-orientation="horizontal"
      {...attributes}
      ref={listRef}
      role="tablist"
      className={classNames(styles.list, className)}
    >
      {children}
    </div>
  )
}
TabList.displayName = 'designsystem/Tabs.List'

interface TabPanelProps {
  readonly children?: ReactNode
  readonly className?: string
  readonly value: string
}

/**
 * The contents are unmounted when another tab is chosen, so state inside them is lost. The context
 * is read either way, so a panel outside `Tabs` throws even if it would show nothing.
 */
function TabPanel(props: TabPanelProps) {
  return useTabsContext('Tabs.Panel').value === props.value ? <ShownPanel {...props} /> : null
}
TabPanel.displayName = 'designsystem/Tabs.Panel'

function ShownPanel({ children, className, value }: TabPanelProps) {
  const { baseId, setMountedPanelValue } = useTabsContext('Tabs.Panel')
  // A layout effect settles the tab's `aria-controls` before the browser paints. Going from `a` to
  // `b` ends with `b` mounted; if `b` has no panel, the cleanup leaves undefined and no tab refers
  // to a missing one.
  useLayoutEffect(() => {
    setMountedPanelValue(() => value)
    // The next panel may have been told of already.
    return () => setMountedPanelValue((mounted) => (mounted === value ? undefined : mounted))
  }, [value, setMountedPanelValue])
  return (
    <div
      role="tabpanel"
      id={panelId(baseId, value)}
      aria-labelledby={tabId(baseId, value)}
      className={classNames(styles.panel, className)}
    >
      {children}
    </div>
  )
}
