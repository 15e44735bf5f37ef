import { type KeyboardEvent, useRef } from 'react'
import { usePreviewValue } from './usePreviewValue'
import { useTypedEntry } from './useTypedEntry'
import './fields.css'

interface IkFieldProps {
  readonly label: string
  readonly value: string
  readonly placeholder?: string
  readonly multiline?: boolean
  readonly rows?: number
  readonly allowEmpty?: boolean
  readonly maxLength?: number
  readonly disabled?: boolean
  readonly onCommit: (text: string) => void
  /** Gets each letter, where a text is too long to be written again after a crash. */
  readonly onType?: (text: string) => void
}

/** A text that is handed over when the field is left. Escape takes back what was typed. */
export function IkField(props: IkFieldProps) {
  const { label, value, placeholder, multiline, rows = 3, allowEmpty, maxLength, disabled = false, onCommit } = props
  const [shown, setCommitted] = usePreviewValue(value, disabled)
  const { entry, type, drop, end } = useTypedEntry(null, (typed) => {
    const text = typed.trim()
    if (text === value || (text === '' && !allowEmpty)) return setCommitted(null)
    setCommitted(text)
    onCommit(text)
  })

  const former = useRef(value)
  const write = (text: string) => {
    if (entry === null) former.current = value
    type(text)
    props.onType?.(text)
  }

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement | HTMLTextAreaElement>) => {
    if (event.key === 'Enter' && !multiline && !event.nativeEvent.isComposing) event.currentTarget.blur()
    if (event.key === 'Escape' && entry !== null && entry !== former.current) {
      event.stopPropagation()
      drop()
      props.onType?.(former.current)
      event.currentTarget.blur()
    }
  }
  const field = {
    className: 'ik-field',
    'aria-label': label,
    value: entry ?? shown,
    placeholder,
    maxLength,
    spellCheck: false,
    // Who types isn't interrupted by what else the panel is busy with.
    disabled: disabled && entry === null,
    onChange: (event: { readonly target: { readonly value: string } }) => write(event.target.value),
    onBlur: end,
    onKeyDown,
  }
  return multiline ? <textarea {...field} rows={rows} /> : <input {...field} type="text" autoComplete="off" />
}
