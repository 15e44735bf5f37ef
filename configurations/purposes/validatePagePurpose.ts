/*
 * Turns the raw value of a page into a purpose that can be used, a sentence on why it can't, or
 * both. The text is parsed first, then its id is looked up among the known placements or
 * categories, and a category narrowed to certain placements has each of them checked against the
 * page's size. An unknown id rejects the whole purpose, while a misfit inside a narrowing is only
 * left out.
 */
import {
  categoryIds,
  categoryPlacements,
  type Placement,
  type PlacementCategory,
  placementCategories,
  placementFits,
  resolvedPlacements,
} from '../placements'
import type { PageSize } from '../setups/EditorConfig'
import { type CategoryPurpose, narrowedCategory, type PagePurpose, parsePagePurpose } from './PagePurpose'

/** A purpose that can be used, what is wrong with the value, or both where only a part of it was left out. */
type ValidatedPurpose =
  | { readonly purpose: PagePurpose; readonly problem?: string }
  | { readonly purpose?: undefined; readonly problem: string }

/** Checks the purpose that a page carries against the placements that a page of its size can be for. */
export function validatePagePurpose(
  value: unknown,
  size: PageSize,
  placements: readonly Placement[] = resolvedPlacements,
  categories: readonly PlacementCategory[] = placementCategories,
): ValidatedPurpose {
  const purpose = parsePagePurpose(value)
  if (!purpose) {
    const shown = JSON.stringify(String(value).slice(0, 60))
    // The failing results leave out the `purpose` key instead of setting it to undefined:
    // resolvePagePurpose spreads them over a default of `none`, which an explicit undefined would
    // overwrite.
    return { problem: `not a purpose: ${shown} (use "placement:<id>", "category:<id>" or "none")` }
  }
  switch (purpose.kind) {
    case 'none':
      return { purpose }
    case 'placement': {
      const placement = placements.find(({ id }) => id === purpose.id)
      if (!placement) return { problem: `unknown placement \`${purpose.id}\`` }
      const { canvas } = placement
      // A placement without a canvas takes pages of any size, so there is nothing to compare.
      if (!canvas || placementFits(placement, size)) return { purpose }
      const shape = `${canvas.width} × ${canvas.height}`
      return { problem: `placement \`${purpose.id}\` is for ${shape} pages and their ratio, not for this page` }
    }
    case 'category':
      if (!categoryIds(categories).includes(purpose.id)) return { problem: `unknown category \`${purpose.id}\`` }
      return purpose.only ? validateNarrowing(purpose, purpose.only, size, placements) : { purpose }
  }
}

function validateNarrowing(
  { id: category }: CategoryPurpose,
  only: readonly string[],
  size: PageSize,
  placements: readonly Placement[],
): ValidatedPurpose {
  // Filtering the fitting ids, not the written ones, puts them in category order and drops
  // repeats.
  const fitting = categoryPlacements(category, size, placements).map(({ id }) => id)
  const purpose = narrowedCategory(
    category,
    fitting.filter((id) => only.includes(id)),
    fitting,
  )
  // The set reports a repeated stranger once. The purpose survives even if all its ids are
  // strangers: `tiktok` alone on a 1080 × 1080 page leaves the plain short-video category.
  const strangers = [...new Set(only)].filter((id) => !fitting.includes(id))
  if (strangers.length === 0) return { purpose }
  const remarks = strangers.map((id) => {
    const placement = placements.find((entry) => entry.id === id)
    if (!placement) return `unknown placement \`${id}\``
    return placement.category === category
      ? `\`${id}\` is not for this page`
      : `\`${id}\` is in category \`${placement.category}\``
  })
  return { purpose, problem: `left out: ${remarks.join(', ')}` }
}
