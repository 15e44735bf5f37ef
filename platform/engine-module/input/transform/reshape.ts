import type { Vec2 } from 'editor-kit/module'
import { type Block, parentOf } from '../../document'
import type { Engine } from '../../Engine'
import { type Box, centerOf, identity, invert, mapPoint, multiply, type Size } from '../../geometry'
import { centerAt, hasPicture, reframe, resizeTo, scaleContent, stretch } from '../../placement'
import { grown, type Pull } from './resizedBox'
import type { SelectionFrame } from './SelectionFrame'

/** Gives blocks the size and place that follow when the frame around them grows by these factors. */
export function reshape(
  engine: Engine,
  selected: readonly Block[],
  frame: SelectionFrame,
  factors: Vec2,
  pull: Pull,
): void {
  const { blocks, geometry } = engine
  const box = grown(frame.size, factors, pull)
  const toFrame = invert(frame.toScene) ?? identity
  const [alone] = selected.length === 1 ? selected : []
  const change = (block: Block) => {
    const { x, y } = mapPoint(
      multiply(toFrame, geometry.toScene(block)),
      centerOf({ x: 0, y: 0, ...geometry.size(block) }),
    )
    if (pull.scalesContent) scaleContent(blocks, block, factors.x)
    else if (!alone) stretch(engine, block, factors.x, factors.y)
    else {
      const { width, height } = box
      const grows = (side: number) => side !== 0 || pull.keepsRatio
      resizeTo(engine, block, { ...(grows(pull.side.x) && { width }), ...(grows(pull.side.y) && { height }) })
    }
    const center = alone
      ? heldBy(box, geometry.size(block), pull.side)
      : { x: box.x + x * factors.x, y: box.y + y * factors.y }
    putCenter(engine, block, mapPoint(frame.toScene, center))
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

function putCenter(engine: Engine, block: Block, center: Vec2): void {
  const parent = parentOf(engine.blocks, block)
  const toParent = parent && invert(engine.geometry.toScene(parent))
  centerAt(engine, block, toParent ? mapPoint(toParent, center) : center)
}
