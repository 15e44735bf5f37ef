import { classNames } from 'basics/react'
import type { ComponentPropsWithRef } from 'react'
import styles from './ElementStack.module.css'

interface ElementStackProps extends ComponentPropsWithRef<'div'> {
  /** The topmost element shows only for the pointer and the focus, in place of the others. */
  readonly revealLastOnHover?: boolean
}

/** Lays its children over each other. */
export const ElementStack = ({ revealLastOnHover = false, className, ...attributes }: ElementStackProps) => (
  <div {...attributes} className={classNames(styles.block, revealLastOnHover && styles.revealLastOnHover, className)} />
)
ElementStack.displayName = 'designsystem/ElementStack'
