export interface TableSort<Key extends string = string> {
  readonly key: Key
  readonly down: boolean
}

export type SortValue = string | number | null | undefined

/** A column is sorted up by the first press, down by the second, and no more by the third. */
export function nextSort<Key extends string>(sort: TableSort<Key> | undefined, key: Key): TableSort<Key> | undefined {
  if (sort?.key !== key) return { key, down: false }
  return sort.down ? undefined : { key, down: true }
}

const { compare } = new Intl.Collator('en', { numeric: true, sensitivity: 'base' })

/** Rows without a value go last, up and down; equal ones keep their order. */
export function sortRows<Row, Key extends string>(
  rows: readonly Row[],
  sort: TableSort<Key> | undefined,
  valueIn: (row: Row, key: Key) => SortValue,
): readonly Row[] {
  if (!sort) return rows
  const valued = rows.map((row) => ({ row, value: valueIn(row, sort.key) ?? undefined }))
  return valued
    .toSorted((one, other) => {
      if (one.value === undefined || other.value === undefined)
        return Number(one.value === undefined) - Number(other.value === undefined)
      const isNumeric = typeof one.value === 'number' && typeof other.value === 'number'
      const order = isNumeric
        ? Number(one.value) - Number(other.value)
        : compare(String(one.value), String(other.value))
      return sort.down ? -order : order
    })
    .map(({ row }) => row)
}
