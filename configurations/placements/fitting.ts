import type { PageSize } from '../setups/EditorConfig'
import type { Placement } from './Placement'
import { resolvedPlacements } from './placements'

// Sizes are rounded to whole pixels or to a printer's units, so shapes are compared with half a percent to spare.
const shapeTolerance = 0.005

/** True when the two sizes are of one shape, whatever their scale. */
export function sameFormat(a: PageSize, b: PageSize): boolean {
  return Math.abs((a.width * b.height) / (a.height * b.width) - 1) <= shapeTolerance
}

/** True when a page of this size can be published in the placement. */
export function placementFits({ canvas }: Pick<Placement, 'canvas'>, size: PageSize): boolean {
  return !canvas || sameFormat(canvas, size)
}

export function placementsFittingSize(size: PageSize): readonly Placement[] {
  return resolvedPlacements.filter((placement) => placementFits(placement, size))
}

/** The placements that a category stands for on a page of this size: those that are measured, and fit. */
export function categoryPlacements(
  categoryId: string,
  size: PageSize,
  placements: readonly Placement[] = resolvedPlacements,
): readonly Placement[] {
  return placements.filter(
    (placement) => placement.category === categoryId && placement.canvas && placementFits(placement, size),
  )
}
