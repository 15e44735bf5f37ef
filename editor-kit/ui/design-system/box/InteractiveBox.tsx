/*
 * Wraps content in a div, with spans for an overlay and for interactive elements that differ by
 * class alone. No press handler is added here: those passed to the box go onto its div as they
 * are.
 */
import { classNames } from 'basics/react'
import type { ComponentPropsWithRef, ReactNode } from 'react'
import styles from './InteractiveBox.module.css'

const Overlay = ({ children }: { readonly children?: ReactNode }) => <span className={styles.overlay}>{children}</span>

const InteractiveElement = ({ children }: { readonly children?: ReactNode }) => (
  <span className={styles.interactiveElement}>{children}</span>
)

/** A box that answers a press anywhere as the control in its overlay would. */
export const InteractiveBox = Object.assign(
  ({ className, ...attributes }: ComponentPropsWithRef<'div'>) => (
    <div {...attributes} className={classNames(styles.block, className)} />
  ),
  { Overlay, InteractiveElement, displayName: 'designsystem/InteractiveBox' },
)
