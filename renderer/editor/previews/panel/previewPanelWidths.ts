/*
 * Keeps panel widths within limits, so 900 becomes 720 and 348.4 becomes 348.
 */
import { clamp } from 'basics/numbers'

/** CSS pixels. */
export const previewPanelWidths = { min: 300, start: 348, max: 720 } as const

export const clampPreviewWidth = (width: number): number =>
  Math.round(clamp(width, previewPanelWidths.min, previewPanelWidths.max))
