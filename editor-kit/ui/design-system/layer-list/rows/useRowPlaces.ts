import { useMemo } from 'react'
import { activeGroup } from './activeGroup'
import { enclosingTrackIndices, isInsideTrack, type LayerRowNode, parentRowIndices, setPositions } from './LayerRowNode'

/** Tells of each row what depends on the rows around it. */
export function useRowPlaces(
  rows: readonly LayerRowNode[],
  selection: ReadonlySet<number>,
  activePageId: number | undefined,
) {
  const shape = useMemo(() => {
    const parents = parentRowIndices(rows)
    return { parents, tracks: enclosingTrackIndices(rows, parents), positions: setPositions(parents) }
  }, [rows])
  const isInGroup = useMemo(
    () => activeGroup(rows, shape.parents, selection, activePageId),
    [rows, shape, selection, activePageId],
  )
  const isHighlighted = (index: number) => {
    const row = rows[index]
    return row !== undefined && (isInGroup[index] || selection.has(row.id))
  }
  return (index: number) => ({
    isInActiveGroup: isInGroup[index]!,
    isRunStart: !isHighlighted(index - 1),
    isRunEnd: !isHighlighted(index + 1),
    isInTrack: isInsideTrack(shape.tracks, index),
    ariaPosInSet: shape.positions[index]!.position,
    ariaSetSize: shape.positions[index]!.size,
  })
}
