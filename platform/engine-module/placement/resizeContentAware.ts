import { type Block, childrenOf } from '../document'
import type { Engine } from '../Engine'
import { type Box, centerOf, type Size } from '../geometry'
import { scaleContent } from './scaleLengths'
import { centerAt, moveTo, resizeTo } from './writePlace'

/** Gives a block another size and lays its content out anew: grounds still cover it, the rest keeps its ratio and its place. */
export function resizeContentAware(engine: Engine, block: Block, size: Size): void {
  const before = engine.geometry.size(block)
  const factorX = before.width > 0 ? size.width / before.width : 1
  const factorY = before.height > 0 ? size.height / before.height : 1
  const content = contentOf(engine, block).map((child) => ({ child, frame: engine.geometry.frame(child) }))
  resizeTo(engine, block, size)
  for (const { child, frame } of content) {
    if (covers(frame, before)) {
      moveTo(engine, child, { x: frame.x * factorX, y: frame.y * factorY })
      resizeTo(engine, child, { width: frame.width * factorX, height: frame.height * factorY })
    } else {
      const center = centerOf(frame)
      scaleContent(engine.blocks, child, Math.min(factorX, factorY))
      centerAt(engine, child, { x: center.x * factorX, y: center.y * factorY })
    }
  }
}

/** Tracks lie over the whole page: their clips are its content. */
const contentOf = ({ blocks }: Engine, block: Block): Block[] =>
  childrenOf(blocks, block).flatMap((child) =>
    child.type.name === 'track' || child.type.name === 'captionTrack' ? childrenOf(blocks, child) : [child],
  )

function covers({ x, y, width, height }: Box, around: Size): boolean {
  const slack = 0.01 * Math.max(around.width, around.height)
  return x <= slack && y <= slack && x + width >= around.width - slack && y + height >= around.height - slack
}
