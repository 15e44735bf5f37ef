import { clampBetween } from 'editor-kit/ui/design-rules'
import { canHoldChildren, isLayerLocked, type LayerRowNode } from '../rows/LayerRowNode'
import { type PlacedRow, placeRows } from '../rows/placeRows'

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
  const asked = selection.has(pressedId) ? selection : new Set([pressedId])
  return placeRows(rows)
    .filter(
      ({ node, isInTrack, parent }) => asked.has(node.id) && !isLayerLocked(node) && !isInTrack && !isIn(parent, asked),
    )
    .map(({ node }) => node.id)
}

/** Whether it is one of these rows, or lies in one. */
const isIn = (row: PlacedRow | undefined, ids: ReadonlySet<number>): boolean =>
  row !== undefined && (ids.has(row.node.id) || isIn(row.parent, ids))

/** @param pointer Counted from the first row's start corner. */
export function computeLayerDropTarget(
  nodes: readonly LayerRowNode[],
  pointer: { readonly x: number; readonly y: number },
  draggedIds: readonly number[],
  rootId: number,
  mode: LayerListMode,
  geometry: LayerGeometry,
): LayerDropTarget | undefined {
  const dragged = new Set(draggedIds)
  const rows = placeRows(nodes)
  const moving = rows.filter(({ node }) => dragged.has(node.id))
  const [first] = moving
  if (!first || moving.some(({ isInTrack }) => isInTrack)) return
  const isPageDrag = first.node.kind === 'page'
  if (moving.some(({ node }) => (node.kind === 'page') !== isPageDrag)) return
  const takesIn = (row: PlacedRow) => !isIn(row, dragged) && canHoldChildren(row.node)

  const place = placeUnder(pointer.y / geometry.rowHeight, rows, (row) => !isPageDrag && takesIn(row))
  if ('into' in place) return { kind: 'into', parentId: place.into.node.id, rowIndex: place.into.index }

  const depths = depthsAt(nodes, place.gap, isPageDrag, mode)
  if (!depths) return
  const asked = Math.floor((pointer.x - geometry.indentOffset) / geometry.indentWidth)
  const depth = place.followsPointer ? clampBetween(asked, depths.least, depths.most) : depths.least
  const { parent, index } = placeBelow(rows[place.gap - 1], depth)
  if (parent && !takesIn(parent)) return
  return { kind: 'between', parentId: parent?.node.id ?? rootId, index, depth, gap: place.gap }
}

type Place = { readonly into: PlacedRow } | { readonly gap: number; readonly followsPointer: boolean }

/** What lies at a height, counted in rows: the middle half of a row that takes others in, or the edge nearby. */
function placeUnder(height: number, rows: readonly PlacedRow[], takesIn: (row: PlacedRow) => boolean): Place {
  if (height < 0) return { gap: 0, followsPointer: true }
  const row = rows[Math.floor(height)]
  if (!row) return { gap: rows.length, followsPointer: false }
  const { index } = row
  const share = height - index
  const band = takesIn(row) ? 0.25 : 0.5
  if (share < band) return { gap: index, followsPointer: false }
  return share < 1 - band ? { into: row } : { gap: index + 1, followsPointer: true }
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

/** Behind the row above or one that it lies in, whichever has this depth, or as its first child. */
function placeBelow(above: PlacedRow | undefined, depth: number): Pick<PlacedRow, 'parent' | 'index'> {
  if (!above || above.node.depth < depth) return { parent: above, index: 0 }
  if (above.node.depth === depth) return { parent: above.parent, index: above.position }
  return placeBelow(above.parent, depth)
}
