/*
 * Finds the page that the selection belongs to and the page whose layers to list. The second
 * follows the first, and a ref carries it over renders in which nothing is selected. A change of
 * the active scene clears the ref.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isPageBlock, pageOf } from 'editor-kit/ui/design-rules'
import { useEffect, useRef } from 'react'
import { listedPages } from './rows/layerTreeSections'

/**
 * `activePage` is that of the selection; `shownPage`, whose layers are listed, stays the last one when nothing is selected.
 */
export function usePageInWork(engine: TrelvoEngine, selected: readonly BlockId[]) {
  // A selected page goes before other blocks, wherever it stands in the selection.
  const inWork = selected.find((id) => isPageBlock(engine, id)) ?? selected[0]
  const activePage = inWork === undefined ? undefined : (pageOf(engine, inWork) ?? undefined)
  return { activePage, shownPage: useShownPage(engine, activePage) }
}

function useShownPage(engine: TrelvoEngine, activePage: BlockId | undefined): BlockId | undefined {
  const { block, scene } = engine
  const last = useRef<BlockId>(undefined)
  useEffect(
    () =>
      scene.onActiveChanged(() => {
        last.current = undefined
      }),
    [scene],
  )
  if (scene.get() === null) return undefined
  const pages = listedPages(engine)
  const wanted = activePage ?? (last.current !== undefined && block.isValid(last.current) ? last.current : undefined)
  const isListed = wanted !== undefined && pages.includes(wanted)
  // If the wanted page was deleted or isn't listed, the current page takes over, then the first
  // one. The result is remembered for the next render.
  last.current = isListed ? wanted : (scene.getCurrentPage() ?? pages[0])
  return last.current
}
