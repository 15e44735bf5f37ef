import type { BlockId } from 'editor-kit/module'
import type { LayerSelectMode } from 'editor-kit/ui/design-system'
import type { LayerTreeRow } from './layerRows'

export interface RowSelection {
  readonly selected: readonly BlockId[]
  /** Where a range begins. */
  readonly anchor: BlockId | undefined
}

/** What is selected after a press on a row. Several are selected only on one page, and pages not along with what is on them. */
export function selectRow(
  rows: readonly LayerTreeRow[],
  before: RowSelection,
  id: BlockId,
  mode: LayerSelectMode,
): RowSelection | undefined {
  const row = rows.find((each) => each.id === id)
  if (!row) return undefined
  const alone: RowSelection = { selected: [id], anchor: id }
  const selected = rows.filter((each) => before.selected.includes(each.id))
  const [first] = selected
  const isApart = first && (first.pageId !== row.pageId || (first.kind === 'page') !== (row.kind === 'page'))
  if (mode === 'replace' || isApart) return alone
  if (mode === 'toggle') {
    const isChosen = (each: LayerTreeRow) => (each.id === id) !== before.selected.includes(each.id)
    return { selected: rows.filter(isChosen).map((each) => each.id), anchor: id }
  }
  const ends = [rows.findIndex((each) => each.id === (before.anchor ?? id)), rows.indexOf(row)].toSorted(
    (a, b) => a - b,
  )
  const range = ends[0]! < 0 ? [] : rows.slice(ends[0], ends[1]! + 1)
  if (range.length === 0 || range.some(({ pageId }) => pageId !== row.pageId)) return alone
  return { selected: range.map((each) => each.id), anchor: before.anchor ?? id }
}
