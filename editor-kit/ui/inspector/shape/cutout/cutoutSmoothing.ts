import type { DesignUnit } from 'editor-kit/module'
import { convertLengthUnit } from 'editor-kit/ui/design-rules'

/** Fully smoothed, a contour's corners are rounded over so many pixels. */
const fullPixels = 200

/** How many percent a design unit of smoothing is. */
export const smoothingPercentage = (unit: DesignUnit, dpi: number): number =>
  (100 * convertLengthUnit(1, unit, 'Pixel', dpi, dpi)) / fullPixels
