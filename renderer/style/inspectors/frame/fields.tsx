import { type KeyboardEvent, useId } from 'react'
import { useTypedEntry } from 'renderer/inspector-kit'
import './inspector.css'

interface TextEntryProps {
  readonly label: string
  readonly value: string
  readonly disabled?: boolean
  readonly onCommit: (text: string) => void
}

/** What is being typed until the field is left, or goes away. Nothing, or what was there, commits nothing. */
function useEntry({ value, disabled, onCommit }: TextEntryProps) {
  const { entry, type, drop, end } = useTypedEntry(value, (typed) => {
    const text = typed.trim()
    if (text && text !== value) onCommit(text)
  })
  return {
    drop,
    field: {
      value: entry ?? value,
      spellCheck: false,
      // Who types isn't interrupted by what else the panel is busy with.
      disabled: disabled && entry === null,
      onChange: ({ target }: { readonly target: { readonly value: string } }) => type(target.value),
      onBlur: end,
    },
  }
}

const isEnter = ({ key, nativeEvent }: KeyboardEvent) => key === 'Enter' && !nativeEvent.isComposing

/** A labelled text of an inspector or a card. */
export function StyleField(props: TextEntryProps & { readonly multiline?: boolean }) {
  const { label, multiline } = props
  const { field } = useEntry(props)
  const id = useId()
  return (
    <div className="style-field">
      <label htmlFor={id}>{label}</label>
      {multiline ? (
        <textarea {...field} id={id} rows={3} />
      ) : (
        <input {...field} id={id} type="text" onKeyDown={(event) => isEnter(event) && event.currentTarget.blur()} />
      )}
    </div>
  )
}

/** A heading that can be written in. */
export function InlineTitle(props: TextEntryProps) {
  const { field, drop } = useEntry(props)
  return (
    <input
      {...field}
      type="text"
      className="style-inline-title"
      aria-label={props.label}
      onKeyDown={(event) => {
        const { currentTarget } = event
        if (isEnter(event)) currentTarget.blur()
        if (event.key !== 'Escape') return
        event.stopPropagation()
        drop()
        currentTarget.blur()
      }}
    />
  )
}
