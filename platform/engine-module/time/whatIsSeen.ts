import { type Block, subtree } from '../document'
import type { Engine } from '../Engine'
import { motionOf } from './motion/motionOf'

/** Tells two moments of a page apart that look different. Nothing while something is on its way: then each one does. */
export function whatIsSeen(engine: Engine, root: Block): string | undefined {
  const shown: number[] = []
  for (const block of subtree(engine.blocks, root)) {
    if (!engine.times.isNow(block)) continue
    if (motionOf(engine, block)) return undefined
    shown.push(block.id)
  }
  return shown.join()
}
