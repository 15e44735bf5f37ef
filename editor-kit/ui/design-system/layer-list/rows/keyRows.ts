export interface KeyedRow {
  readonly id: number
  readonly key: number
  /** It can show no other layer. */
  isBound: boolean
}

/**
 * Layers keep the rows that they had before. New ones take over rows that nobody needs any more, if those stand between the same
 * neighbours: so no row has to move within the document.
 */
export function keyRows(
  before: readonly KeyedRow[],
  ids: readonly number[],
  newRow: (id: number) => KeyedRow,
): readonly KeyedRow[] {
  const rowOf = new Map(before.map((row) => [row.id, row]))
  const staying = new Set(ids)
  let following = before
  return ids.map((id) => {
    const own = rowOf.get(id)
    const row = own ?? following.find((each) => !each.isBound || staying.has(each.id))
    if (!row || (row !== own && staying.has(row.id))) return newRow(id)
    following = following.slice(following.indexOf(row) + 1)
    return own ?? { ...row, id }
  })
}
