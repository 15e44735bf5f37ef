import { classNames } from 'basics/react'
import { type ReactNode, type Ref, useContext } from 'react'
import { Heading } from '../labels'
import { Separator } from '../layout'
import { ThemeContext } from '../theme'
import styles from './Section.module.css'

export interface SectionProps {
  readonly title?: ReactNode
  readonly headingLevel?: number
  readonly headingStart?: number
  /** Stands at the end of the title's row. */
  readonly headingAreaRight?: ReactNode
  readonly className?: string
  readonly classNameContent?: string
  /** Without content the whole section is gone, unless its title is to stay. */
  readonly showHeaderWhenEmpty?: boolean
  readonly children?: ReactNode
  readonly ref?: Ref<HTMLElement>
}

/** A titled part of a panel, set off from the one before. */
export function Section({
  title,
  headingLevel = 1,
  headingStart,
  headingAreaRight,
  className,
  classNameContent,
  showHeaderWhenEmpty = false,
  children,
  ref,
}: SectionProps) {
  const { scale } = useContext(ThemeContext)
  return (
    <section
      ref={ref}
      className={classNames(
        styles.block,
        className,
        scale === 'modern' && styles.modern,
        showHeaderWhenEmpty && styles.showHeaderWhenEmpty,
      )}
    >
      <Separator />
      {title && (
        <Heading className={styles.heading} level={headingLevel} start={headingStart}>
          <span className={styles.headingTitle}>{title}</span>
          {headingAreaRight && <span className={styles.headingArea}>{headingAreaRight}</span>}
        </Heading>
      )}
      <div className={classNames(styles.content, classNameContent, !title && styles.titleless)}>{children}</div>
    </section>
  )
}
