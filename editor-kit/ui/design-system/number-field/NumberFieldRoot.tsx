import { useTranslate } from 'editor-kit/ui/translations'
import { type ReactNode, useContext, useRef } from 'react'
import { isFocusInside } from '../keyboard'
import { type NumberFieldControllerProps, useNumberFieldController } from './editing/useNumberFieldController'
import { NumberFieldContext, StepAnnouncementContext } from './NumberFieldContext'

export interface NumberFieldRootProps extends Omit<NumberFieldControllerProps, 'inputRef' | 'onStepped'> {
  readonly name?: string
  /** Drawn after the value, such as `px`. */
  readonly unit?: string
  readonly tooltip?: string
  /** With it a disabled field can still be reached, and says why it is. */
  readonly disabledReason?: string
  /** The name of what is changed here, for the labels that the field makes itself. */
  readonly propertyLabel?: string
  readonly unitWithButtonSpace?: boolean
  readonly children?: ReactNode
}

/** Holds the edit of one number for the parts inside it. */
export function NumberFieldRoot({ children, ...props }: NumberFieldRootProps) {
  const { name, unit, isDisabled = false, disabledReason, placeholder, propertyLabel } = props
  const { hasStepper = false, unitWithButtonSpace = false } = props
  const t = useTranslate()
  const announce = useContext(StepAnnouncementContext)
  const inputRef = useRef<HTMLInputElement>(null)
  const controller = useNumberFieldController({
    ...props,
    inputRef,
    onStepped: (text) => {
      // A focused input is read out by itself.
      if (text && !isFocusInside(inputRef)) announce(unit ? `${text} ${unit}` : text)
    },
  })
  const tooltip = props.tooltip ?? (propertyLabel && t('input.stepper.change', { property: propertyLabel }))
  const context = {
    name,
    unit,
    tooltip,
    isDisabled,
    disabledReason,
    placeholder,
    propertyLabel,
    hasStepper,
    unitWithButtonSpace,
    inputRef,
    controller,
  }
  return <NumberFieldContext value={context}>{children}</NumberFieldContext>
}
