/*
 * Builds a menu from a list whose entries wrap the buttons that are pressed. The container listens
 * for the arrow keys while the focus is inside it and moves the focus among whatever is tabbable
 * there; the entries themselves only supply roles and attributes.
 */
import { classNames } from 'basics/react'
import { type ComponentPropsWithRef, type ReactNode, useRef } from 'react'
import { tabbable } from 'tabbable'
import { getDeepActiveElement, isFocusInside, isTextEntryElement, useKeyboardShortcuts } from '../keyboard'
import { Heading, type HeadingProps } from '../labels'
import styles from './Menu.module.css'

interface ContainerProps {
  readonly className?: string
  readonly 'aria-label'?: string
  readonly children?: ReactNode
}

function Container({ className, children, ...attributes }: ContainerProps) {
  const list = useRef<HTMLUListElement>(null)

  const step = (by: 1 | -1) => () => {
    const focused = getDeepActiveElement()
    // In a text field the arrow keys belong to the caret, so the focus stays.
    if (!list.current || isTextEntryElement(focused)) return false
    // Looked up at each press, so entries that were added, removed or disabled since the last one
    // are taken into account.
    const stops = tabbable(list.current)
    const index = stops.indexOf(focused as HTMLElement)
    // Without this, an index of -1 would send ArrowDown to the first stop and ArrowUp to the last
    // but one.
    if (index < 0) return false
    // `at` counts negative indexes from the end: of three stops, up from the first gives -1, the
    // last, and down from the last gives 3 % 3 = 0.
    stops.at((index + by) % stops.length)?.focus()
  }
  const when = () => isFocusInside(list)
  useKeyboardShortcuts([
    {
      keys: 'ArrowDown',
      description: 'Move focus to the next tabbable menu item, wrapping around',
      when,
      run: step(1),
    },
    {
      keys: 'ArrowUp',
      description: 'Move focus to the previous tabbable menu item, wrapping around',
      when,
      run: step(-1),
    },
  ])

  return (
    // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: a menu is a list of things to do.
    <ul {...attributes} ref={list} role="menu" className={classNames(styles.block, className)}>
      {children}
    </ul>
  )
}

const Item = (attributes: ComponentPropsWithRef<'li'>) => (
  // biome-ignore lint/a11y: what one presses, and what takes the focus, is the button inside.
  <li role="menuitem" {...attributes} />
)

/**
 * The role reaches `Item` among its attributes, which are spread after its own `menuitem` and so
 * replace it.
 */
const ItemCheckbox = ({ checked, ...attributes }: ComponentPropsWithRef<'li'> & { readonly checked?: boolean }) => (
  <Item role="menuitemcheckbox" aria-checked={checked} {...attributes} />
)

const MenuHeading = ({ level = 2, className, ...attributes }: HeadingProps) => (
  <Heading {...attributes} level={level} className={classNames(styles.heading, className)} />
)

/** A list of things to do, walked through by the arrow keys. */
export const Menu = { Container, Item, ItemCheckbox, Heading: MenuHeading }
