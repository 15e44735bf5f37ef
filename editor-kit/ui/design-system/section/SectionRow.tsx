/*
 * Puts its children in a styled `div` that gets the modern style as well when the scale of the
 * surrounding theme is 'modern'. The caller's class is added last, and `data-cy` goes to the
 * element.
 */
import { classNames } from 'basics/react'
import { type ReactNode, useContext } from 'react'
import { ThemeContext } from '../theme'
import styles from './SectionRow.module.css'

interface SectionRowProps {
  readonly className?: string
  readonly 'data-cy'?: string
  readonly children?: ReactNode
}

/** A property of an inspector's section: its label and its controls. */
export function SectionRow({ className, children, 'data-cy': dataCy }: SectionRowProps) {
  const { scale } = useContext(ThemeContext)
  return (
    <div className={classNames(styles.block, scale === 'modern' && styles.modern, className)} data-cy={dataCy}>
      {children}
    </div>
  )
}
