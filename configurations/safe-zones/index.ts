export { isPageKey } from './checkSafeZoneSettings'
export { largestClearRect } from './largestClearRect'
export { circlePath, rectPath, roundedRectPath, type ZoneShapes, zoneShapes } from './zoneShapes'
export { customZoneBands, toDesignUnit, zonesOnPage } from './zonesOnPage'
