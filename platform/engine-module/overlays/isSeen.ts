import { ancestors, type Block } from '../document'
import type { Engine } from '../Engine'

/** Stands in the scene, and neither it nor anything around it is hidden. */
export function isSeen({ blocks }: Engine, block: Block): boolean {
  const around = [...ancestors(blocks, block)]
  return around.at(-1)?.type.name === 'scene' && [block, ...around].every(({ values }) => values.visible)
}
