import type { BlockId } from 'editor-kit/module'
import type { LayerTreeRow } from './layerTreeSections'

interface RowCache {
  rows: readonly LayerTreeRow[]
  byId: ReadonlyMap<BlockId, LayerTreeRow>
}

export const newRowCache = (): RowCache => ({ rows: [], byId: new Map() })

const isSame = (one: LayerTreeRow, other: LayerTreeRow) =>
  one.depth === other.depth &&
  one.kind === other.kind &&
  one.hasChildren === other.hasChildren &&
  one.isExpanded === other.isExpanded &&
  one.isHiddenByAncestor === other.isHiddenByAncestor &&
  one.isLocked === other.isLocked &&
  one.isLockedByAncestor === other.isLockedByAncestor &&
  one.pageId === other.pageId

/** Rows that say what they said before are the same objects, and so is the whole list: nothing of them is drawn again. */
export function reuseUnchangedRows(cache: RowCache, rows: readonly LayerTreeRow[]): readonly LayerTreeRow[] {
  const next = rows.map((row) => {
    const before = cache.byId.get(row.id)
    return before && isSame(before, row) ? before : row
  })
  const isWhole = next.length === cache.rows.length && next.every((row, index) => row === cache.rows[index])
  if (!isWhole) Object.assign(cache, { rows: next, byId: new Map(next.map((row) => [row.id, row])) })
  return cache.rows
}
