import type { TrelvoEngine } from 'editor-kit/engine'
import type { DesignUnit } from 'editor-kit/module'
import { getUnitSuffix } from 'editor-kit/ui/design-rules'
import type { NumberSpec } from 'editor-kit/ui/design-system'

const steps: Readonly<Record<DesignUnit, number>> = { Pixel: 1, Millimeter: 0.1, Inch: 0.01 }

/** Unit and steps of a field that holds a length of the design. */
export function lengthField({ scene }: Pick<TrelvoEngine, 'scene'>, spec?: NumberSpec) {
  const unit = scene.getDesignUnit()
  return { unit: getUnitSuffix(unit), spec: { step: steps[unit], precision: 2, ...spec } }
}
