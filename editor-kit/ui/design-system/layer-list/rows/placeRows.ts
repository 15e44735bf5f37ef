import type { LayerRowNode } from './LayerRowNode'

/** A line with what it has from the lines around it. */
export interface PlacedRow {
  readonly node: LayerRowNode
  readonly index: number
  readonly parent: PlacedRow | undefined
  /** Counted from 1 among the rows with the same parent. */
  readonly position: number
  readonly siblings: Family
  readonly children: Family
  /** Clips follow one another in time, so a row in a track has no place of its own to give up. */
  readonly isInTrack: boolean
}

/** All rows with the same parent. */
interface Family {
  readonly size: number
}

export function placeRows(nodes: readonly LayerRowNode[]): readonly PlacedRow[] {
  const top = { size: 0 }
  /** The last row and those around it, from the outermost. */
  const open: (PlacedRow & { readonly children: { size: number } })[] = []
  return nodes.map((node, index) => {
    open.length = node.depth
    const parent = open.at(-1)
    const siblings = parent ? parent.children : top
    const placed = {
      node,
      index,
      parent,
      position: ++siblings.size,
      siblings,
      children: { size: 0 },
      isInTrack: node.kind !== 'track' && parent !== undefined && (parent.isInTrack || parent.node.kind === 'track'),
    }
    open.push(placed)
    return placed
  })
}
