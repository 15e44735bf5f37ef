import type { LayerRowNode } from './LayerRowNode'

/**
 * Which rows belong to what the person works in: selected rows with children and the nearest groups around selected rows, all that
 * lies below them, and the active page.
 */
export function activeGroup(
  rows: readonly LayerRowNode[],
  parents: readonly number[],
  selection: ReadonlySet<number>,
  activePageId: number | undefined,
): readonly boolean[] {
  const nearestGroup: number[] = []
  const isIn = rows.map(({ id }) => id === activePageId)
  for (const [index, row] of rows.entries()) {
    const parent = parents[index]!
    const group = rows[parent]?.kind === 'group' ? parent : (nearestGroup[parent] ?? -1)
    nearestGroup.push(group)
    if (!selection.has(row.id)) continue
    if (row.hasChildren) isIn[index] = true
    if (group !== -1) isIn[group] = true
  }
  // The active page is marked, yet what lies on it isn't for that reason alone.
  for (const [index, parent] of parents.entries()) {
    if (isIn[parent] && (rows[parent]!.id !== activePageId || selection.has(activePageId))) isIn[index] = true
  }
  return isIn
}
