import type { Placement, PlacementCategory } from './Placement'
import file from './placements.json'

type FiledPlacement = Omit<Placement, 'zones'> & Partial<Pick<Placement, 'zones'>>

const filed = file.placements as readonly unknown[] as readonly FiledPlacement[]

export const placementCategories: readonly PlacementCategory[] = file.categories

/** Every placement in the order in which they are offered, with the zones that one takes from another. */
export const resolvedPlacements: readonly Placement[] = filed.map((placement) => ({
  ...placement,
  zones: placement.zones ?? filed.find(({ id }) => id === placement.zonesOf)?.zones ?? [],
}))

/** True when the placement can tell the person anything at all about the page. */
export function hasGuidance(placement: Placement): boolean {
  return hasZonesOrPreviews(placement) || placement.advice !== undefined
}

export function hasZonesOrPreviews({ zones, previews = [] }: Placement): boolean {
  return zones.length > 0 || previews.length > 0
}
