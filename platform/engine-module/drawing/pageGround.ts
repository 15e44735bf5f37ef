import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Block, Blocks } from '../document'
import { about, type Box, type Matrix, type Size, scaling, translation } from '../geometry'
import { outlineOf } from './outlines'
import { transformed } from './pathSpace'

/** What a block's fill covers: its frame, and a page's bleed around it. */
export function groundOf({ type, values }: Block, { width, height }: Size): Box {
  if (type.name !== 'page' || !values['page/marginEnabled']) return { x: 0, y: 0, width, height }
  const side = (name: 'left' | 'top' | 'right' | 'bottom') =>
    Math.max(0, values[`page/margin/${name}`] * values['page/marginScale'])
  const [left, top] = [side('left'), side('top')]
  return { x: -left, y: -top, width: left + width + side('right'), height: top + height + side('bottom') }
}

/** Enlarges a fill about the middle of its frame until it covers the ground: what is trimmed away must go on from what stays. */
export function fillToGround({ width, height }: Size, ground: Box): Matrix {
  const reach = (before: number, after: number, side: number) => 1 + (2 * Math.max(0, before, after)) / (side || 1)
  const scale = Math.max(
    reach(-ground.x, ground.x + ground.width - width, width),
    reach(-ground.y, ground.y + ground.height - height, height),
  )
  return about({ x: width / 2, y: height / 2 }, scaling(scale))
}

/** The caller deletes it. */
export function groundOutline(kit: CanvasKit, blocks: Blocks, block: Block, size: Size): Path | undefined {
  const ground = groundOf(block, size)
  const outline = outlineOf(kit, blocks, block, ground)
  return outline && (ground.x || ground.y) ? transformed(kit, outline, translation(ground.x, ground.y)) : outline
}
