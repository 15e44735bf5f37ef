/*
 * Puts the parts of a number field together in two ready-made forms, a plain line and one between
 * stepper buttons. In both, the root holds the edit and shares it by context, and the parts inside
 * the group draw it. The parts also hang on `NumberField`, for layouts that need another
 * arrangement.
 */
import type { Ref } from 'react'
import { NumberFieldGroup } from './NumberFieldGroup'
import { NumberFieldInput, type NumberFieldInputProps } from './NumberFieldInput'
import { NumberFieldRoot, type NumberFieldRootProps } from './NumberFieldRoot'
import { NumberFieldDecrement, NumberFieldIncrement } from './NumberFieldStepper'
import { NumberFieldPresets } from './presets/NumberFieldPresets'

/**
 * These go to the input element itself, not to the frame around it.
 */
interface InputProps {
  readonly ref?: Ref<HTMLInputElement>
  readonly className?: string
  readonly inputProps?: NumberFieldInputProps
}

export interface NumberFieldProps extends Omit<NumberFieldRootProps, 'children'>, InputProps {
  readonly fitWidthToMax?: boolean
}

/** A line for one number. */
export const NumberField = Object.assign(
  function NumberField({ ref, className, fitWidthToMax, inputProps, ...root }: NumberFieldProps) {
    // What was not picked out above belongs to the root. The named props come after `inputProps`,
    // so a `className` or `ref` given in there gives way to them.
    return (
      <NumberFieldRoot {...root}>
        <NumberFieldGroup>
          <NumberFieldInput {...inputProps} ref={ref} className={className} fitWidthToMax={fitWidthToMax} />
        </NumberFieldGroup>
      </NumberFieldRoot>
    )
  },
  {
    Root: NumberFieldRoot,
    Group: NumberFieldGroup,
    Input: NumberFieldInput,
    Decrement: NumberFieldDecrement,
    Increment: NumberFieldIncrement,
    Presets: NumberFieldPresets,
  },
)

/**
 * `hasStepper` is left out because this form sets it itself.
 */
export interface StepperNumberFieldProps extends Omit<NumberFieldRootProps, 'children' | 'hasStepper'>, InputProps {
  readonly decrementLabel?: string
  readonly incrementLabel?: string
}

/** A number between two buttons that take it down and up. */
export function StepperNumberField({
  ref,
  className,
  inputProps,
  decrementLabel,
  incrementLabel,
  ...root
}: StepperNumberFieldProps) {
  // The flag moves the tooltip from the frame to the input area, as the buttons have their own.
  return (
    <NumberFieldRoot {...root} hasStepper>
      <NumberFieldGroup>
        <NumberFieldDecrement label={decrementLabel} />
        <NumberFieldInput {...inputProps} ref={ref} className={className} />
        <NumberFieldIncrement label={incrementLabel} />
      </NumberFieldGroup>
    </NumberFieldRoot>
  )
}
