/*
 * Wraps controls in one `div` and translates the props into classes and ARIA attributes; the
 * joined look comes from the stylesheet alone. `ButtonGroup` is the same element with fewer
 * options.
 */
import { classNames } from 'basics/react'
import { type ReactNode, type Ref, useContext } from 'react'
import { ThemeContext } from '../theme'
import styles from './SegmentedGroup.module.css'

interface ButtonGroupProps {
  readonly children?: ReactNode
  readonly className?: string
  readonly color?: 'accent' | 'danger'
  readonly orientation?: 'horizontal' | 'vertical'
  readonly dataCy?: string
}

/**
 * What is added here is out of reach for users of `ButtonGroup`, which hands on its own five props
 * and nothing else.
 */
export interface SegmentedGroupProps extends ButtonGroupProps {
  readonly equalWidth?: boolean
  /** `plain` has no outline of its own. */
  readonly variant?: 'regular' | 'plain'
  /** Read out before its controls. */
  readonly label?: string
  readonly ref?: Ref<HTMLDivElement>
}

/** Joins controls into one that has several parts. */
export function SegmentedGroup({
  children,
  className,
  color,
  orientation = 'horizontal',
  dataCy,
  equalWidth = false,
  variant = 'regular',
  label,
  ref,
}: SegmentedGroupProps) {
  const { scale } = useContext(ThemeContext)
  // The role depends on the label: without one there is neither a role nor a name, and the `div`
  // stays a plain container for assistive technology.
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: for the styles and tests of hosts.
    <div
      ref={ref}
      role={label && 'group'}
      aria-label={label}
      aria-orientation={orientation}
      data-cy={dataCy}
      className={classNames(
        styles.block,
        styles[orientation],
        styles[variant],
        color && styles[color],
        equalWidth && styles.equalWidth,
        scale === 'modern' && styles.modern,
        className,
      )}
    >
      {children}
    </div>
  )
}

/**
 * An omitted `orientation` is handed on as undefined, for which the default `horizontal` still
 * applies.
 */
export const ButtonGroup = ({ color, orientation, dataCy, className, children }: ButtonGroupProps) => (
  <SegmentedGroup color={color} orientation={orientation} dataCy={dataCy} className={className}>
    {children}
  </SegmentedGroup>
)
