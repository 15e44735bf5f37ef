import { type Block, childrenOf } from '../document'
import type { Engine } from '../Engine'
import { flat } from '../geometry'
import { drawnChildren } from '../placement'
import { isPlain, setBlendMode } from './blendModes'
import type { Painting } from './Painters'
import { groundOutline } from './pageGround'
import { paintLook } from './paintLook'

/** Draws a block as it stands in its parent. */
export function paintBlock(engine: Engine, painting: Painting, block: Block): void {
  const { values } = block
  const isOnScreen = painting.purpose === 'screen'
  const isOut = !isOnScreen && !values.includedInExport
  if (!values.visible || isOut || engine.painters.hides.some((hides) => hides(block, painting.purpose))) return
  if (painting.leavesOut?.(block) || painting.memory?.misses(block)) return
  const { canvas } = painting
  engine.painters.paintMoving(painting, block, () => {
    canvas.save()
    canvas.concat(flat(engine.geometry.toParent(isOnScreen ? engine.standIns.framed(block) : block)))
    paintContent(engine, painting, block)
    canvas.restore()
  })
}

/** Draws a block and all below it in its own coordinates, whatever its place and visibility. */
export function paintContent(engine: Engine, painting: Painting, block: Block): void {
  const { blocks, geometry } = engine
  const { canvas, kit } = painting
  const size = geometry.size(block)
  const hasLayer = openLayer(engine, painting, block)
  // What nobody has accepted yet is for the screen only.
  const seen = painting.purpose === 'screen' ? engine.standIns.seen(block) : block
  if (painting.memory) canvas.drawPicture(painting.memory.pictureOf(block))
  else paintLook(engine, painting, seen, geometry.size(seen))
  const clip = block.values.clipped ? groundOutline(kit, blocks, block, size) : undefined
  if (clip) {
    canvas.save()
    canvas.clipPath(painting.own(clip), kit.ClipOp.Intersect, true)
  }
  for (const child of drawnChildren(blocks, block)) paintBlock(engine, painting, child)
  if (clip) canvas.restore()
  if (hasLayer) canvas.restore()
}

/** Blocks that are seen through or blend with what is beneath them do so as a whole. */
function openLayer({ blocks, shaders }: Engine, painting: Painting, block: Block): boolean {
  const { type, values } = block
  const opacity = type.supports.has('Opacity') ? values.opacity : 1
  const mode = type.supports.has('BlendMode') ? values['blend/mode'] : 'Normal'
  if (opacity >= 1 && isPlain(mode) && !keepsBlendingInside(block)) return false
  const { canvas, kit } = painting
  const layer = painting.own(new kit.Paint())
  layer.setAlphaf(Math.max(0, opacity))
  setBlendMode(kit, shaders, layer, mode)
  canvas.saveLayer(layer)
  return true

  /** The members of a group blend with each other alone, unless it lets them pass through. */
  function keepsBlendingInside({ type, values }: Block): boolean {
    return type.name === 'group' && values['blend/mode'] === 'Normal' && childrenOf(blocks, block).some(blends)
  }
  function blends(member: Block): boolean {
    return !isPlain(member.values['blend/mode']) || childrenOf(blocks, member).some(blends)
  }
}
