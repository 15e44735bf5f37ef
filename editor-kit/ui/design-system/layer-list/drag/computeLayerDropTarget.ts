import { clampBetween } from 'editor-kit/ui/design-rules'
import {
  canHoldChildren,
  enclosingTrackIndices,
  isInsideTrack,
  isLayerLocked,
  type LayerRowNode,
  parentRowIndices,
} from '../rows/LayerRowNode'

/** Where dragged rows would go. */
export type LayerDropTarget =
  | { readonly kind: 'into'; readonly parentId: number; readonly rowIndex: number }
  | {
      readonly kind: 'between'
      readonly parentId: number
      /** The place among the parent's children as they are shown. */
      readonly index: number
      readonly depth: number
      /** The edge between rows, 0 above the first. */
      readonly gap: number
    }

/** `combined` lists keep everything but pages inside pages. */
export type LayerListMode = 'combined' | 'pages' | 'layers'

/** In pixels. */
export interface LayerGeometry {
  readonly rowHeight: number
  readonly indentWidth: number
  /** Where the rows of depth 0 begin. */
  readonly indentOffset: number
}

/** The rows that a drag of the pressed one takes along: the selection, if that row is in it, less what cannot be moved by itself. */
export function rowsToDrag(
  rows: readonly LayerRowNode[],
  selection: ReadonlySet<number>,
  pressedId: number,
): readonly number[] {
  const parents = parentRowIndices(rows)
  const tracks = enclosingTrackIndices(rows, parents)
  const asked = selection.has(pressedId) ? selection : new Set([pressedId])
  const comesAlong = withDescendants(rows, parents, asked)
  return rows
    .filter(
      (row, index) =>
        asked.has(row.id) && !isLayerLocked(row) && !isInsideTrack(tracks, index) && !comesAlong[parents[index]!],
    )
    .map(({ id }) => id)
}

/** @param pointer Counted from the first row's start corner. */
export function computeLayerDropTarget(
  rows: readonly LayerRowNode[],
  pointer: { readonly x: number; readonly y: number },
  draggedIds: readonly number[],
  rootId: number,
  mode: LayerListMode,
  geometry: LayerGeometry,
): LayerDropTarget | undefined {
  const dragged = new Set(draggedIds)
  const parents = parentRowIndices(rows)
  const tracks = enclosingTrackIndices(rows, parents)
  const moving = rows.filter(({ id }) => dragged.has(id))
  const [first] = moving
  if (!first || rows.some(({ id }, index) => dragged.has(id) && isInsideTrack(tracks, index))) return
  const isPageDrag = first.kind === 'page'
  if (moving.some(({ kind }) => (kind === 'page') !== isPageDrag)) return
  const blocked = withDescendants(rows, parents, dragged)

  const place = placeUnder(
    pointer.y / geometry.rowHeight,
    rows.length,
    (index) => !isPageDrag && !blocked[index] && canHoldChildren(rows[index]!),
  )
  if ('into' in place) return { kind: 'into', parentId: rows[place.into]!.id, rowIndex: place.into }

  const depths = depthsAt(rows, place.gap, isPageDrag, mode)
  if (!depths) return
  const asked = Math.floor((pointer.x - geometry.indentOffset) / geometry.indentWidth)
  const depth = place.followsPointer ? clampBetween(asked, depths.least, depths.most) : depths.least
  const { parent, index } = placeAmongSiblings(rows, place.gap, depth)
  const into = rows[parent]
  if (into && (blocked[parent] || !canHoldChildren(into))) return
  return { kind: 'between', parentId: into?.id ?? rootId, index, depth, gap: place.gap }
}

function withDescendants(rows: readonly LayerRowNode[], parents: readonly number[], ids: ReadonlySet<number>) {
  const isIn: boolean[] = []
  for (const [index, { id }] of rows.entries()) isIn.push(ids.has(id) || isIn[parents[index]!] === true)
  return isIn
}

type Place = { readonly into: number } | { readonly gap: number; readonly followsPointer: boolean }

/** What lies at a height, counted in rows: the middle half of a row that takes others in, or the edge nearby. */
function placeUnder(height: number, count: number, takesIn: (index: number) => boolean): Place {
  if (height < 0) return { gap: 0, followsPointer: true }
  if (height >= count) return { gap: count, followsPointer: false }
  const index = Math.floor(height)
  const share = height - index
  const band = takesIn(index) ? 0.25 : 0.5
  if (share < band) return { gap: index, followsPointer: false }
  return share < 1 - band ? { into: index } : { gap: index + 1, followsPointer: true }
}

/** At an edge one can go on below the row above, or come out as far as the row below stands. */
function depthsAt(rows: readonly LayerRowNode[], gap: number, isPageDrag: boolean, mode: LayerListMode) {
  const above = rows[gap - 1]
  const opensBelow = above?.isExpanded && canHoldChildren(above)
  const most = above ? above.depth + (opensBelow ? 1 : 0) : 0
  const least = rows[gap]?.depth ?? 0
  if (least > most) return
  if (isPageDrag) return least === 0 ? { least: 0, most: 0 } : undefined
  if (mode !== 'combined') return { least, most }
  return most >= 1 ? { least: Math.max(least, 1), most } : undefined
}

function placeAmongSiblings(rows: readonly LayerRowNode[], gap: number, depth: number) {
  let index = 0
  for (let row = gap - 1; row >= 0; row--) {
    const above = rows[row]!
    if (above.depth < depth) return { parent: row, index }
    if (above.depth === depth) index++
  }
  return { parent: -1, index }
}
