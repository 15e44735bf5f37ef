import type { Vec2 } from 'editor-kit/module'
import { type Block, parentOf } from '../../document'
import type { Engine } from '../../Engine'
import { type Box, centerOf, identity, invert, mapPoint, multiply, type Size } from '../../geometry'
import { centerAt, hasPicture, moveBy, reframe, resizeTo, scaleContent, stretchContent } from '../../placement'
import { grown, type Pull } from './resizedBox'
import { frameOf, placeIn, type SelectionFrame } from './SelectionFrame'

/** Less is only the rounding of numbers. */
const leastGrowth = 1e-9

const mostCorrections = 3

/** Gives blocks the size and place that follow when the frame around them grows by these factors. */
export function reshape(
  engine: Engine,
  selected: readonly Block[],
  frame: SelectionFrame,
  factors: Vec2,
  pull: Pull,
): void {
  if (Math.max(Math.abs(factors.x - 1), Math.abs(factors.y - 1)) < leastGrowth) return
  grow(engine, selected, frame, factors, pull)
  const isAround = selected.length > 1 || selected[0]?.type.name === 'group'
  if (isAround && !pull.keepsRatio) fitAround(engine, selected, frame, factors, pull)
}

/**
 * Turned blocks can't be slanted: pulled by a side, the frame around them comes out otherwise than the pointer asks. How much
 * it has grown tells what is still missing; then it is brought back to what stands still.
 */
function fitAround(engine: Engine, selected: readonly Block[], frame: SelectionFrame, factors: Vec2, pull: Pull): void {
  const [axis, length] = pull.side.x === 0 ? (['y', 'height'] as const) : (['x', 'width'] as const)
  const measure = () => {
    // Groups are as large as what they hold once that is laid out.
    engine.frame.layOut()
    return frameOf(engine, selected) ?? frame
  }
  const before = frame.size[length]
  const wanted = before * factors[axis]
  let factor = factors[axis]
  let present = measure()
  for (let round = 0; round < mostCorrections; round++) {
    const rate = (present.size[length] - before) / (factor - 1)
    const next = Math.max(pull.smallest / before, 1 + (wanted - before) / rate)
    if (!(rate > 0) || Math.abs(next - factor) < 1e-4 * factor) break
    grow(engine, selected, present, { x: 1, y: 1, [axis]: next / factor }, pull)
    factor = next
    present = measure()
  }
  const toFrame = invert(frame.toScene) ?? identity
  const still = { x: 0, y: 0, [axis]: pull.fromMiddle ? 0 : -pull.side[axis] }
  const placeOf = ({ size, toScene }: SelectionFrame) =>
    mapPoint(multiply(toFrame, toScene), placeIn(size, still))[axis]
  const way = { x: 0, y: 0, [axis]: placeOf(frame) - placeOf(present) }
  for (const block of selected) moveBy(engine, block, mapPoint({ ...frame.toScene, e: 0, f: 0 }, way))
}

function grow(engine: Engine, selected: readonly Block[], frame: SelectionFrame, factors: Vec2, pull: Pull): void {
  const { blocks, geometry } = engine
  const box = grown(frame.size, factors, pull)
  const toFrame = invert(frame.toScene) ?? identity
  const [alone] = selected.length === 1 ? selected : []
  const change = (block: Block) => {
    const { x, y } = mapPoint(
      multiply(toFrame, geometry.toScene(block)),
      centerOf({ x: 0, y: 0, ...geometry.size(block) }),
    )
    let shift: Vec2 = { x: 0, y: 0 }
    if (pull.scalesContent) scaleContent(blocks, block, factors.x)
    else if (!alone) shift = stretchContent(engine, block, factors.x, factors.y)
    else {
      const { width, height } = box
      const grows = (side: number) => side !== 0 || pull.keepsRatio
      resizeTo(engine, block, { ...(grows(pull.side.x) && { width }), ...(grows(pull.side.y) && { height }) })
    }
    const center = alone
      ? heldBy(box, geometry.size(block), pull.side)
      : { x: box.x + x * factors.x, y: box.y + y * factors.y }
    putCenter(engine, block, mapPoint(frame.toScene, center), shift)
  }
  if (alone && !pull.scalesContent && isCropped(engine, alone)) reframe(engine, alone, () => change(alone))
  else selected.forEach(change)
}

/** Pictures are cropped by their frame, unless they always fit into it by themselves. */
function isCropped(engine: Engine, block: Block): boolean {
  const { contentFillMode: mode } = block.values
  const staysCover = engine.settings.get('features/transformEditsRetainCoverMode')
  return hasPicture(engine, block) && mode !== 'Contain' && !(mode === 'Cover' && staysCover)
}

/** A text that wraps anew gets another height than the frame was given: it grows away from what stands still. */
const heldBy = (box: Box, { width, height }: Size, side: Vec2): Vec2 => ({
  x: box.x + (side.x < 0 ? box.width - width / 2 : width / 2),
  y: box.y + (side.y < 0 ? box.height - height / 2 : height / 2),
})

/** Beside a place of the scene, by a way in the coordinates of the block's parent. */
function putCenter(engine: Engine, block: Block, center: Vec2, shift: Vec2): void {
  const parent = parentOf(engine.blocks, block)
  const toParent = (parent && invert(engine.geometry.toScene(parent))) ?? identity
  const { x, y } = mapPoint(toParent, center)
  centerAt(engine, block, { x: x + shift.x, y: y + shift.y })
}
