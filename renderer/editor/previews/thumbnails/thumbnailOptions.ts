import type { BlockAPI } from 'editor-kit'
import { blockSize } from '../../canvas/pictures/pictureSizes'

/** How to export a block so that its picture is so wide. */
export function thumbnailOptions(
  blocks: Pick<BlockAPI, 'isValid' | 'getFrameWidth' | 'getFrameHeight'>,
  block: number,
  width: number,
) {
  const size = blockSize(blocks, block)
  if (!size) return null
  const targetHeight = Math.max(1, Math.round((width * size.height) / size.width))
  return { mimeType: 'image/png', targetWidth: width, targetHeight } as const
}
