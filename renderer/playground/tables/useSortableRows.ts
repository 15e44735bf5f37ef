import { useMemo, useState } from 'react'
import { nextSort, type SortValue, sortRows, type TableSort } from './sortRows'

export interface SortHead {
  readonly sort: 'up' | 'down' | undefined
  readonly onSort: () => void
}

/** The rows of a table whose columns can be sorted. `valueIn` has to stay the same function. */
export function useSortableRows<Row, Key extends string>(
  rows: readonly Row[],
  valueIn: (row: Row, key: Key) => SortValue,
): { readonly rows: readonly Row[]; readonly head: (key: Key) => SortHead } {
  const [sort, setSort] = useState<TableSort<Key>>()
  const sorted = useMemo(() => sortRows(rows, sort, valueIn), [rows, sort, valueIn])
  const stateOf = (key: Key) => (sort?.key === key ? (sort.down ? 'down' : 'up') : undefined)
  return { rows: sorted, head: (key) => ({ sort: stateOf(key), onSort: () => setSort(nextSort(sort, key)) }) }
}
