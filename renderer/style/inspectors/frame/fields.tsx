import { type KeyboardEvent, useId } from 'react'
import { useTypedEntry } from 'renderer/inspector-kit'
import './inspector.css'

interface TextEntryProps {
  readonly label: string
  readonly value: string
  readonly disabled?: boolean
  readonly multiline?: boolean
  readonly onCommit: (text: string) => void
}

/**
 * What is being typed until the field is left, or goes away. Nothing, or what was there, commits nothing; Escape takes back what
 * was typed.
 */
function useEntry({ value, disabled, multiline, onCommit }: TextEntryProps) {
  const { entry, type, drop, end } = useTypedEntry(null, (typed) => {
    const text = typed.trim()
    if (text && text !== value) onCommit(text)
  })
  return {
    value: entry ?? value,
    spellCheck: false,
    // Who types isn't interrupted by what else the panel is busy with.
    disabled: disabled && entry === null,
    onChange: ({ target }: { readonly target: { readonly value: string } }) => type(target.value),
    onBlur: end,
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      const { key, nativeEvent, currentTarget } = event
      if (key === 'Enter' && !multiline && !nativeEvent.isComposing) currentTarget.blur()
      if (key !== 'Escape') return
      event.stopPropagation()
      drop()
      currentTarget.blur()
    },
  }
}

/** A labelled text of an inspector or a card. */
export function StyleField(props: TextEntryProps) {
  const field = useEntry(props)
  const id = useId()
  return (
    <div className="style-field">
      <label htmlFor={id}>{props.label}</label>
      {props.multiline ? <textarea {...field} id={id} rows={3} /> : <input {...field} id={id} type="text" />}
    </div>
  )
}

/** A heading that can be written in. */
export function InlineTitle(props: Omit<TextEntryProps, 'multiline'>) {
  return <input {...useEntry(props)} type="text" className="style-inline-title" aria-label={props.label} />
}
