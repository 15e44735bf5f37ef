/*
 * A controlled search box: the text lives with the caller, and typing, the clear button and Escape
 * all report through onChange.
 */
import { IkIcon } from 'renderer/inspector-kit'

interface FontSearchFieldProps {
  readonly text: string
  readonly onChange: (text: string) => void
}

export function FontSearchField({ text, onChange }: FontSearchFieldProps) {
  return (
    <div className="ik-search">
      <IkIcon name="Search" />
      <input
        type="text"
        aria-label="Enter font…"
        placeholder="Enter font…"
        value={text}
        spellCheck={false}
        autoComplete="off"
        onChange={({ target }) => onChange(target.value)}
        onKeyDown={(event) => {
          // Escape with text in the field only empties it and stops there, so handlers further up
          // don't act on it too; in an empty field it passes on to them.
          if (event.key !== 'Escape' || !text) return
          event.stopPropagation()
          onChange('')
        }}
      />
      {text && (
        <button type="button" className="ik-search-clear" aria-label="Clear search" onClick={() => onChange('')}>
          <IkIcon name="Cross" />
        </button>
      )}
    </div>
  )
}
