/*
 * Lines blocks up with an edge or the middle of a box, or spreads them out evenly, along one axis
 * at a time. Both work on global boxes: they measure all blocks first, work out a distance for
 * each and hand it to `moveBy`, with 0 for the other axis. The two predicates tell callers
 * beforehand whether there is anything to do; the moving functions take the blocks as they are
 * given.
 */
import { paired } from 'basics/lists'
import type { HorizontalAlignment, VerticalAlignment } from 'editor-kit/module'
import { type Block, pageAround, parentOf } from '../document'
import type { Engine } from '../Engine'
import { type Box, union } from '../geometry'
import { Failure } from '../native/Failure'
import { moveBy } from './writePlace'

type Axis = 'x' | 'y'
const sideOf = { x: 'width', y: 'height' } as const

const shares: Readonly<Record<Axis, ReadonlyMap<string, number>>> = {
  x: new Map([
    ['Left', 0],
    ['Center', 0.5],
    ['Right', 1],
  ]),
  y: new Map([
    ['Top', 0],
    ['Center', 0.5],
    ['Bottom', 1],
  ]),
}

const isMovable = ({ type, values }: Block) =>
  type.group === 'design' && type.name !== 'page' && !values.transformLocked

export const isAlignable = (blocks: readonly Block[]): boolean => blocks.some(isMovable)
/**
 * The outer two stay where they are, so it takes a third to have one that moves.
 */
export const isDistributable = (blocks: readonly Block[]): boolean => blocks.filter(isMovable).length > 2

/** One block against its page, several against the box around them all. */
export function align(
  engine: Engine,
  blocks: readonly Block[],
  axis: Axis,
  alignment: HorizontalAlignment | VerticalAlignment,
): void {
  const part = shares[axis].get(alignment)
  if (part === undefined) throw new Failure(`Blocks cannot be aligned to "${alignment}".`)
  // Measured before the first move, so that no distance depends on a block that has already been
  // moved.
  const boxes = blocks.map((block) => engine.geometry.globalBox(block))
  const [first, ...others] = blocks
  const around = first && others.length === 0 ? pageBox(engine, first) : union(boxes)
  if (!around) return
  for (const [block, box] of paired(blocks, boxes)) {
    // In a box from 0 to 100, a block at 10 that is 20 wide moves by 0 - 10 + 1 * (100 - 20) = 70
    // for `Right` and ends at 100; for `Center` it moves by 30, to 40.
    const distance = around[axis] - box[axis] + part * (around[sideOf[axis]] - box[sideOf[axis]])
    moveBy(engine, block, { x: 0, y: 0, [axis]: distance })
  }
}

function pageBox({ blocks, geometry }: Engine, block: Block): Box | undefined {
  const around = pageAround(blocks, block) ?? parentOf(blocks, block)
  return around && geometry.globalBox(around)
}

/** Equal gaps between the blocks; the outer two stay. */
export function distribute(engine: Engine, blocks: readonly Block[], axis: Axis): void {
  const placed = blocks
    .map((block) => ({ block, box: engine.geometry.globalBox(block) }))
    .sort((a, b) => a.box[axis] - b.box[axis])
  const first = placed[0]
  const last = placed.at(-1)
  if (!first || !last || placed.length < 3) return
  const side = sideOf[axis]
  const taken = placed.reduce((sum, { box }) => sum + box[side], 0)
  // Blocks at 0, 30 and 90 with widths 10, 20 and 10 take 40 of 100, so both gaps are 30 and the
  // middle one moves to 40. Blocks that take more than the span get a negative gap and overlap
  // equally.
  const gap = (last.box[axis] + last.box[side] - first.box[axis] - taken) / (placed.length - 1)
  let next = first.box[axis]
  for (const { block, box } of placed) {
    moveBy(engine, block, { x: 0, y: 0, [axis]: next - box[axis] })
    next += box[side] + gap
  }
}
