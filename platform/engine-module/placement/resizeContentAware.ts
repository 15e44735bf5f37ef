import { type Block, childrenOf, gathered } from '../document'
import type { Engine } from '../Engine'
import { centerOf, cornersOf, identity, invert, mapPoint, type Size } from '../geometry'
import { scaleContent } from './scaleLengths'
import { centerAt, growth, keepFrames, resizeTo, stretchFrame } from './writePlace'

/** Gives a block another size and lays its content out anew: grounds still cover it, the rest keeps its ratio and its place. */
export function resizeContentAware(engine: Engine, block: Block, size: Size): void {
  const { blocks, geometry } = engine
  const before = geometry.size(block)
  // Groups have no ground of their own and stretch what they hold.
  const content = block.type.name === 'group' ? [] : contentOf(engine, block)
  const grounds = new Set(content.filter((child) => covers(engine, child, before)))
  const standing = content.flatMap((child) => gathered(blocks, child))
  keepFrames(engine, standing, () => resizeTo(engine, block, size))
  const factors = growth(before, size)
  const [least, most] = [Math.min(factors.x, factors.y), Math.max(factors.x, factors.y)]
  for (const child of content) {
    const { x, y } = centerOf(geometry.frame(child))
    scaleContent(blocks, child, least)
    if (grounds.has(child)) {
      const to = isSquareTo(child) ? factors : { x: most, y: most }
      stretchFrame(engine, child, to.x / least, to.y / least)
    }
    centerAt(engine, child, { x: x * factors.x, y: y * factors.y })
  }
}

/** Tracks lie over the whole page: their clips are its content. */
const contentOf = ({ blocks }: Engine, block: Block): Block[] =>
  childrenOf(blocks, block).flatMap((child) =>
    child.type.name === 'track' || child.type.name === 'captionTrack' ? childrenOf(blocks, child) : [child],
  )

/** Whether all corners of what stands around a block lie within it. */
function covers({ geometry }: Engine, block: Block, around: Size): boolean {
  const { width, height } = geometry.size(block)
  const inverse = invert(geometry.toParent(block)) ?? identity
  const slack = 0.01 * Math.max(around.width, around.height)
  return cornersOf({ x: 0, y: 0, ...around })
    .map((corner) => mapPoint(inverse, corner))
    .every(({ x, y }) => x >= -slack && y >= -slack && x <= width + slack && y <= height + slack)
}

/** Its sides go along with those of what stands around it. */
const isSquareTo = ({ values }: Block): boolean => Math.abs(Math.sin(2 * values.rotation)) < 1e-3
