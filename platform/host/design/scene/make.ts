/*
 * Creates blocks and writes their fields one at a time, in the order in which the values object
 * lists them.
 */
import { rgbOf } from 'basics/colors'
import { type Block, type Blocks, type BlockValues, findBlockType, rgba } from 'platform/engine-module/scene-form'

export type Values = Partial<BlockValues>

/**
 * The type must be one that findBlockType finds, as its result is used unchecked.
 */
export function make(blocks: Blocks, type: string, values: Values = {}): Block {
  // biome-ignore lint/style/noNonNullAssertion: callers name types that there are
  const block = blocks.create(findBlockType(type)!)
  writeAll(blocks, block, values)
  return block
}

export function writeAll(blocks: Blocks, block: Block, values: Values): void {
  for (const [field, value] of Object.entries(values)) blocks.write(block, field as keyof BlockValues, value as never)
}

export function color(hex: string) {
  // Channels from 0 to 255 become fractions, so 51 turns into 0.2.
  const [red, green, blue] = rgbOf(hex)
  return rgba(red / 255, green / 255, blue / 255)
}
