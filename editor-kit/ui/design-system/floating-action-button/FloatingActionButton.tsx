/*
 * Draws a button inside a wrapper that carries the size and the caller's `className`, while the
 * remaining props, `ref` included, go to the button itself. `type` comes after those props, so
 * that it never submits a form around it.
 */
import { classNames } from 'basics/react'
import type { ComponentPropsWithRef, ReactElement } from 'react'
import styles from './FloatingActionButton.module.css'

/**
 * The label is required because the child is typically an icon, which gives the button no name to
 * read out.
 */
interface FloatingActionButtonProps extends ComponentPropsWithRef<'button'> {
  readonly children: ReactElement
  readonly 'aria-label': string
  readonly size?: 'normal' | 'small'
  readonly 'data-cy'?: string
}

/** The round button of a small editor's most important action. */
export function FloatingActionButton({ children, size = 'normal', className, ...props }: FloatingActionButtonProps) {
  return (
    <div className={classNames(styles.block, size === 'small' && styles.small, className)}>
      <button {...props} type="button" className={styles.button}>
        <span>{children}</span>
      </button>
    </div>
  )
}
FloatingActionButton.displayName = 'designsystem/FloatingActionButton'
