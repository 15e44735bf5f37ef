/*
 * Offers the sort keys in a `Picker`, with the current one checked and named in the trigger's
 * label. The owner holds the choice and passes it back as `sort`.
 */
import { FunnelSimpleIcon } from '@phosphor-icons/react/dist/csr/FunnelSimple'
import { Picker } from 'renderer/interface'
import { type SortKey, sortKeyLabels } from 'renderer/rules'

/**
 * `Key` ties `onChange` to the same narrow set of keys as `sorts`.
 */
interface Properties<Key extends SortKey> {
  readonly sort: Key
  readonly sorts: readonly Key[]
  readonly onChange: (key: Key) => void
}

export const SortMenu = <Key extends SortKey>({ sort, sorts, onChange }: Properties<Key>) => (
  <Picker
    className="library-icon-button icon-button"
    label={`Sort by ${sortKeyLabels[sort].toLowerCase()}`}
    title="Sort"
    trigger={<FunnelSimpleIcon size={16} />}
    chevron={false}
    menuLabel="Sort by"
    entries={sorts.map((key) => ({
      key,
      label: sortKeyLabels[key],
      checked: key === sort,
      onSelect: () => onChange(key),
    }))}
  />
)
