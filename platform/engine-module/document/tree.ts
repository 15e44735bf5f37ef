import type { BlockId } from 'editor-kit/module'
import { Failure } from '../native/Failure'
import { type BlockGroup, noBlock } from '../schema'
import type { Block, Blocks } from './Blocks'

/** The slots of single parts, and those of stacks, in the order in which they are saved. */
const partSlots = [
  'fill',
  'shape',
  'blur',
  'inAnimation',
  'loopAnimation',
  'outAnimation',
  'transition',
  'strokeFill',
] as const
const stackSlots = ['effects', 'subshapes'] as const

export type PartSlot = (typeof partSlots)[number]
export type StackSlot = (typeof stackSlots)[number]

/** What fits where. */
export const slotGroups: Readonly<Record<PartSlot | StackSlot, BlockGroup>> = {
  fill: 'fill',
  shape: 'shape',
  blur: 'blur',
  inAnimation: 'animation',
  loopAnimation: 'animation',
  outAnimation: 'animation',
  transition: 'transition',
  strokeFill: 'fill',
  effects: 'effect',
  subshapes: 'shape',
}

function checkFit({ type }: Block, slot: PartSlot | StackSlot): void {
  const group = slotGroups[slot]
  if (type.group !== group) throw new Failure(`A block of type ${type.name} is no ${group}.`)
}

export const parentOf = (blocks: Blocks, block: Block): Block | undefined => blocks.get(block.values.parent)

/** From the back to the front. */
export const childrenOf = (blocks: Blocks, block: Block): Block[] => existing(blocks, block.values.children)

const existing = (blocks: Blocks, ids: readonly BlockId[]): Block[] => {
  const found: Block[] = []
  for (const id of ids) {
    const block = blocks.get(id)
    if (block) found.push(block)
  }
  return found
}

/**
 * Everything attached to a block that is no child: its fill, shape, effects and so on, each with parts of its own, such as
 * the shapes within a compound.
 */
export function allPartsOf(blocks: Blocks, { type, values }: Block, found: Block[] = []): Block[] {
  // Of all other parts, only compounds have parts of their own.
  if (type.group !== 'design' && type.name !== 'shape/compound') return found
  const add = (id: BlockId) => {
    const part = blocks.get(id)
    if (!part) return
    found.push(part)
    allPartsOf(blocks, part, found)
  }
  for (const slot of partSlots) if (values[slot] !== noBlock) add(values[slot])
  for (const slot of stackSlots) for (const id of values[slot]) add(id)
  return found
}

/** A block with all below it and all parts of these. */
export function withEverything(blocks: Blocks, block: Block, found: Block[] = []): Block[] {
  found.push(block)
  allPartsOf(blocks, block, found)
  for (const id of block.values.children) {
    const child = blocks.get(id)
    if (child) withEverything(blocks, child, found)
  }
  return found
}

/** The block, then all below it, depth first. */
export function* subtree(blocks: Blocks, block: Block): Generator<Block> {
  yield block
  for (const child of childrenOf(blocks, block)) yield* subtree(blocks, child)
}

export function* ancestors(blocks: Blocks, block: Block): Generator<Block> {
  for (let parent = parentOf(blocks, block); parent; parent = parentOf(blocks, parent)) yield parent
}

/** The page that a block lies on; none for a page itself. */
export function pageAround(blocks: Blocks, block: Block): Block | undefined {
  for (const ancestor of ancestors(blocks, block)) if (ancestor.type.name === 'page') return ancestor
  return undefined
}

/** Groups and tracks only gather blocks, which stand on what lies below these. */
export const isGathering = ({ type }: Block): boolean => ['group', 'track', 'captionTrack'].includes(type.name)

/** What a block stands on, and is measured by in percent. */
export function groundOf(blocks: Blocks, block: Block): Block | undefined {
  for (const ancestor of ancestors(blocks, block)) if (!isGathering(ancestor)) return ancestor
  return undefined
}

/** The block with all that it gathers, and that stands on the same ground. */
export function gathered(blocks: Blocks, block: Block): readonly Block[] {
  if (!isGathering(block)) return [block]
  return [block, ...childrenOf(blocks, block).flatMap((child) => gathered(blocks, child))]
}

/** The child ends at `index`, counted after it has left its old place. Past the end means the end. */
export function insertChild(blocks: Blocks, parent: Block, child: Block, index: number): void {
  if (child.type.group !== 'design') throw new Failure('Only design blocks can be put into the scene.')
  if (parent.type.group !== 'design') throw new Failure('This block cannot have children.')
  if (parent.type.name === 'camera') throw new Failure('Nothing can be put into the camera.')
  if (child.type.name === 'camera' && parent.type.name !== 'scene') throw new Failure('The camera stays in the scene.')
  if (!(index >= 0)) throw new Failure(`A child cannot be inserted at position ${index}.`)
  if (parent === child || [...ancestors(blocks, parent)].includes(child))
    throw new Failure('A block cannot be put into itself.')
  detach(blocks, child)
  const siblings = parent.values.children
  blocks.write(parent, 'children', siblings.toSpliced(Math.trunc(index), 0, child.id))
  blocks.write(child, 'parent', parent.id)
}

export const appendChild = (blocks: Blocks, parent: Block, child: Block): void =>
  insertChild(blocks, parent, child, Number.POSITIVE_INFINITY)

/** Takes a child out of its parent, or a part off its host; the block itself stays. */
export function detach(blocks: Blocks, block: Block): void {
  const { id } = block
  const parent = parentOf(blocks, block)
  if (parent) {
    blocks.write(parent, 'children', without(parent.values.children, id))
    blocks.write(block, 'parent', noBlock)
  }
  const host = blocks.get(block.values.host)
  if (host) {
    for (const slot of partSlots) if (host.values[slot] === id) blocks.write(host, slot, noBlock)
    for (const slot of stackSlots) blocks.write(host, slot, without(host.values[slot], id))
    blocks.write(block, 'host', noBlock)
  }
}

/** Puts a part into a slot of its host; what was there stays as a block without a host. */
export function attach(blocks: Blocks, host: Block, slot: PartSlot, part: Block | undefined): void {
  if (part) checkFit(part, slot)
  const former = blocks.get(host.values[slot])
  if (former === part) return
  if (former) detach(blocks, former)
  if (!part) return
  detach(blocks, part)
  blocks.write(host, slot, part.id)
  blocks.write(part, 'host', host.id)
}

export function insertPart(blocks: Blocks, host: Block, slot: StackSlot, part: Block, index: number): void {
  checkFit(part, slot)
  if (part === host || allPartsOf(blocks, part).includes(host)) throw new Failure('A block cannot be a part of itself.')
  detach(blocks, part)
  blocks.write(host, slot, host.values[slot].toSpliced(index, 0, part.id))
  blocks.write(part, 'host', host.id)
}

/** Takes a part out of a stack without destroying it. */
export function removePart(blocks: Blocks, host: Block, slot: StackSlot, index: number): void {
  const part = blocks.get(host.values[slot][index] ?? noBlock)
  if (!part) throw new Failure(`This block has no ${slotGroups[slot]} at position ${index}.`)
  detach(blocks, part)
}

/** Removes a block with everything below it and attached to it. */
export function destroy(blocks: Blocks, block: Block): void {
  detach(blocks, block)
  blocks.removeAll(withEverything(blocks, block))
  const { document } = blocks
  const selected = document.values.selection.filter((id) => blocks.get(id))
  if (selected.length < document.values.selection.length) blocks.write(document, 'selection', selected)
}

const without = (ids: readonly BlockId[], id: BlockId): readonly BlockId[] =>
  ids.includes(id) ? ids.filter((other) => other !== id) : ids
