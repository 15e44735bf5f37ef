/*
 * Applies a drop shadow from options of which any part may be missing. The whole object is checked
 * before the block is touched; then the shadow is enabled and the given parts are set one at a
 * time. The schema is exported because placing media checks its `shadow` option with it.
 */
import type { BlockId } from 'editor-kit/module'
import { number, object, optional, type Struct } from 'superstruct'
import { checkArgument } from '../../frame/checkArgument'
import type { Color } from '../../values/color'
import { blockId, color } from '../../values/schemas'
import type { Blocks } from '../Blocks'

export interface DropShadowOptions {
  readonly color?: Color
  readonly offset?: { readonly x?: number; readonly y?: number }
  readonly blur?: { readonly x?: number; readonly y?: number }
}

/**
 * One axis may come alone: an offset of `{ x: 4 }` leaves the vertical one as it was.
 */
const pair = optional(object({ x: optional(number()), y: optional(number()) }))

export const dropShadowOptions: Struct<DropShadowOptions | undefined, unknown> = optional(
  object({ color: optional(color), offset: pair, blur: pair }),
)

/** Switches the shadow on. What isn't given stays as the block had it. */
export function applyDropShadow(blocks: Blocks, block: BlockId, options: DropShadowOptions = {}): void {
  checkArgument('block', block, blockId)
  checkArgument('options', options, dropShadowOptions)
  const { color, offset, blur } = options
  blocks.setDropShadowEnabled(block, true)
  if (color) blocks.setDropShadowColor(block, color)
  // Compared with undefined rather than tested for truth, because 0 is a value to set.
  if (offset?.x !== undefined) blocks.setDropShadowOffsetX(block, offset.x)
  if (offset?.y !== undefined) blocks.setDropShadowOffsetY(block, offset.y)
  if (blur?.x !== undefined) blocks.setDropShadowBlurRadiusX(block, blur.x)
  if (blur?.y !== undefined) blocks.setDropShadowBlurRadiusY(block, blur.y)
}
