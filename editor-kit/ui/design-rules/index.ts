/** What the interface knows of designs beside the engine's own API: units, tracks and groups, guides, modes. */
export { clampBetween, wrapToRange } from './ranges'
export { convertDesignUnit, formatMeasure, getUnitSuffix } from './units'
