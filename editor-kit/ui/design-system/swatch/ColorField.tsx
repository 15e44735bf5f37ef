/*
 * Draws a spot of colour, either as a box that can hold children or as a button to press. Both
 * share one style block and put `color` straight into the CSS background, so gradients work as
 * well as single colours, and without a colour the style sheet decides.
 */
import { classNames } from 'basics/react'
import type { ComponentPropsWithRef, ReactNode } from 'react'
import styles from './ColorField.module.css'

interface ColorFieldProps {
  /** Any background of a style sheet. */
  readonly color?: string
  readonly small?: boolean
  readonly className?: string
  readonly children?: ReactNode
}

/** A round spot of colour. */
export const ColorField = ({ color, small = false, className, children }: ColorFieldProps) => (
  <div className={classNames(styles.block, small && styles.small, className)} style={{ background: color }}>
    {children}
  </div>
)
ColorField.displayName = 'designsystem/ColorField'

type ButtonAttributes = Pick<ComponentPropsWithRef<'button'>, 'ref' | 'onClick' | 'name' | 'aria-label'>

interface ColorFieldButtonProps extends Omit<ColorFieldProps, 'small'>, ButtonAttributes {
  readonly isDisabled?: boolean
  readonly 'data-cy'?: string
}

/**
 * `disabled`, `className` and `style` stand after the spread, so what a caller passes on cannot
 * replace them.
 */
export const ColorFieldButton = ({ color, className, isDisabled = false, ...attributes }: ColorFieldButtonProps) => (
  <button
    type="button"
    {...attributes}
    disabled={isDisabled}
    className={classNames(styles.block, styles.button, className)}
    style={{ background: color }}
  />
)
ColorFieldButton.displayName = 'designsystem/ColorFieldButton'
