import { type Placement, placementsFittingSize, previewViewsOf } from 'configurations/placements'
import type { BlockId } from 'editor-kit/module'
import { useCallback } from 'react'
import type { PreviewedEditor } from '../PreviewedEditor'
import { type PurposeContext, pageSizeOf, placementsOfPage } from '../purposes/pagePurposes'
import { useAfterEdits } from './useAfterEdits'

/** The pages with the places that they are made for. With `anyPlacement` all places that they fit can be previewed. */
export function usePlacedPages(controller: PreviewedEditor, context: PurposeContext, anyPlacement: boolean) {
  const placementsOf = useCallback(
    (page: BlockId) => placementsOfPage(controller.engine, page, context),
    [controller, context],
  )
  const previewedPlacementsOf = useCallback(
    (page: BlockId): readonly Placement[] => {
      if (!anyPlacement) return placementsOf(page)
      return controller.engine.block.isValid(page) ? placementsFittingSize(pageSizeOf(controller.engine, page)) : []
    },
    [controller, placementsOf, anyPlacement],
  )
  const placed = useAfterEdits(controller.engine, () => {
    const pages = controller.pages().filter((page) => controller.engine.block.isValid(page))
    const views = pages.map((page) => [page, previewViewsOf(previewedPlacementsOf(page)).map(({ id }) => id)] as const)
    return {
      pages,
      /** The ids of the views in which a page can be previewed; only of those that have some. */
      viewsOf: new Map<BlockId, readonly string[]>(views.filter(([, ids]) => ids.length > 0)),
      hasZones: pages.some((page) => placementsOf(page).some(({ zones }) => zones.length > 0)),
    }
  })
  return { placementsOf, previewedPlacementsOf, ...placed }
}
