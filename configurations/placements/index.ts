export { categoryIds, categoryLabel } from './categories'
export { categoryPlacements, placementFits, placementsFittingSize, sameFormat } from './fitting'
export type {
  Placement,
  PlacementCategory,
  PlacementPurpose,
  Rectangle,
  Zone,
  ZoneCause,
  ZoneEdge,
} from './Placement'
export { hasGuidance, hasZonesOrPreviews, placementCategories, resolvedPlacements } from './placements'
export { type PreviewView, previewViewLabels, previewViewsOf } from './previewViews'
