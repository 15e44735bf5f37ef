import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Of the page's shorter side. */
const step = 0.02

/** Moves a copy down and to the right, by a number of steps, so that what it was made of can still be seen. */
export function placeBeside({ block, scene }: Pick<TrelvoEngine, 'block' | 'scene'>, copy: BlockId, steps = 1): void {
  const page = scene.getCurrentPage()
  if (page === null || block.isTransformLocked(copy) || !block.isAllowedByScope(copy, 'layer/move')) return
  const distance = step * steps * Math.min(block.getFrameWidth(page), block.getFrameHeight(page))
  const inMode = (mode: string, whole: number) => (mode === 'Percent' ? distance / whole : distance)
  block.setPositionX(copy, block.getPositionX(copy) + inMode(block.getPositionXMode(copy), block.getFrameWidth(page)))
  block.setPositionY(copy, block.getPositionY(copy) + inMode(block.getPositionYMode(copy), block.getFrameHeight(page)))
}
