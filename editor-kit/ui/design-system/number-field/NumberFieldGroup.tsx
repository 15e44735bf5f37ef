/*
 * Draws the frame around a field's parts and turns the shared state of the field into class names
 * for the stylesheet. Where there are no steppers, it also carries the field's tooltip.
 */
import { classNames } from 'basics/react'
import type { CSSProperties, ReactNode } from 'react'
import { useContext } from 'react'
import { ThemeContext } from '../theme'
import { Tooltip } from '../tooltip'
import styles from './NumberField.module.css'
import { useNumberFieldContext } from './NumberFieldContext'

/** The frame that the field's parts stand in. */
export function NumberFieldGroup({ children }: { readonly children?: ReactNode }) {
  const field = useNumberFieldContext('NumberField.Group')
  const { scale } = useContext(ThemeContext)
  const { unit, tooltip, hasStepper } = field
  // The unit's length goes to the stylesheet in `ch`, so `px` gives 2ch and no unit 0ch.
  const frame = (
    <div
      className={classNames(
        styles.block,
        field.isDisabled && styles.disabled,
        field.controller.showsPlaceholder && styles.showsPlaceholder,
        unit && styles.withUnit,
        field.unitWithButtonSpace && styles.withButtonSpace,
        scale === 'modern' && styles.modern,
        hasStepper && styles.withStepper,
      )}
      style={{ '--ozm_internal-NumberInput-unitLabel-length': `${unit?.length ?? 0}ch` } as CSSProperties}
    >
      {children}
    </div>
  )
  // With steppers, `NumberFieldInput` puts the tooltip around the input area alone, so that it
  // doesn't overlap those of the buttons.
  if (!tooltip || hasStepper) return frame
  return (
    // Not in the way of what one types, nor of Escape, which discards that.
    <Tooltip label={tooltip} paused={field.controller.isDrafted}>
      {frame}
    </Tooltip>
  )
}
