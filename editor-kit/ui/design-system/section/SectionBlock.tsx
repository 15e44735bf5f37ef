/*
 * Draws a `div` with the block's style around its children, adds the caller's class and passes
 * `data-cy` on to the element.
 */
import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import styles from './SectionBlock.module.css'

interface SectionBlockProps {
  readonly className?: string
  readonly 'data-cy'?: string
  readonly children?: ReactNode
}

/** Rows of a section that belong together. */
export const SectionBlock = ({ className, children, 'data-cy': dataCy }: SectionBlockProps) => (
  <div className={classNames(styles.block, className)} data-cy={dataCy}>
    {children}
  </div>
)
