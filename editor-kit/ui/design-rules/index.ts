/** What the interface knows of designs beside the engine's own API: units, tracks and groups, guides, modes. */
export { convertDesignUnit, formatMeasure, getUnitSuffix } from './units'
