import { unitsPerInch } from 'basics/geometry'
import type { DesignUnit } from 'editor-kit/module'
import type { Block } from '../document'

/** How many design units one design pixel measures, as zoom levels count them. */
export function unitsPerPixel(scene: Block | undefined): number {
  if (!scene || scene.values.designUnit === 'Pixel') return 1
  return unitsPerInch(scene.values.designUnit, 0) / scene.values['scene/dpi']
}

/** What a length is multiplied with when the scene changes from its present unit to another. */
export function unitFactor({ values }: Block, to: DesignUnit): number {
  const pixelsPerInch = values['scene/dpi'] * values['scene/pixelScaleFactor']
  return unitsPerInch(to, pixelsPerInch) / unitsPerInch(values.designUnit, pixelsPerInch)
}

/** How many pixels of an exported picture one design unit makes. */
export function exportPixelsPerUnit({ values }: Block): number {
  if (values.designUnit === 'Pixel') return values['scene/pixelScaleFactor']
  return values['scene/dpi'] / unitsPerInch(values.designUnit, 0)
}
