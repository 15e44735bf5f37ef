/** CSS pixels. */
export const previewPanelWidths = { min: 300, start: 348, max: 720 } as const

export const clampPreviewWidth = (width: number): number =>
  Math.round(Math.min(previewPanelWidths.max, Math.max(previewPanelWidths.min, width)))
