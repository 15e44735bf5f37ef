/*
 * Draws an `hr` that tells assistive technology its direction; the orientation is set after the
 * other attributes, so an `aria-orientation` among them has no effect.
 */
import { classNames } from 'basics/react'
import type { ComponentPropsWithRef } from 'react'
import styles from './Separator.module.css'

interface SeparatorProps extends ComponentPropsWithRef<'hr'> {
  readonly orientation?: 'horizontal' | 'vertical'
}

/** A thin line between groups of things. */
export const Separator = ({ orientation = 'horizontal', className, ...attributes }: SeparatorProps) => (
  <hr {...attributes} aria-orientation={orientation} className={classNames(styles.block, className)} />
)
