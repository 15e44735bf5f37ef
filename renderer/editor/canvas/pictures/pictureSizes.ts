/*
 * Measures a block's frame and derives PNG export options from it, with null for a block that is
 * invalid or has no finite, positive size.
 */
import type { Size } from 'basics/geometry'
import type { BlockAPI } from 'editor-kit'

type Measured = Pick<BlockAPI, 'isValid' | 'getFrameWidth' | 'getFrameHeight'>

export function blockSize(blocks: Measured, block: number): Size | null {
  if (!blocks.isValid(block)) return null
  const size = { width: blocks.getFrameWidth(block), height: blocks.getFrameHeight(block) }
  return Object.values(size).every((side) => Number.isFinite(side) && side > 0) ? size : null
}

/** How to export a block so that it fits into a square of this side. */
export function previewOptions(blocks: Measured, block: number, side: number) {
  const size = blockSize(blocks, block)
  if (!size) return null
  const scale = side / Math.max(size.width, size.height)
  // A block of 1000 by 500 and a side of 200 give 200 by 100. The floor of 1 keeps a very thin
  // block from rounding to 0 pixels.
  const scaled = (length: number) => Math.max(1, Math.round(length * scale))
  return { mimeType: 'image/png', targetWidth: scaled(size.width), targetHeight: scaled(size.height) } as const
}
