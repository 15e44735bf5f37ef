import {
  categoryPlacements,
  hasZonesOrPreviews,
  type Placement,
  placementFits,
  resolvedPlacements,
} from '../placements'
import type { PageSize } from '../setups/EditorConfig'
import { type PagePurpose, withoutNarrowing } from './PagePurpose'

/** The placements that a page of this size is for. */
export function placementsOfPurpose(
  purpose: PagePurpose,
  size: PageSize,
  placements: readonly Placement[] = resolvedPlacements,
): readonly Placement[] {
  switch (purpose.kind) {
    case 'none':
      return []
    case 'placement':
      return placements.filter((placement) => placement.id === purpose.id && placementFits(placement, size))
    case 'category':
      return categoryPlacements(purpose.id, size, placements).filter(({ id }) => purpose.only?.includes(id) ?? true)
  }
}

export interface CategoryChoices {
  /** The category's placements that show the person something. */
  readonly choices: readonly Placement[]
  readonly ticked: readonly string[]
}

/** The placements that the person can tick, for a purpose that leaves a choice. */
export function categoryChoices(purpose: PagePurpose, size: PageSize): CategoryChoices | undefined {
  if (purpose.kind !== 'category') return undefined
  const choices = categoryPlacements(purpose.id, size).filter(hasZonesOrPreviews)
  if (choices.length < 2) return undefined
  return { choices, ticked: choices.map(({ id }) => id).filter((id) => purpose.only?.includes(id) ?? true) }
}

/** The purpose after one placement, or `all`, was ticked or unticked; nothing when that changes nothing. */
export function tickPlacementInCategory(purpose: PagePurpose, size: PageSize, target: string): PagePurpose | undefined {
  const { choices, ticked } = categoryChoices(purpose, size) ?? {}
  if (purpose.kind !== 'category' || !choices || !ticked) return undefined
  if (target === 'all') return purpose.only && withoutNarrowing(purpose)
  const choosable = choices.map(({ id }) => id)
  if (!choosable.includes(target)) return undefined
  const next = ticked.includes(target) ? ticked.filter((id) => id !== target) : [...ticked, target]
  if (next.length === 0) return undefined
  if (next.length === choices.length) return withoutNarrowing(purpose)
  // Placements that the menu doesn't show keep their place.
  const unseen = placementsOfPurpose(purpose, size).filter(({ id }) => !choosable.includes(id))
  const kept = new Set([...next, ...unseen.map(({ id }) => id)])
  const only = categoryPlacements(purpose.id, size).flatMap(({ id }) => (kept.has(id) ? [id] : []))
  return { kind: 'category', id: purpose.id, only }
}
