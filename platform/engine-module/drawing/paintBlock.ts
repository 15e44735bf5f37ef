import { type Block, childrenOf } from '../document'
import type { Engine } from '../Engine'
import { flat } from '../geometry'
import { drawnChildren } from '../placement'
import { noBlock } from '../schema'
import { isPlain, setBlendMode } from './blendModes'
import type { Painting } from './Painters'
import { groundOutline } from './pageGround'
import { paintLook } from './paintLook'

/** Draws a block as it stands in its parent. */
export function paintBlock(engine: Engine, painting: Painting, block: Block): void {
  const { values } = block
  const isOnScreen = painting.purpose === 'screen'
  const isOut = !isOnScreen && !values.includedInExport
  if (!values.visible || isOut || painting.leavesOut?.(block) || painting.memory?.misses(block)) return
  if (engine.painters.hides.some((hides) => hides(block, painting.purpose))) return
  paintInPlace(engine, painting, block)
}

/** The same, whether it is to be seen or not. */
export function paintInPlace(engine: Engine, painting: Painting, block: Block): void {
  const { canvas } = painting
  const isOnScreen = painting.purpose === 'screen'
  engine.painters.paintMoving(painting, block, () => {
    canvas.save()
    canvas.concat(flat(engine.geometry.toParent(isOnScreen ? engine.standIns.framed(block) : block)))
    paintContent(engine, painting, block)
    canvas.restore()
  })
}

/** Some of a block's children, by their number. What the block itself shows comes with the first of them. */
export interface Portion {
  readonly from: number
  readonly to: number
}

/** Draws a block and all below it in its own coordinates, whatever its place and visibility. */
export function paintContent(engine: Engine, painting: Painting, block: Block, portion?: Portion): void {
  const { blocks, geometry } = engine
  const { canvas, kit } = painting
  const size = geometry.size(block)
  const hasLayer = openLayer(engine, painting, block)
  // What nobody has accepted yet is for the screen only.
  const seen = painting.purpose === 'screen' ? engine.standIns.seen(block) : block
  if (painting.memory) canvas.drawPicture(painting.memory.pictureOf(painting, block))
  else if (!portion?.from) paintLook(engine, painting, seen, geometry.size(seen))
  const clip = block.values.clipped ? groundOutline(kit, blocks, block, size) : undefined
  if (clip) {
    canvas.save()
    canvas.clipPath(painting.own(clip), kit.ClipOp.Intersect, true)
  }
  const children = drawnChildren(blocks, block)
  for (const child of portion ? children.slice(portion.from, portion.to) : children) paintBlock(engine, painting, child)
  if (clip) canvas.restore()
  if (block.values.matteSource !== noBlock)
    engine.mattes.cut(painting, block, (painting, matte) => paintInPlace(engine, painting, matte))
  if (hasLayer) canvas.restore()
}

/** Whether a block is mixed with what lies beneath as a whole, so that no portions of it can be drawn. */
export const isMixed = ({ type, values }: Block): boolean =>
  values.matteSource !== noBlock ||
  (type.supports.has('Opacity') && values.opacity < 1) ||
  (type.supports.has('BlendMode') && !isPlain(values['blend/mode']))

/** Blocks that are seen through or blend with what is beneath them do so as a whole. */
function openLayer({ blocks, shaders }: Engine, painting: Painting, block: Block): boolean {
  const { type, values } = block
  const opacity = type.supports.has('Opacity') ? values.opacity : 1
  const mode = type.supports.has('BlendMode') ? values['blend/mode'] : 'Normal'
  if (!isMixed(block) && !keepsBlendingInside(block)) return false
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
