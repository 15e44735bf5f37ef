/*
 * Draws a div that code or a press can focus but the Tab key skips; tabIndex and the scope's
 * attribute come after the caller's attributes, which therefore can't replace them.
 */
import { classNames } from 'basics/react'
import type { ComponentPropsWithRef } from 'react'
import styles from './ShortcutScope.module.css'

interface ShortcutScopeProps extends ComponentPropsWithRef<'div'> {
  readonly scope: string
  readonly 'data-cy'?: string
  readonly 'data-ozm-focus-region'?: string
}

/** A region whose keys act while the focus is inside. */
export const ShortcutScope = ({ scope, className, ...attributes }: ShortcutScopeProps) => (
  <div
    {...attributes}
    tabIndex={-1}
    data-shortcut-scope={scope}
    className={classNames(styles.ShortcutScope, className)}
  />
)
