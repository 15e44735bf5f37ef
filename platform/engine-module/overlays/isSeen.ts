import { ancestors, type Block } from '../document'
import type { Engine } from '../Engine'

/** Stands in the scene, its time has come, and neither it nor anything around it is hidden. */
export function isSeen({ blocks, times }: Engine, block: Block): boolean {
  const around = [...ancestors(blocks, block)]
  const isHidden = [block, ...around].some(({ values }) => !values.visible)
  return around.at(-1)?.type.name === 'scene' && !isHidden && times.isShown(block)
}
