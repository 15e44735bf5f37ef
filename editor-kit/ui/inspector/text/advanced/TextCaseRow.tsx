/*
 * Lets a person choose the letter case of a text. The row shows the first entry of the cases that
 * the engine reports for the block, so a text with mixed cases appears under that one alone.
 */
import type { TextCase } from 'editor-kit/module'
import { type BlockRowProps, type ButtonChoice, ChoiceRow, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'

const cases: readonly ButtonChoice<TextCase>[] = [
  { value: 'Normal', name: 'textCaseAsTyped', icon: '@zelvan/DefaultNone', label: 'property.textCase.normal' },
  {
    value: 'Uppercase',
    name: 'textCaseUppercase',
    icon: '@zelvan/CaseUppercase',
    label: 'property.textCase.uppercase',
  },
  {
    value: 'Lowercase',
    name: 'textCaseLowercase',
    icon: '@zelvan/CaseLowercase',
    label: 'property.textCase.lowercase',
  },
  {
    value: 'Titlecase',
    name: 'textCaseTitlecase',
    icon: '@zelvan/CaseTitleCase',
    label: 'property.textCase.titlecase',
  },
]

export const TextCaseRow = followsDesign<BlockRowProps>(function TextCaseRow({
  engine: { block: api },
  block,
  isDisabled,
}) {
  const emit = useUIEventEmit()
  return (
    <ChoiceRow
      label="property.textCase"
      choices={cases}
      value={api.getTextCases(block)[0]}
      isDisabled={isDisabled}
      onChange={(textCase) => {
        // The call names the block and no range of characters. The event follows the write, so
        // listeners find the new case already set, and its name is the same for all four choices.
        api.setTextCase(block, textCase)
        emit('action.text.changeCase')
      }}
    />
  )
})
