/** The accessible name of a control that shows a value: what it shows, then what it is for. */
export function joinLabels(valueLabel: string | undefined, fieldLabel: string | undefined): string | undefined {
  if (!valueLabel) return fieldLabel
  return fieldLabel && fieldLabel !== valueLabel ? `${valueLabel} – ${fieldLabel}` : valueLabel
}
