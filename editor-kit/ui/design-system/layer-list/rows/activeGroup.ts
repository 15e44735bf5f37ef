import type { PlacedRow } from './placeRows'

/**
 * Which rows belong to what the person works in: selected rows with children and the nearest groups around selected rows, all that
 * lies below them, and the active page.
 */
export function activeGroup(
  rows: readonly PlacedRow[],
  selection: ReadonlySet<number>,
  activePageId: number | undefined,
): ReadonlySet<PlacedRow> {
  const isIn = new Set(rows.filter(({ node }) => node.id === activePageId))
  for (const row of rows) {
    if (!selection.has(row.node.id)) continue
    if (row.node.hasChildren) isIn.add(row)
    const group = groupAround(row)
    if (group) isIn.add(group)
  }
  // The active page is marked, yet what lies on it isn't for that reason alone.
  for (const row of rows) {
    const { parent } = row
    if (parent && isIn.has(parent) && (parent.node.id !== activePageId || selection.has(activePageId))) isIn.add(row)
  }
  return isIn
}

function groupAround({ parent }: PlacedRow): PlacedRow | undefined {
  return !parent || parent.node.kind === 'group' ? parent : groupAround(parent)
}
