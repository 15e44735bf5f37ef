import { type KeyboardEvent, useId, useState } from 'react'
import './inspector.css'

interface TextEntryProps {
  readonly label: string
  readonly value: string
  readonly disabled?: boolean
  readonly onCommit: (text: string) => void
}

/** What is being typed until the field is left. Nothing, or what was there, commits nothing. */
function useEntry({ value, onCommit }: TextEntryProps) {
  const [entry, setEntry] = useState(value)
  const [seen, setSeen] = useState(value)
  if (seen !== value) {
    setSeen(value)
    setEntry(value)
  }
  return {
    setEntry,
    field: {
      value: entry,
      spellCheck: false,
      onChange: ({ target }: { readonly target: { readonly value: string } }) => setEntry(target.value),
      onBlur: ({ target }: { readonly target: { readonly value: string } }) => {
        const text = target.value.trim()
        if (text && text !== value) onCommit(text)
        else setEntry(value)
      },
    },
  }
}

const isEnter = ({ key, nativeEvent }: KeyboardEvent) => key === 'Enter' && !nativeEvent.isComposing

/** A labelled text of an inspector or a card. */
export function StyleField(props: TextEntryProps & { readonly multiline?: boolean }) {
  const { label, disabled, multiline } = props
  const { field } = useEntry(props)
  const id = useId()
  return (
    <div className="style-field">
      <label htmlFor={id}>{label}</label>
      {multiline ? (
        <textarea {...field} id={id} rows={3} disabled={disabled} />
      ) : (
        <input
          {...field}
          id={id}
          type="text"
          disabled={disabled}
          onKeyDown={(event) => isEnter(event) && event.currentTarget.blur()}
        />
      )}
    </div>
  )
}

/** A heading that can be written in. */
export function InlineTitle(props: TextEntryProps) {
  const { label, disabled, value } = props
  const { field, setEntry } = useEntry(props)
  return (
    <input
      {...field}
      type="text"
      className="style-inline-title"
      aria-label={label}
      disabled={disabled}
      onKeyDown={(event) => {
        const { currentTarget } = event
        if (isEnter(event)) currentTarget.blur()
        if (event.key !== 'Escape') return
        event.stopPropagation()
        // What is left is what was there.
        currentTarget.value = value
        setEntry(value)
        currentTarget.blur()
      }}
    />
  )
}
