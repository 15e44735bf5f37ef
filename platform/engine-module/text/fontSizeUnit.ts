import type { Block } from '../document'
import { unitsPerPixel } from '../geometry'

/** Lengths of the design for one unit of the font sizes that callers name: sizes are kept as lengths. */
export function fontSizeUnit(scene: Block | undefined): number {
  if (!scene || scene.values.fontSizeUnit === 'Pixel') return unitsPerPixel(scene)
  return (unitsPerPixel(scene) * scene.values['scene/dpi']) / 72
}
