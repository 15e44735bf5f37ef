/*
 * Reads and writes what fills a block, be it a colour, a picture or a clip. Colours go through
 * `painted`, which finds the block that holds them, and pass in and out as hex. Pictures are known
 * by their file name in the workspace, which is turned into an address for the scene and back.
 */
import { hexOf } from 'basics/colors'
import type { NativeColor } from 'editor-kit/module'
import { type Block, type Blocks, shownColor, workspaceFile } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../plan/DesignPlan'
import { color } from './make'
import type { OpenScene } from './OpenScene'

/**
 * Keyed by block type. `painted` returns only blocks of these two types, which is what makes the
 * casts below hold.
 */
const fields = { text: 'fill/solid/color', 'fill/color': 'fill/color/value' } as const

/** The block that holds a block's colour: itself if it's a text, else its fill; none where a picture fills it. */
export function painted(blocks: Blocks, block: Block): Block | undefined {
  if (block.type.name === 'text') return block
  const fill = blocks.get(block.values.fill)
  return fill?.type.name === 'fill/color' ? fill : undefined
}

/**
 * Undefined where a picture or clip fills the block, so callers must allow for a block without a
 * colour.
 */
export function colorOf(blocks: Blocks, block: Block): string | undefined {
  const holder = painted(blocks, block)
  if (!holder) return undefined
  return hexOfColor(blocks, holder.values[fields[holder.type.name as keyof typeof fields]])
}

/**
 * Channels are shares of 1 in the scene and go up to 255 in hex: 0.2 becomes 51, or 33.
 */
export function hexOfColor(blocks: Blocks, value: NativeColor): string {
  const { r, g, b } = shownColor(blocks, value)
  return hexOf([r * 255, g * 255, b * 255])
}

/** The picture among the design's files that fills a block, also where one of these clips lets it move. */
export function pictureOf({ blocks }: OpenScene, block: Block, clips: DesignPlan['clips'] = {}): string | undefined {
  const fill = blocks.get(block.values.fill)
  if (fill?.type.name === 'fill/video') {
    // Clips are keyed by the picture that they set moving, so the key is the answer. Without
    // `clips`, a video fill gives undefined.
    const address = fill.values['fill/video/fileURI']
    return Object.entries(clips).find(([, { file }]) => workspaceFile(file) === address)?.[0]
  }
  if (fill?.type.name !== 'fill/image') return undefined
  const address = fill.values['fill/image/imageFileURI']
  // An address outside the workspace is none of the design's files and gives undefined.
  return address.startsWith(workspaceFile('')) ? address.slice(workspaceFile('').length) : undefined
}

/**
 * Changes the file of an existing image fill only; a block filled by a colour or a video stays as
 * it is.
 */
export function showPicture({ blocks }: OpenScene, block: Block, file: string): void {
  const fill = blocks.get(block.values.fill)
  if (fill?.type.name === 'fill/image') blocks.write(fill, 'fill/image/imageFileURI', workspaceFile(file))
}

/**
 * Tells whether there was a colour to change: false means that nothing was written.
 */
export function paint(blocks: Blocks, block: Block, hex: string): boolean {
  const holder = painted(blocks, block)
  if (!holder) return false
  blocks.write(holder, fields[holder.type.name as keyof typeof fields], color(hex))
  return true
}
