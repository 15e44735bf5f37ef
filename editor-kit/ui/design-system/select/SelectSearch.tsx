/*
 * Draws the field that writes the query of the surrounding select. A change goes straight into the
 * context, where the select's body reads it to filter its values. The header adds a label and a
 * separator for use above the options.
 */
import { classNames } from 'basics/react'
import { Separator } from '../layout'
import { useActiveOptionAttributes } from '../list-box'
import { TextField, type TextFieldProps } from '../text-field'
import styles from './Select.module.css'
import { useSelectContext } from './SelectContext'

/**
 * The search sets these three itself, so callers can't pass them.
 */
type SelectSearchProps = Omit<TextFieldProps, 'value' | 'onWrite' | 'commitMode'>

/** Narrows the options of the select around it. */
export function SelectSearch({ name = 'select-search', className, inputProps, ...field }: SelectSearchProps) {
  const { query, setQuery } = useSelectContext()
  // The keys are typed in this field while the active option is in the list, so the field bears
  // attributes about that option. The caller's `inputProps` are spread later and can replace them.
  const activeOption = useActiveOptionAttributes()
  return (
    <TextField
      {...field}
      name={name}
      className={classNames(styles.searchInput, className)}
      value={query}
      onWrite={setQuery}
      commitMode="immediate"
      inputProps={{ 'data-cy': 'select-search', ...activeOption, ...inputProps }}
    />
  )
}

interface SelectSearchHeaderProps {
  readonly placeholder?: string
  /**
   * Falls back to the placeholder, so the field has a label as soon as either is given.
   */
  readonly label?: string
  readonly clearButtonAriaLabel?: string
  readonly name?: string
}

/** The search field above the options. */
export const SelectSearchHeader = ({
  placeholder,
  label = placeholder,
  clearButtonAriaLabel,
  name = 'searchable-select-search',
}: SelectSearchHeaderProps) => (
  <>
    <SelectSearch
      name={name}
      clearLabel={clearButtonAriaLabel}
      // Searching for a typeface mustn't end the editing of a text.
      inputProps={{ placeholder, 'aria-label': label, 'data-exit-text-edit-mode': 'false' }}
    />
    <Separator className={styles.searchSeparator} />
  </>
)
