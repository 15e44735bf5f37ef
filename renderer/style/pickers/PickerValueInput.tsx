/*
 * Holds typed text apart from the shown value until the entry ends, then passes it through `read`.
 * Only text that can be read and that differs from `shown` reaches `onCommit`.
 */
import { useTypedEntry } from 'renderer/inspector-kit'

interface PickerValueInputProps<Value> {
  readonly label: string
  readonly shown: string
  readonly disabled: boolean
  /** Null for a text that says nothing. */
  readonly read: (text: string) => Value | null
  readonly onCommit: (value: Value) => void
}

export function PickerValueInput<Value>({ label, shown, disabled, read, onCommit }: PickerValueInputProps<Value>) {
  const { entry, type, drop, end } = useTypedEntry(shown, (typed) => {
    const value = read(typed)
    // The comparison is between texts, not values: over a shown 50, " 50 " commits nothing, while
    // 50.0 does if `read` accepts it.
    if (value !== null && typed.trim() !== shown) onCommit(value)
  })
  return (
    <label className="style-picker-value">
      <input
        type="text"
        className="ik-field"
        aria-label={label}
        value={entry ?? shown}
        spellCheck={false}
        autoComplete="off"
        disabled={disabled && entry === null}
        onFocus={({ target }) => target.select()}
        onChange={({ target }) => type(target.value)}
        onBlur={end}
        onKeyDown={(event) => {
          // Enter only leaves the field, so that `onBlur` is the one way to `end`.
          if (event.key === 'Enter') event.currentTarget.blur()
          if (event.key === 'Escape' && entry !== null) {
            // While there is an entry, Escape drops it and goes no further; without one it bubbles
            // on.
            event.stopPropagation()
            drop()
          }
        }}
      />
      <span>{label}</span>
    </label>
  )
}
