import type { BlockId } from 'editor-kit/module'
import type { LayerSelectMode } from 'editor-kit/ui/design-system'
import type { LayerTreeRow } from './layerTreeSections'

interface RowSelection {
  readonly selected: readonly BlockId[]
  /** Where a range begins. */
  readonly anchor: BlockId | undefined
}

interface SelectionBefore extends RowSelection {
  /** A range begins there when nothing was pressed yet. */
  readonly focused?: BlockId
}

/** What is selected after a press on a row. Several are selected only on one page, and pages not along with what is on them. */
export function selectLayerRows(
  rows: readonly LayerTreeRow[],
  before: SelectionBefore,
  id: BlockId,
  mode: LayerSelectMode,
): RowSelection | undefined {
  const row = rows.find((each) => each.id === id)
  if (!row) return undefined
  const alone: RowSelection = { selected: [id], anchor: id }
  const other = rows.find((each) => before.selected.includes(each.id))
  const isApart = other && (other.pageId !== row.pageId || (other.kind === 'page') !== (row.kind === 'page'))
  if (mode === 'replace' || isApart) return alone
  const wasSelected = new Set(before.selected)
  if (mode === 'toggle') {
    const isChosen = (each: LayerTreeRow) => (each.id === id) !== wasSelected.has(each.id)
    return { selected: rows.filter(isChosen).map((each) => each.id), anchor: id }
  }
  const isShown = (wanted: BlockId | undefined) => rows.some((each) => each.id === wanted)
  const start = [before.anchor, before.focused].find(isShown) ?? id
  const ends = [start, id].map((end) => rows.findIndex((each) => each.id === end))
  const range = rows.slice(Math.min(...ends), Math.max(...ends) + 1)
  if (range.some(({ pageId }) => pageId !== row.pageId)) return alone
  return { selected: range.map((each) => each.id), anchor: start }
}
