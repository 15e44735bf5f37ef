/** One line of a layer tree. Lines stand in the order they are shown: a parent right before its children. */
export interface LayerRowNode {
  /** The block that the line stands for. */
  readonly id: number
  /** 0 at the top. */
  readonly depth: number
  readonly kind: 'page' | 'group' | 'track' | 'leaf'
  /** There are lines below it once it is expanded. */
  readonly hasChildren: boolean
  readonly isExpanded: boolean
  readonly isLocked: boolean
  readonly isLockedByAncestor: boolean
  readonly isHiddenByAncestor: boolean
}

/** What a line shows of its block. */
export interface LayerAppearance {
  readonly icon: string
  /** The block's own name, which may be empty. */
  readonly label: string
  /** What such a block is called by default. */
  readonly typeLabel: string
  /** Shown in place of both. */
  readonly title?: string
  readonly isVisible: boolean
  readonly canHide: boolean
  readonly canLock: boolean
  /** The block always stays in front of the others, or behind them. */
  readonly fixed?: 'top' | 'bottom'
}

export const layerDisplayName = ({
  label,
  typeLabel,
  title,
}: Pick<LayerAppearance, 'label' | 'typeLabel' | 'title'>): string => title || label || typeLabel

export const isLayerLocked = (row: LayerRowNode): boolean => row.isLocked || row.isLockedByAncestor

/** Whether others can be dropped into a row or between its children. */
export const canHoldChildren = (row: LayerRowNode): boolean =>
  (row.kind === 'page' || row.kind === 'group') && !isLayerLocked(row)

/** For each row the position of its parent, or -1 at the top. */
export function parentRowIndices(rows: readonly Pick<LayerRowNode, 'depth'>[]): number[] {
  const lastAtDepth: number[] = []
  return rows.map(({ depth }, index) => {
    lastAtDepth.length = depth
    lastAtDepth.push(index)
    return lastAtDepth[depth - 1] ?? -1
  })
}

/** For each row the position of the track that it is or lies in, or -1. */
export function enclosingTrackIndices(
  rows: readonly Pick<LayerRowNode, 'kind'>[],
  parents: readonly number[],
): number[] {
  const tracks: number[] = []
  for (const [index, parent] of parents.entries())
    tracks.push(rows[index]?.kind === 'track' ? index : (tracks[parent] ?? -1))
  return tracks
}

/** Clips follow one another in time, so a row in a track has no place of its own to give up. */
export const isInsideTrack = (tracks: readonly number[], index: number): boolean =>
  tracks[index] !== -1 && tracks[index] !== index

interface SetPosition {
  /** Counted from 1 among the rows with the same parent. */
  readonly position: number
  readonly size: number
}

export function setPositions(parents: readonly number[]): SetPosition[] {
  const sizes = new Map<number, number>()
  const positions = parents.map((parent) => {
    const position = (sizes.get(parent) ?? 0) + 1
    sizes.set(parent, position)
    return position
  })
  return positions.map((position, index) => ({ position, size: sizes.get(parents[index]!)! }))
}
