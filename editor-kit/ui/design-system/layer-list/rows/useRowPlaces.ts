/*
 * Builds a function that tells for a given row how it joins the highlighted rows around it and
 * where it stands among its siblings.
 */
import { useMemo } from 'react'
import { activeGroup } from './activeGroup'
import type { PlacedRow } from './placeRows'

/** Tells of each row what depends on the rows around it. */
export function useRowPlaces(
  rows: readonly PlacedRow[],
  selection: ReadonlySet<number>,
  activePageId: number | undefined,
) {
  const isInGroup = useMemo(() => activeGroup(rows, selection, activePageId), [rows, selection, activePageId])
  // Past either end of the list `rows` gives undefined, so the first row starts a run and the last
  // ends one.
  const isHighlighted = (row: PlacedRow | undefined) =>
    row !== undefined && (isInGroup.has(row) || selection.has(row.node.id))
  return (row: PlacedRow) => ({
    isInActiveGroup: isInGroup.has(row),
    isRunStart: !isHighlighted(rows[row.index - 1]),
    isRunEnd: !isHighlighted(rows[row.index + 1]),
    isInTrack: row.isInTrack,
    ariaPosInSet: row.position,
    ariaSetSize: row.siblings.size,
  })
}
