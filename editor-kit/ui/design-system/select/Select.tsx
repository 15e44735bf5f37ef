/*
 * Joins the parts of a select under one name. Plain, searched and fetched selects each get a
 * provider of their own, so a query typed in one doesn't reach another.
 */
import type { ReactNode } from 'react'
import { AsyncSelect, type AsyncSelectProps } from './AsyncSelect'
import { PlainSelect, type PlainSelectProps, SearchableSelect, type SearchableSelectProps } from './SelectBody'
import { SelectProvider } from './SelectContext'
import { SelectOption, SelectOptions } from './SelectOptions'
import { SelectSearch } from './SelectSearch'

function SelectRoot<Value>(props: SearchableSelectProps<Value>): ReactNode
function SelectRoot(props: PlainSelectProps): ReactNode
/**
 * An empty array still counts as given, so a select with nothing to list remains the searchable
 * one.
 */
function SelectRoot<Value>(props: SearchableSelectProps<Value> | PlainSelectProps) {
  return (
    <SelectProvider>
      {props.values ? <SearchableSelect {...props} /> : <PlainSelect {...(props as PlainSelectProps)} />}
    </SelectProvider>
  )
}

/**
 * The comma in `<Value,>` keeps the type parameter from being read as a JSX tag.
 */
const Async = <Value,>(props: AsyncSelectProps<Value>) => (
  <SelectProvider>
    <AsyncSelect {...props} />
  </SelectProvider>
)

/** A control that opens a list to choose one of; searched when it is given its `values`. */
export const Select = Object.assign(SelectRoot, {
  Options: SelectOptions,
  Option: SelectOption,
  Search: SelectSearch,
  Async,
})
