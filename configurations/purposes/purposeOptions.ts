import {
  categoryIds,
  categoryLabel,
  categoryPlacements,
  hasZonesOrPreviews,
  type Placement,
  type PlacementCategory,
  placementCategories,
  placementFits,
  resolvedPlacements,
} from '../placements'
import type { PageSize } from '../setups/EditorConfig'
import { formatPagePurpose, type PagePurpose, withoutNarrowing } from './PagePurpose'

/** A purpose that the person can choose for a page: its text form, and what it is called. */
export interface PurposeOption {
  readonly id: string
  readonly label: string
}

/**
 * The categories worth offering for a page of this size: those with a placement that shows something on it, and beside them
 * the same category's purposes that take pages of any size.
 */
export function offeredCategoryIds(
  size: PageSize,
  placements: readonly Placement[] = resolvedPlacements,
  categories: readonly PlacementCategory[] = placementCategories,
): readonly string[] {
  const isLive = (id: string) => categoryPlacements(id, size, placements).some(hasZonesOrPreviews)
  const takesAnySize = (id: string) => placements.some(({ category, canvas }) => category === id && !canvas)
  return categories.flatMap((category) => {
    const ids = categoryIds([category])
    return ids.some(isLive) ? ids.filter((id) => isLive(id) || takesAnySize(id)) : []
  })
}

export function purposeLabel(
  purpose: PagePurpose,
  placements: readonly Placement[] = resolvedPlacements,
  categories: readonly PlacementCategory[] = placementCategories,
): string {
  switch (purpose.kind) {
    case 'none':
      return 'None'
    case 'placement':
      return placements.find(({ id }) => id === purpose.id)?.name ?? purpose.id
    case 'category':
      return categoryLabel(categories, purpose.id) ?? purpose.id
  }
}

/** What a page of this size can be for. What it is for now is always among them. */
export function purposeOptions(size: PageSize, current: PagePurpose): readonly PurposeOption[] {
  const optionOf = (purpose: PagePurpose): PurposeOption => ({
    id: formatPagePurpose(withoutNarrowing(purpose)),
    label: purposeLabel(purpose),
  })
  const fitting = resolvedPlacements.filter(
    (placement) => placement.canvas && placementFits(placement, size) && hasZonesOrPreviews(placement),
  )
  const options = [
    ...offeredCategoryIds(size).map((id) => optionOf({ kind: 'category', id })),
    ...fitting.map(({ id }) => optionOf({ kind: 'placement', id })),
    optionOf({ kind: 'none' }),
  ]
  const chosen = optionOf(current)
  return options.some(({ id }) => id === chosen.id) ? options : [chosen, ...options]
}
