/*
 * Shows tags as removable chips, followed by a field to type new ones. It does not hold the list
 * itself: additions and removals go to the caller, and the chips change once new `tags` come in.
 * Enter, a comma and leaving the field all finish an entry in the same way, and the field
 * disappears when the list is full.
 */
import { IkAddField, IkIcon, IkTag, useTypedEntry } from 'renderer/inspector-kit'
import { newTags } from './newTags'

interface TagListProps {
  readonly label: string
  readonly tags: readonly string[]
  readonly disabled: boolean
  readonly onAdd: (texts: readonly string[]) => void
  readonly onRemove: (text: string) => void
}

const mostTags = 24

/** A short list of words to add to and take from. */
export function TagList({ label, tags, disabled, onAdd, onRemove }: TagListProps) {
  const { entry, type, drop, end } = useTypedEntry(null, (text) => {
    // With 22 tags there is room for 2, so "red, blue, green" adds the first two if they are new.
    // If all are known already, the caller is not bothered.
    const added = newTags(text, tags, mostTags - tags.length)
    if (added.length) onAdd(added)
  })
  return (
    <ul className="style-tags" aria-label={label}>
      {tags.map((tag) => (
        <li key={tag} className="style-tag-chip">
          <IkTag
            action={
              <button
                type="button"
                className="delete-button is-chip"
                aria-label={`Remove ${tag}`}
                title="Remove"
                disabled={disabled}
                onClick={() => onRemove(tag)}
              >
                <IkIcon name="Cross" size={12} />
              </button>
            }
          >
            {tag}
          </IkTag>
        </li>
      ))}
      {tags.length < mostTags && (
        <li className="style-tag-add">
          <IkAddField
            label={`Add to ${label}`}
            value={entry ?? ''}
            disabled={disabled}
            onChange={(text) => {
              type(text)
              if (text.includes(',')) end()
            }}
            onBlur={end}
            onKeyDown={(event) => {
              // While an input method is composing, Enter confirms its text and must not finish
              // the tag.
              if (event.key === 'Enter' && !event.nativeEvent.isComposing) {
                event.preventDefault()
                end()
              }
              const last = tags.at(-1)
              // Only in an empty field; otherwise Backspace deletes typed text as usual.
              if (event.key === 'Backspace' && !entry && last !== undefined) onRemove(last)
              if (event.key === 'Escape' && entry) {
                // With text typed, Escape discards just that and stays hidden from handlers
                // further out. In an empty field it passes through.
                event.stopPropagation()
                drop()
              }
            }}
          />
        </li>
      )}
    </ul>
  )
}
