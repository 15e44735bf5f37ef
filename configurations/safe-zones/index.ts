export { checkSafeZoneSettings, isPageKey } from './checkSafeZoneSettings'
export { blockedRects, keepInnerRect, largestClearRect } from './largestClearRect'
export {
  flattenOutline,
  type OutlineSegment,
  outlineContainsRect,
  outlineInnerRect,
  type Point,
  parseOutline,
} from './outline'
export { circlePath, rectPath, roundedRectPath, type ZoneShapes, zoneShapes } from './zoneShapes'
export { customZoneBands, type DesignUnit, toDesignUnit, zonesOnPage } from './zonesOnPage'
