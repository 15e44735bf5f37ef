import { useRef } from 'react'
import type { LayerRowNode } from '../rows/LayerRowNode'
import { placeRows } from '../rows/placeRows'
import { useDwellTimer } from './useDwellTimer'

/** Opens a closed row over which something is held for a while, and closes it again once that has gone elsewhere. */
export function useRowsOpenedByDrag(rows: readonly LayerRowNode[], onToggleExpand: (id: number) => void) {
  const opened = useRef<number[]>([])
  const dwell = useDwellTimer((id) => {
    opened.current.push(id)
    onToggleExpand(id)
  })
  return {
    holdOver: (row: LayerRowNode | undefined) => dwell.arm(row?.hasChildren && !row.isExpanded ? row.id : undefined),
    /** @param droppedIn The row where the drag has ended well: it stays open, with those around it. */
    leave: (droppedIn?: number) => {
      dwell.cancel()
      const stays = droppedIn === undefined ? new Set() : withAncestors(rows, droppedIn)
      for (const id of opened.current.splice(0).toReversed()) {
        const isOpen = rows.some((row) => row.id === id && row.isExpanded)
        if (isOpen && !stays.has(id)) onToggleExpand(id)
      }
    },
  }
}

function withAncestors(rows: readonly LayerRowNode[], id: number): ReadonlySet<number> {
  const found = new Set([id])
  for (let row = placeRows(rows).find(({ node }) => node.id === id); row; row = row.parent) found.add(row.node.id)
  return found
}
