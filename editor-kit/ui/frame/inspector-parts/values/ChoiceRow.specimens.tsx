/*
 * Sets up sample states of `ChoiceRow`: with icons, with words and wholly disabled. `Row` stands
 * in for the owner and keeps the chosen value, so the samples respond to clicks.
 */
import { type ComponentProps, useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { ChoiceRow } from './ChoiceRow'

/**
 * Taken from the component's own props with `Value` fixed to string, so the samples stop compiling
 * if the shape of a choice changes.
 */
type Choices = ComponentProps<typeof ChoiceRow<string>>['choices']

/**
 * The last choice is disabled on its own, which shows the mix of usable and unusable buttons in
 * one row.
 */
const cases: Choices = [
  { value: 'typed', name: 'typed', icon: '@zelvan/DefaultNone', label: 'property.textCase.normal' },
  { value: 'upper', name: 'upper', icon: '@zelvan/CaseUppercase', label: 'property.textCase.uppercase' },
  {
    value: 'lower',
    name: 'lower',
    icon: '@zelvan/CaseLowercase',
    label: 'property.textCase.lowercase',
    isDisabled: true,
  },
]
const switches: Choices = [
  { value: 'on', name: 'on', text: 'common.on', label: 'input.clipLines.on.description' },
  { value: 'off', name: 'off', text: 'common.off', label: 'input.clipLines.off.description' },
]

function Row({ choices, isDisabled }: { readonly choices: Choices; readonly isDisabled?: boolean }) {
  // Starts on the first choice; an empty list would give undefined and no active button.
  const [value, setValue] = useState(choices[0]?.value)
  return (
    <div style={{ width: 260 }}>
      <ChoiceRow label="property.textCase" {...{ choices, value, isDisabled }} onChange={setValue} />
    </div>
  )
}

export default {
  part: 'ChoiceRow',
  states: {
    icons: <Row choices={cases} />,
    words: <Row choices={switches} />,
    disabled: <Row choices={cases} isDisabled />,
  },
} satisfies Specimens
