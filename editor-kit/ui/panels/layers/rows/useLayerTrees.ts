import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { type LayerListMode, useEngineSelector } from 'editor-kit/ui/design-system'
import { useMemo, useRef } from 'react'
import { useExpandedRows } from '../useExpandedRows'
import { useKnownLayers } from './KnownLayers'
import { layerTreeSections, listedDesign } from './layerTreeSections'
import { newRowCache, reuseUnchangedRows } from './reuseUnchangedRows'

/** The trees of one or two lists, and the rows of both. Whatever is as it was before is the same object, too. */
export function useLayerTrees(engine: TrelvoEngine, modes: readonly LayerListMode[], shownPage: BlockId | undefined) {
  const { isExpanded } = useExpandedRows()
  const known = useKnownLayers(engine)
  const caches = useRef({ pages: newRowCache(), layers: newRowCache(), combined: newRowCache() }).current
  const design = useEngineSelector(engine, listedDesign)
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is known tells its changes by its version, and the names of the modes count.
  const trees = useMemo(
    () =>
      modes.map((mode) => {
        const { nodes, rootId } = layerTreeSections({ design, known, isExpanded }, mode, shownPage)
        return { mode, rootId, nodes: reuseUnchangedRows(caches[mode], nodes) }
      }),
    [design, known, known.version(), isExpanded, modes.join(), shownPage],
  )
  const [first, second] = trees.map(({ nodes }) => nodes)
  const rows = useMemo(() => [first ?? [], second ?? []].flat(), [first, second])
  return { trees, rows }
}
