import { classNames } from 'basics/react'
import { type ComponentPropsWithRef, useState } from 'react'
import { usePlainInputClass } from '../field'

interface PlainInputProps extends ComponentPropsWithRef<'input'> {
  readonly value: string
  /** A new value replaces what the person is typing. */
  readonly showValueWhileFocused?: boolean
}

/** A line of text that keeps what is typed while it has the focus, whatever its value becomes meanwhile. */
export function PlainInput({
  value,
  showValueWhileFocused = false,
  className,
  onChange,
  onFocus,
  onBlur,
  ...attributes
}: PlainInputProps) {
  const plainClass = usePlainInputClass()
  const [text, setText] = useState(value)
  const [isFocused, setFocused] = useState(false)
  const [shownValue, setShownValue] = useState(value)
  if (shownValue !== value && (showValueWhileFocused || !isFocused)) {
    setShownValue(value)
    setText(value)
  }
  return (
    <input
      type="text"
      {...attributes}
      value={text}
      className={classNames(plainClass, className)}
      onChange={(event) => {
        setText(event.target.value)
        onChange?.(event)
      }}
      onFocus={(event) => {
        setFocused(true)
        onFocus?.(event)
      }}
      onBlur={(event) => {
        setFocused(false)
        onBlur?.(event)
      }}
    />
  )
}
PlainInput.displayName = 'designsystem/PlainInput'
