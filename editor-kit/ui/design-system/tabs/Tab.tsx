/*
 * Draws one tab as a button that reads the choice from the context of `Tabs` and reports a press
 * back to it. It keeps no choice of its own: `setValue` asks the owner, and the tab looks selected
 * once the owner's value equals its own. Its id and its panel's are both built from the base id
 * and the value, which lets the two refer to each other.
 */
import { classNames } from 'basics/react'
import { type ComponentPropsWithRef, type ReactNode, useRef } from 'react'
import { drawIcon } from '../icon'
import { Tooltip } from '../tooltip'
import styles from './Tabs.module.css'
import { panelId, tabId, useTabsContext } from './TabsContext'

interface TabProps extends Omit<ComponentPropsWithRef<'button'>, 'value'> {
  /**
   * Has to be unique among its tabs, since the selection and the ids rest on it.
   */
  readonly value: string
  /** An icon's id, or what is drawn in its place. */
  readonly icon?: ReactNode
  readonly tooltip?: string
  /** Something is set behind this tab: a bar under its icon says so. */
  readonly isActive?: boolean
  readonly activeStateColor?: 'default' | 'textVariable'
  readonly isDisabled?: boolean
  readonly 'data-cy'?: string
}

export function Tab({
  children,
  className,
  value,
  icon,
  tooltip,
  isActive = false,
  activeStateColor = 'default',
  isDisabled = false,
  onClick,
  ...attributes
}: TabProps) {
  const tabs = useTabsContext('Tabs.Tab')
  const isSelected = tabs.value === value
  const label = useRef<HTMLSpanElement>(null)
  // Children that are plain text serve as the tooltip when none is given. Other children give
  // none.
  const textLabel = typeof children === 'string' ? children : undefined
  // The Tab key stops at the selected tab alone, and the list's keys reach the others.
  // `aria-controls` is left out while this tab's panel is not mounted, so it does not name an id
  // that is missing from the document.
  return (
    <Tooltip label={tooltip || textLabel} cutText={tooltip ? undefined : label}>
      <button
        {...attributes}
        type="button"
        role="tab"
        id={tabId(tabs.baseId, value)}
        aria-selected={isSelected}
        aria-controls={tabs.mountedPanelValue === value ? panelId(tabs.baseId, value) : undefined}
        tabIndex={isSelected ? 0 : -1}
        disabled={isDisabled}
        data-active={isActive}
        className={classNames(
          styles.tab,
          isSelected && styles.selected,
          activeStateColor === 'textVariable' && styles.indicatorTextVariable,
          className,
        )}
        onClick={(event) => {
          // The choice is reported before the caller's own handler runs, so that handler cannot
          // hold it back.
          tabs.setValue(value)
          onClick?.(event)
        }}
      >
        {icon && (
          <span className={styles.iconWrapper}>
            {drawIcon(icon)}
            {isActive && <span className={styles.indicator} />}
          </span>
        )}
        {children && (
          <span ref={label} className={styles.label}>
            {children}
          </span>
        )}
      </button>
    </Tooltip>
  )
}
Tab.displayName = 'designsystem/Tabs.Tab'
