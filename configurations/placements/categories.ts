import type { PlacementCategory } from './Placement'

/** The ids by which placements and pages name a category: its own, or one for each of its purposes. */
export function categoryIds(categories: readonly PlacementCategory[]): readonly string[] {
  return categories.flatMap(({ id, purposes }) => purposes?.map((purpose) => `${id}/${purpose.id}`) ?? [id])
}

/** The display name of a category id, or nothing for one that no placement can have. */
export function categoryLabel(categories: readonly PlacementCategory[], id: string): string | undefined {
  for (const category of categories) {
    if (!category.purposes && category.id === id) return category.name
    const purpose = category.purposes?.find((purpose) => `${category.id}/${purpose.id}` === id)
    if (purpose) return `${category.name} / ${purpose.name}`
  }
  return undefined
}
