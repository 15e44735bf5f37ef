/*
 * Edits a list of name and value pairs that the caller holds. Every keystroke hands a complete new
 * list to `setRows`, and nothing is kept here, so the caller must pass that list back as `rows`.
 */
import { type NamedValue, noSecret } from './serverDraft'

/**
 * The key is also the visible label and part of each input's accessible name.
 */
const kinds = {
  Header: { placeholder: 'Authorization', add: 'Add header' },
  Variable: { placeholder: 'API_KEY', add: 'Add variable' },
} as const

interface Properties {
  readonly label: keyof typeof kinds
  readonly rows: readonly NamedValue[]
  readonly setRows: (rows: readonly NamedValue[]) => void
}

/** Names with values that only the host gets to see again. */
export function SecretRows({ label, rows, setRows }: Properties) {
  const { placeholder, add } = kinds[label]
  // `with` copies the list, which leaves the shared `emptyDraft` untouched. Rows are only replaced
  // in place or added at the end, which is why the index can be their key; removing one from the
  // middle would need another key. An emptied name is enough to keep a row out of the request.
  const change = (index: number, row: NamedValue) => setRows(rows.with(index, row))
  return (
    <div className="user-server-secrets">
      <span aria-hidden="true">{label}</span>
      {rows.map(({ name, value }, index) => (
        <div key={index} className="user-server-pair">
          <input
            className="field"
            aria-label={`${label} name`}
            placeholder={placeholder}
            autoComplete="off"
            autoCapitalize="off"
            spellCheck={false}
            value={name}
            onChange={({ target }) => change(index, { name: target.value, value })}
          />
          <input
            className="field"
            type="password"
            aria-label={`${label} value`}
            placeholder="Value, kept secret"
            autoComplete="off"
            value={value}
            onChange={({ target }) => change(index, { name, value: target.value })}
          />
        </div>
      ))}
      <button type="button" className="quiet is-small" onClick={() => setRows([...rows, noSecret])}>
        {add}
      </button>
    </div>
  )
}
