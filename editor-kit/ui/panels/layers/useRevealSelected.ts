/*
 * Opens the rows above the selected blocks whenever the selection changes. The parents are
 * gathered up to the root, sorted by kind and handed to reveal.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useEffect } from 'react'
import { layerKindOf } from './rows/layerTreeSections'
import { useExpandedRows } from './useExpandedRows'

/** What is selected on the canvas can be seen in the list. */
export function useRevealSelected(engine: TrelvoEngine, selected: readonly BlockId[]) {
  const { reveal } = useExpandedRows()
  useEffect(() => {
    // Blocks in the same group share their parents, so the set drops the repeats. The selected
    // blocks themselves aren't opened on their own account.
    const above = [...new Set(selected.flatMap((id) => blocksAbove(engine, id)))]
    const ofKind = (...kinds: readonly string[]) =>
      above.filter((id) => kinds.includes(layerKindOf(engine.block.getType(id))))
    if (above.length > 0) reveal({ pages: ofKind('page'), groups: ofKind('group', 'track') })
  }, [engine, selected, reveal])
}

function blocksAbove(engine: TrelvoEngine, id: BlockId): BlockId[] {
  // A deleted block has nothing above it, which also ends the recursion.
  const parent = engine.block.isValid(id) ? engine.block.getParent(id) : null
  return parent === null ? [] : [parent, ...blocksAbove(engine, parent)]
}
