import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, DesignUnit } from 'editor-kit/module'
import { getUnitSuffix } from 'editor-kit/ui/design-rules'
import type { PageSides } from 'editor-kit/ui/editor-context'
import type { Snapshot } from 'editor-kit/ui/frame'

export const sideNames = ['top', 'right', 'bottom', 'left'] as const

export const sameOnAllSides = (value: number): PageSides => ({ top: value, right: value, bottom: value, left: value })

export const hasEqualSides = (sides: PageSides): boolean => sideNames.every((side) => sides[side] === sides.top)

/** Unit and steps of a field for the width of a margin. Inches go by eighths. */
export const marginSteps = (unit: DesignUnit) => ({
  unitLabel: getUnitSuffix(unit),
  ...(unit === 'Inch' ? { step: 0.125, maxFractionDigits: 3 } : { step: 1, maxFractionDigits: 2 }),
})

/** What a gesture on margins of pages may change. `property` is their common path. */
export const sidesSnapshot = (
  { block }: Pick<TrelvoEngine, 'block'>,
  pages: readonly BlockId[],
  property: 'page/margin' | 'page/safetyInset',
): Snapshot =>
  Object.fromEntries(
    pages.flatMap((page) => sideNames.map((side) => [`${page}:${side}`, block.getFloat(page, `${property}/${side}`)])),
  )
