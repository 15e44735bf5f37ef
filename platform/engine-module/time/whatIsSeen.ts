import { type Block, subtree } from '../document'
import type { Engine } from '../Engine'
import { motionOf } from './motion/motionOf'

/** The blocks that are there at this moment, each with whether it is on its way. */
export function* blocksInSight(engine: Engine, root: Block): Generator<readonly [Block, boolean]> {
  for (const block of subtree(engine.blocks, root))
    if (engine.times.isNow(block)) yield [block, motionOf(engine, block) !== undefined]
}

/** Tells two moments of a page apart that look different. Nothing while something is on its way: then each one does. */
export function whatIsSeen(engine: Engine, root: Block): string | undefined {
  const seen: number[] = []
  for (const [{ id }, isMoving] of blocksInSight(engine, root)) {
    if (isMoving) return undefined
    seen.push(id)
  }
  return seen.join()
}
