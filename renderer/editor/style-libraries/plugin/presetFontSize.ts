import { ownValue } from 'basics/records'
import type { DesignUnit } from 'editor-kit/module'

/** Body text as a part of the page's shorter side, and the smallest text that can still be read. */
const rules: Readonly<Record<DesignUnit, { readonly part: number; readonly smallest: number }>> = {
  Pixel: { part: 0.025, smallest: 8 },
  // Six points.
  Millimeter: { part: 0.02, smallest: (6 * 25.4) / 72 },
  Inch: { part: 0.02, smallest: 6 / 72 },
}

/** How large a text stands on a page, in the design's unit. The ratio is to body text; nothing for a unit that isn't known. */
export function presetFontSize(width: number, height: number, unit: DesignUnit, ratio: number): number | undefined {
  const rule = ownValue(rules, unit)
  if (!rule || !Number.isFinite(ratio)) return undefined
  const side = Math.max(0, Math.min(width, height))
  const body = Math.max(side * rule.part, rule.smallest)
  return Math.min(body * Math.max(ratio, 0.5), Math.max(side * 0.25, rule.smallest))
}
