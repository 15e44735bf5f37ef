import { classNames } from 'basics/react'
import type { ComponentPropsWithRef } from 'react'
import styles from './Heading.module.css'

export interface HeadingProps extends ComponentPropsWithRef<'h1'> {
  /** Counted from the level at which the editor's headings start. */
  readonly level?: number
  readonly start?: number
  readonly typographySize?: 'medium' | 'large'
  /** Up to two lines instead of one. */
  readonly multiline?: boolean
}

export function Heading({
  level = 1,
  start = 1,
  typographySize = 'medium',
  multiline = false,
  className,
  ...attributes
}: HeadingProps) {
  const Element = `h${Math.min(start + level - 1, 6)}` as 'h1'
  return (
    <Element
      {...attributes}
      className={classNames(
        styles.block,
        styles[typographySize],
        multiline ? styles.multiline : styles.singleLine,
        className,
      )}
    />
  )
}
