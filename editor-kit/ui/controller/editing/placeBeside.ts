import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Of the shorter side of the scene's pages. */
const step = 0.02

/** Moves a copy down and to the right, by a number of steps, so that what it was made of can still be seen. */
export function placeBeside({ block, scene }: Pick<TrelvoEngine, 'block' | 'scene'>, copy: BlockId, steps = 1): void {
  const root = scene.get()
  if (root === null || block.isTransformLocked(copy) || !block.isAllowedByScope(copy, 'layer/move')) return
  const width = block.getFloat(root, 'scene/pageDimensions/width')
  const height = block.getFloat(root, 'scene/pageDimensions/height')
  const distance = step * steps * Math.min(width, height)
  const inMode = (mode: string, whole: number) => (mode === 'Percent' ? distance / whole : distance)
  block.setPositionX(copy, block.getPositionX(copy) + inMode(block.getPositionXMode(copy), width))
  block.setPositionY(copy, block.getPositionY(copy) + inMode(block.getPositionYMode(copy), height))
}
