/*
 * Holds the text of a search field and reports it through `onSearch`. A change is written to the
 * state at once, so the field keeps up with typing, while the report may wait for a pause.
 */
import { classNames } from 'basics/react'
import { useState } from 'react'
import { Icon } from '../icon'
import { TextField, type TextFieldProps } from '../text-field'
import styles from './SearchField.module.css'
import { useAcceleratingDebounce } from './useAcceleratingDebounce'

interface SearchFieldProps
  extends Pick<TextFieldProps, 'clearLabel' | 'name' | 'className' | 'trailingActions' | 'inputProps'> {
  readonly onSearch: (query: string) => void
  readonly defaultValue?: string
}

/** Searches while one types, without a search for every letter. */
export function SearchField({ onSearch, defaultValue = '', name = 'search', className, ...field }: SearchFieldProps) {
  const [query, setQuery] = useState(defaultValue)
  const { clear, debounce } = useAcceleratingDebounce()
  const search = (next: string) => {
    setQuery(next)
    // Only going from one text to another waits: the first letter and the emptying of the field
    // are reported at once.
    if (next !== '' && query !== '') return debounce(() => onSearch(next))
    // Takes back a search that is still waiting, which would otherwise report the old text after
    // the field was emptied.
    clear()
    onSearch(next)
  }
  return (
    <div className={styles.block}>
      <TextField
        {...field}
        name={name}
        className={classNames(styles.input, className)}
        value={query}
        onWrite={search}
        commitMode="immediate"
        clearIcon="@zelvan/CrossRoundSolid"
        leadingIcon={<Icon icon="@zelvan/Search" />}
      />
    </div>
  )
}
