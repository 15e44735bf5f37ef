import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** How much of a block shows on the canvas between bars and panels, from 0 to 1. */
export function shareInSight({ block, editor, element }: TrelvoEngine, id: BlockId): number {
  if (!element) return 0
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([id]) as [number, number, number, number]
  const { left, top, right, bottom } = editor.getSafeAreaInsets()
  return (
    shareWithin(x, width, left, element.clientWidth - right) *
    shareWithin(y, height, top, element.clientHeight - bottom)
  )
}

/** Lines count as a pixel wide. */
function shareWithin(start: number, length: number, from: number, to: number): number {
  const extent = Math.max(length, 1)
  return Math.max(0, Math.min(start + extent, to) - Math.max(start, from)) / extent
}
