/*
 * Shows the number field in its various states, with and without steppers. `Plain` and `Stepper`
 * each put a field into a box of fixed width and keep its value in state through `useKept`, so
 * that typing and stepping work as they would with a real owner.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { NumberField, type NumberFieldProps, StepperNumberField, type StepperNumberFieldProps } from '.'

/** Keeps what is written, so that it can be tried. */
function useKept(first?: number | null) {
  // `first` sets the state at the first draw; a later change of it has no effect.
  const [value, setValue] = useState(first)
  // The setter returns nothing, so the new number reaches the field through `value` at the next
  // draw.
  return { value, onWrite: setValue }
}

function Plain({ value, ...props }: Partial<NumberFieldProps>) {
  // `value` is taken out of the props, since the later spread would otherwise cover the kept value
  // with the first one.
  return (
    <div style={{ width: 96 }}>
      <NumberField name="width" {...useKept(value)} inputProps={{ 'aria-label': 'Width' }} {...props} />
    </div>
  )
}

function Stepper({ value, ...props }: Partial<StepperNumberFieldProps>) {
  return (
    <div style={{ width: 128 }}>
      <StepperNumberField
        name="size"
        propertyLabel="size"
        {...useKept(value)}
        inputProps={{ 'aria-label': 'Size' }}
        {...props}
      />
    </div>
  )
}

/**
 * The mixed states give a placeholder and no value, because a placeholder shows just while the
 * value is undefined and the text empty.
 */
export default {
  part: 'NumberField',
  states: {
    regular: <Plain value={1080} />,
    unit: <Plain value={24.5} unit="px" />,
    'room for a button': <Plain value={150} unit="%" unitWithButtonSpace />,
    mixed: <Plain placeholder="Mixed" unit="px" />,
    empty: <Plain />,
    'long number': <Plain value={-123456789.25} unit="mm" />,
    'fits its maximum': <Plain value={45} spec={{ max: 360 }} unit="°" fitWidthToMax />,
    disabled: <Plain value={50} unit="%" isDisabled />,
    'disabled, says why': <Plain value={50} unit="%" isDisabled disabledReason="The block is locked." />,
    'with steppers': <Stepper value={12} unit="pt" />,
    'at its minimum': <Stepper value={0} spec={{ min: 0, max: 10 }} />,
    'steppers, mixed': <Stepper placeholder="Mixed" unit="pt" />,
    'steppers, disabled': <Stepper value={12} unit="pt" isDisabled />,
    'steppers, long': <Stepper value={-12345.25} unit="pt" />,
  },
} satisfies Specimens
