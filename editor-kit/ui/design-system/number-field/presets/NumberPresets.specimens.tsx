/*
 * Shows both preset fields in the states worth looking at, with a working value behind them.
 * Presets plays the owner: it keeps the value, stores what the field writes and answers a choice
 * of "auto" by emptying the value.
 */
import { type ComponentType, useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { NumberPresetField, type NumberPresetFieldProps, NumberPresetStepperField } from '..'

const sizes = [8, 9, 10, 12, 14, 18, 24, 36, 48, 72].map((value) => ({ value }))
const options = [{ value: 'auto', label: 'Auto', separate: true }, ...sizes]

/**
 * Props of a state replace the defaults, but value and onWrite come after them, so the field stays
 * tied to the state kept here.
 */
function Presets({
  part: Part,
  value: first = 12,
  ...props
}: Partial<NumberPresetFieldProps> & { part: ComponentType<NumberPresetFieldProps> }) {
  // Both null and undefined count as "auto" when the selected option is sought: 12 finds the
  // option 12, undefined finds "auto", and 13 finds none.
  const [value, setValue] = useState<number | null | undefined>(first)
  return (
    <div style={{ width: 128 }}>
      <Part
        name="size"
        unit="pt"
        propertyLabel="font size"
        inputProps={{ 'aria-label': 'Font size' }}
        optionsLabel="Font size presets"
        options={options}
        selected={options.find((option) => option.value === (value ?? 'auto'))}
        onPick={() => setValue(undefined)}
        placeholder="Auto"
        tabularNums
        {...props}
        value={value}
        onWrite={setValue}
      />
    </div>
  )
}

export default {
  part: 'NumberField presets',
  states: {
    'to try': <Presets part={NumberPresetField} />,
    'not a number': <Presets part={NumberPresetField} value={null} />,
    disabled: <Presets part={NumberPresetField} isDisabled />,
    'with steppers, to try': <Presets part={NumberPresetStepperField} />,
    'steppers, disabled': <Presets part={NumberPresetStepperField} isDisabled />,
  },
} satisfies Specimens
