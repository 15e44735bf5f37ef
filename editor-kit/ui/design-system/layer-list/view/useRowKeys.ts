import { type SyntheticEvent, useMemo, useRef } from 'react'
import { rowIdOf } from '../row/layerRowElement'
import { type KeyedRow, keyRows } from '../rows/keyRows'
import type { LayerRowNode } from '../rows/LayerRowNode'
import type { PlacedRow } from '../rows/placeRows'

interface Shown {
  readonly nodes: readonly LayerRowNode[] | undefined
  readonly rows: readonly KeyedRow[]
}

/**
 * Keys for the drawn rows. After a jump, rows that have left the sight show the layers that have come into it, which costs far less than
 * new ones. Some are bound to their layer: those that a hand has touched, which may have a menu open, and those of a list that has just
 * changed, which may still glide to their places.
 */
export function useRowKeys(nodes: readonly LayerRowNode[], drawn: readonly PlacedRow[]) {
  const shown = useRef<Shown>({ nodes: undefined, rows: [] })
  const made = useRef(0)
  const rows = useMemo(() => {
    const { rows: before, nodes: nodesBefore } = shown.current
    const hasChanged = nodesBefore !== nodes
    if (hasChanged) for (const row of before) row.isBound = true
    const ids = drawn.map(({ node }) => node.id)
    const rows = keyRows(before, ids, (id) => ({ id, key: made.current++, isBound: hasChanged }))
    shown.current = { nodes, rows }
    return rows
  }, [nodes, drawn])
  const bind = ({ target }: SyntheticEvent) => {
    const id = rowIdOf(target as Element)
    const row = shown.current.rows.find((each) => each.id === id)
    if (row) row.isBound = true
  }
  return {
    keys: rows.map(({ key }) => key),
    touches: { onPointerDownCapture: bind, onClickCapture: bind, onFocusCapture: bind },
  }
}
