import type { DesignUnit } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { unitFactor } from '../geometry'
import { scaleLengths } from '../placement'

/** Everything keeps its size and gets other numbers. */
export function setDesignUnit({ blocks }: Engine, scene: Block, unit: DesignUnit): void {
  const factor = unitFactor(scene, unit)
  // Sizes of pages that the callers keep are theirs, and no length to convert.
  if (factor !== 1) for (const block of [...blocks.all()]) scaleLengths(blocks, block, factor)
  for (const stack of blocks.ofType('stack'))
    if (!stack.values['stack/spacingInScreenspace'])
      blocks.write(stack, 'stack/spacing', Math.fround(stack.values['stack/spacing'] * factor))
  blocks.write(scene, 'designUnit', unit)
}
