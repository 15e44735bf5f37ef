import type { Size } from 'basics/geometry'
import type { BlockAPI } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'

/** Undefined of what takes no room. */
export function sizeOf(api: BlockAPI, block: BlockId): Size | undefined {
  const [width, height] = [api.getFrameWidth(block), api.getFrameHeight(block)]
  return width > 0 && height > 0 ? { width, height } : undefined
}

export const isStillLoading = (api: BlockAPI, block: BlockId): boolean =>
  api.getState(block).type === 'Pending' || api.getChildren(block).some((child) => isStillLoading(api, child))

/** In the screen's own pixels: the picture fills the width of its slot, and a tall one its height. */
export const pictureHeight = ({ width, height }: Size, slotWidth: number, pixelRatio: number): number =>
  Math.max(1, Math.round(slotWidth * pixelRatio * Math.min(1, height / width)))
