/*
 * Provides the bodies of the selects that get no fetched values. The plain one hands everything to
 * the popover. The searchable one filters its values by the query in the surrounding context and
 * gives the rest, with a ready search field, to the content function; typing there changes the
 * query, and the content is drawn anew.
 */
import { classNames } from 'basics/react'
import { type ReactNode, useMemo } from 'react'
import { Icon } from '../icon'
import { Popover, type PopoverProps } from '../popover'
import { filterValues } from './filterValues'
import styles from './Select.module.css'
import { useSelectContext } from './SelectContext'
import { SelectSearchHeader } from './SelectSearch'

export interface PlainSelectProps extends Omit<PopoverProps, 'contentIsListbox'> {
  /**
   * Typed as undefined so that the presence of `values` tells the two kinds of select apart.
   */
  readonly values?: undefined
}

/** What the content of a select with many values is drawn from. */
export interface SelectContent<Value> {
  /** Those that the search leaves. */
  readonly values: readonly Value[]
  readonly closePopover: () => void
  /** The search field, for the header of `Select.Options`. */
  readonly searchHeader: ReactNode
}

export interface SearchableSelectProps<Value> extends Omit<PopoverProps, 'contentIsListbox' | 'children'> {
  readonly values: readonly Value[]
  /**
   * Gives the text to search in. Without it `String` is used, which makes '[object Object]' of a
   * plain object.
   */
  readonly extractString?: (value: Value) => string
  readonly searchPlaceholder?: string
  readonly searchLabel?: string
  readonly clearButtonAriaLabel?: string
  readonly noResults?: ReactNode
  readonly children: readonly [PopoverProps['children'][0], (content: SelectContent<Value>) => ReactNode]
}

export const noResultsIcon = (
  <span className={styles.empty}>
    <Icon icon="@zelvan/None" />
  </span>
)

/**
 * Takes `values` out so that it isn't passed on. `contentIsListbox` stands after the spread, so
 * nothing in it can override it.
 */
export const PlainSelect = ({ values: _, ...popover }: PlainSelectProps) => <Popover {...popover} contentIsListbox />

export function SearchableSelect<Value>({
  values,
  extractString,
  searchPlaceholder,
  searchLabel,
  clearButtonAriaLabel,
  noResults = noResultsIcon,
  className,
  onClose,
  children: [trigger, content],
  ...popover
}: SearchableSelectProps<Value>) {
  const { query, setQuery } = useSelectContext()
  // Saves rating thousands of values at each render. An `extractString` written inline is a new
  // function whenever the parent renders, and then the filter runs again.
  const shown = useMemo(() => filterValues(values, query, extractString), [values, query, extractString])
  return (
    <Popover
      {...popover}
      contentIsListbox
      disableFocusTrap={popover.disableFocusTrap || values.length === 0}
      onClose={() => {
        // The query lives outside the popover and would otherwise still narrow the list at the
        // next opening.
        setQuery('')
        onClose?.()
      }}
    >
      {trigger}
      {({ closePopover }) => (
        <div className={classNames(styles.optionsContainer, className)}>
          {content({
            values: shown,
            closePopover,
            searchHeader: (
              <SelectSearchHeader
                placeholder={searchPlaceholder}
                label={searchLabel}
                clearButtonAriaLabel={clearButtonAriaLabel}
              />
            ),
          })}
          {shown.length === 0 && noResults}
        </div>
      )}
    </Popover>
  )
}
