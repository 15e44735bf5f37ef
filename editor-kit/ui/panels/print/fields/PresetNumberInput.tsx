/*
 * Renders one labelled length field and picks its form by whether usual values are given: a field
 * with a list of presets, or a plain stepper. Both forms get the same prepared props, so bounds,
 * unit and write path can't differ between them. A written value goes to `onChange`, which answers
 * the value to show, and `onRelease` is handed on as the end of the change.
 */
import { Field, NumberPresetField, StepperNumberField } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'

export interface MarginFieldProps {
  /** Usual values to choose from. */
  readonly options?: readonly number[]
  readonly unitLabel: string
  readonly step: number
  readonly maxFractionDigits: number
  /** Why it can't be changed at present. */
  readonly disabledReason?: string
  readonly onRelease: () => void
}

interface PresetNumberInputProps extends MarginFieldProps {
  readonly name: string
  readonly label: string
  readonly value: number
  readonly tooltip: string
  /** Answers the value to show. */
  readonly onChange: (value: number) => number | undefined
}

/** The width of a margin: typed, stepped, or chosen where there are usual ones. */
export function PresetNumberInput({
  name,
  label,
  value,
  options,
  unitLabel,
  step,
  maxFractionDigits,
  tooltip,
  disabledReason,
  onChange,
  onRelease,
}: PresetNumberInputProps) {
  const t = useTranslate()
  // The presence of a reason decides, not its text: an empty string would disable the field too.
  const isDisabled = disabledReason !== undefined
  const field = {
    name,
    value,
    unit: unitLabel,
    spec: { min: 0, step, precision: maxFractionDigits },
    propertyLabel: label,
    tooltip: disabledReason ?? tooltip,
    disabledReason,
    isDisabled,
    onWrite: onChange,
    onChangeEnd: onRelease,
  }
  // Only missing `options` lead to the stepper; an empty list is still truthy and gives a preset
  // field with nothing to choose.
  const presets = options?.map((option) => ({ value: option, label: String(option) }))
  return (
    <Field name={name} label={label} isDisabled={isDisabled}>
      {presets ? (
        <NumberPresetField
          {...field}
          options={presets}
          selected={presets.find((preset) => preset.value === value)}
          optionsLabel={t('input.presets', { which: label })}
        />
      ) : (
        <StepperNumberField {...field} />
      )}
    </Field>
  )
}
