import { type Block, subtree } from '../document'
import type { Engine } from '../Engine'
import { motionOf } from './motion/motionOf'

/** The blocks that are there at this moment, and whether each is on its way. */
export function blocksInSight(engine: Engine, root: Block): ReadonlyMap<Block, boolean> {
  const seen = new Map<Block, boolean>()
  for (const block of subtree(engine.blocks, root))
    if (engine.times.isNow(block)) seen.set(block, motionOf(engine, block) !== undefined)
  return seen
}

/** Tells two moments of a page apart that look different. Nothing while something is on its way: then each one does. */
export function whatIsSeen(engine: Engine, root: Block): string | undefined {
  const seen = blocksInSight(engine, root)
  if ([...seen.values()].includes(true)) return undefined
  return Array.from(seen.keys(), ({ id }) => id).join()
}
