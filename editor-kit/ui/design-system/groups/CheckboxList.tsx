/*
 * Draws a plain `ul` with `CheckboxList.Item` for its `li` elements. Items bring their own content
 * and the list keeps no state, so checking is up to the children.
 */
import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import styles from './CheckboxList.module.css'

interface CheckboxListProps {
  readonly className?: string
  readonly children?: ReactNode
}

const Item = ({ className, children }: CheckboxListProps) => <li className={className}>{children}</li>

export const CheckboxList = Object.assign(
  ({ className, children }: CheckboxListProps) => <ul className={classNames(styles.block, className)}>{children}</ul>,
  { Item, displayName: 'designsystem/CheckboxList' },
)
