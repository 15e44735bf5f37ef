/*
 * Builds a navigation list from headers, entries and menus that hang on `TreeView` as its parts.
 * Each header or entry is a list item around one button or link, with a menu beside that control
 * where one is given. The parts hold no state: which one is active comes from the caller, and
 * whether a menu is open is left to the popover.
 */
import { classNames } from 'basics/react'
import type { ComponentPropsWithRef, ReactNode } from 'react'
import { Button } from '../button'
import { drawIcon } from '../icon'
import { Menu } from '../menu'
import { Popover } from '../popover'
import { Tooltip } from '../tooltip'
import styles from './TreeView.module.css'

/**
 * `isActive` here marks the list as a whole; an entry has its own, and neither sets the other.
 */
interface TreeViewProps {
  readonly children?: ReactNode
  readonly isActive?: boolean
  readonly className?: string
}

/** A small list that leads to places: headers and what lies under them, each perhaps with a menu. */
export function TreeView({ children, isActive = false, className }: TreeViewProps) {
  return <ul className={classNames(styles.block, isActive && styles.isGroupActive, className)}>{children}</ul>
}
TreeView.displayName = 'designsystem/TreeView'

interface EntryProps {
  readonly isActive?: boolean
  readonly className?: string
}
interface WithMenu {
  readonly menu?: ReactNode
}
interface WithIcon {
  readonly icon?: ReactNode
}
type ButtonEntry = ComponentPropsWithRef<'button'> & EntryProps
type LinkEntry = ComponentPropsWithRef<'a'> & EntryProps & WithMenu

/**
 * The active mark and the caller's class go on the list item, so they cover the menu as well as
 * the control.
 */
const Entry = ({ kind, isActive, className, children }: EntryProps & { kind?: string; children: ReactNode }) => (
  <li className={classNames(kind, isActive && styles.isActive, className)}>{children}</li>
)

/**
 * The icon's box is drawn even without an icon.
 */
const Content = ({ icon, children }: WithIcon & { readonly children?: ReactNode }) => (
  <>
    <div className={styles.icon}>{drawIcon(icon)}</div> {children}
  </>
)

// `type` and `className` come after the spread, so a caller can't turn this into a submit button.
// The children arrive within `attributes`.
TreeView.HeaderButton = ({ isActive, className, ...attributes }: ButtonEntry) => (
  <Entry kind={styles.header} isActive={isActive} className={className}>
    <button {...attributes} type="button" className={styles.button} />
  </Entry>
)

// The menu is the link's sibling: inside it, a press on the menu would also follow the link.
TreeView.HeaderLink = ({ isActive, className, menu, children, ...attributes }: LinkEntry) => (
  <Entry kind={styles.header} isActive={isActive} className={className}>
    <a {...attributes} className={styles.link}>
      {children}
    </a>
    {menu}
  </Entry>
)

TreeView.HeaderIcon = ({ children, className }: { readonly children?: ReactNode; readonly className?: string }) => (
  <div className={classNames(styles.headerIcon, className)}>{children}</div>
)

// `disabled` is among the attributes and reaches the button alone; a menu beside it still opens.
TreeView.ItemButton = ({
  icon,
  isActive,
  menu,
  className,
  children,
  ...attributes
}: ButtonEntry & WithMenu & WithIcon) => (
  <Entry kind={styles.item} isActive={isActive} className={className}>
    <button {...attributes} type="button" className={styles.button}>
      <Content icon={icon}>{children}</Content>
    </button>
    {menu}
  </Entry>
)

TreeView.ItemLink = ({ icon, isActive, menu, className, children, ...attributes }: LinkEntry & WithIcon) => (
  <Entry kind={styles.item} isActive={isActive} className={className}>
    <a {...attributes} className={styles.link}>
      <Content icon={icon}>{children}</Content>
    </a>
    {menu}
  </Entry>
)

interface MenuProps {
  /**
   * A function gets the means to close the menu, which plain nodes don't.
   */
  readonly children?: ReactNode | ((menu: { readonly onMenuClose: () => void }) => ReactNode)
  /**
   * Serves as the button's name and as its tooltip. As the two are equal, the tooltip adds no
   * description that would be read out twice.
   */
  readonly ariaLabel: string
  readonly isDisabled?: boolean
}

// The popover takes two functions: the first draws what opens it, the second its content.
// `trigger` is spread first, so the props written after it win.
TreeView.Menu = ({ children, ariaLabel, isDisabled }: MenuProps) => (
  <Popover noContentPadding>
    {(trigger) => (
      <Tooltip label={ariaLabel}>
        <Button
          {...trigger}
          variant="plain"
          name="treeViewMenuMore"
          icon="@zelvan/MoreOptionsHorizontal"
          aria-label={ariaLabel}
          isDisabled={isDisabled}
          className={styles.menuButton}
        />
      </Tooltip>
    )}
    {({ closePopover }) => (
      <Menu.Container>
        {typeof children === 'function' ? children({ onMenuClose: closePopover }) : children}
      </Menu.Container>
    )}
  </Popover>
)

TreeView.MenuItem = ({ children }: { readonly children?: ReactNode }) => <Menu.Item>{children}</Menu.Item>
