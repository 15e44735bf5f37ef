import type { RGBA } from 'editor-kit/module'
import { formatHexInput, isRgbaColor, parseHexInput } from 'editor-kit/ui/design-rules'
import { useRef } from 'react'
import { checkOwnerAnswer, type FieldOwner } from '../../field'
import { TextField, type TextFieldProps } from '../../text-field'

type Owner = Pick<FieldOwner<RGBA>, 'onWrite' | 'onChangeEnd' | 'onKeyboardCommit' | 'onEditEnd'>
type Input = Pick<TextFieldProps, 'name' | 'innerLabel' | 'isDisabled' | 'className' | 'inputProps'>

interface HexColorFieldProps extends Owner, Input {
  readonly value: RGBA
  /** The accessible name for a code, which comes spelled out so that it isn't read as a word. */
  readonly describeValue?: (spelled: string) => string
}

/** A colour as its six-digit code. */
export function HexColorField({
  value,
  onWrite,
  onChangeEnd,
  describeValue,
  inputProps,
  ...field
}: HexColorFieldProps) {
  const shown = formatHexInput(value)
  const hasWritten = useRef(false)

  const write = (text: string) => {
    const typed = parseHexInput(text)
    if (!typed) return shown
    hasWritten.current = true
    // The code says nothing about the opacity, which only another colour resets.
    const color = formatHexInput(typed) === shown ? value : typed
    return formatHexInput(checkOwnerAnswer(onWrite(color), color, isRgbaColor))
  }

  return (
    <TextField
      {...field}
      value={shown}
      showValueWhileFocused
      onWrite={write}
      pastedText={(text) => {
        const pasted = parseHexInput(text)
        return pasted && formatHexInput(pasted)
      }}
      onChangeEnd={(text) => {
        const color = hasWritten.current && parseHexInput(text)
        hasWritten.current = false
        if (color) onChangeEnd?.(color)
      }}
      inputProps={{
        ...inputProps,
        'aria-label': describeValue ? describeValue(shown.replace(/./g, '$&.')) : inputProps?.['aria-label'],
      }}
    />
  )
}
