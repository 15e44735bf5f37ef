import type { Path, Shader } from 'canvaskit-wasm'
import type { Block, Blocks } from '../document'
import type { Engine } from '../Engine'
import { flat, invert, type Size } from '../geometry'
import { paintColor } from './fillPainters'
import { outlineOf } from './outlines'
import { onCanvas, type Painting } from './Painters'
import { fillToGround, groundOf, groundOutline } from './pageGround'
import { paintStroke, roundCorners } from './paintStroke'
import { transformed } from './pathSpace'
import { drawRaster, fillOfRaster, type Raster, rasterOfFill, rasterOfInk } from './Raster'
import { recordInk } from './recordInk'

/** What the block itself shows: shadow, fill, stroke and content, through its effects and blur. */
export function paintLook(engine: Engine, painting: Painting, block: Block, size: Size): void {
  if (size.width <= 0 && size.height <= 0) return
  const draw = prepareLook(engine, painting, block, size)
  paintShadow(engine, painting, block, draw)
  draw()
}

/** Effects are worked out here, once; the shadow and the block itself are drawn from the outcome. */
function prepareLook(engine: Engine, painting: Painting, block: Block, size: Size): () => void {
  const { kit, own } = painting
  const content = engine.painters.contents.get(block.type.name)
  const fill = content ? undefined : fillOf(engine, painting, block, size)
  const paint = (painting: Painting, fill?: Shader) =>
    content ? content.paint(painting, block, size) : paintShape(engine, painting, block, size, fill)
  const filter = filterOf(engine, painting, block)
  if (!filter) return () => paint(painting, fill)
  if (fill && liesInFrame(engine, block)) {
    const filtered = own(fillOfRaster(painting, filter(rasterOfFill(painting, size, fill))))
    return () => paint(painting, filtered)
  }
  const ink = recordInk(kit, (recorded) => paint(onCanvas(painting, recorded), fill))
  own(ink.picture)
  if (!(ink.box.width > 0 && ink.box.height > 0)) return () => {}
  const filtered = filter(rasterOfInk(painting, size, ink))
  return () => drawRaster(painting, filtered)
}

/** Effects on a picture happen within its frame, which keeps its edges. Everything else is blurred or bent as a whole. */
const liesInFrame = ({ blocks }: Engine, block: Block): boolean =>
  block.type.name === 'page' || ['fill/image', 'fill/video'].includes(blocks.get(block.values.fill)?.type.name ?? '')

function fillOf({ blocks, painters }: Engine, painting: Painting, block: Block, size: Size): Shader | undefined {
  const fill = blocks.get(block.values.fill)
  const isLine = blocks.get(block.values.shape)?.type.name === 'shape/line'
  if (!fill || !block.values['fill/enabled'] || isLine) return undefined
  const shader = painters.fills.get(fill.type.name)?.(painting, fill, block, size)
  return shader && painting.own(shader)
}

function paintShape({ blocks }: Engine, painting: Painting, block: Block, size: Size, fill: Shader | undefined): void {
  const outline = outlineOf(painting.kit, blocks, block, size)
  if (!outline) return
  painting.own(outline)
  if (fill) paintFill(painting, blocks, block, size, outline, fill)
  paintStroke(painting, blocks, block, outline, size)
}

function paintFill(painting: Painting, blocks: Blocks, block: Block, size: Size, outline: Path, fill: Shader): void {
  const { canvas, kit, own } = painting
  const paint = own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setShader(fill)
  roundCorners(painting, blocks, block, paint)
  const ground = groundOf(block, size)
  if (ground.width === size.width && ground.height === size.height) {
    canvas.drawPath(outline, paint)
    return
  }
  const enlarged = fillToGround(size, ground)
  const area = transformed(kit, groundOutline(kit, blocks, block, size)!, invert(enlarged)!)
  canvas.save()
  canvas.concat(flat(enlarged))
  canvas.drawPath(own(area), paint)
  canvas.restore()
}

function paintShadow({ blocks }: Engine, painting: Painting, { type, values }: Block, draw: () => void): void {
  if (!type.supports.has('DropShadow') || !values['dropShadow/enabled']) return
  const { canvas, kit, own } = painting
  const shadow = own(new kit.Paint())
  const filter = kit.ImageFilter.MakeDropShadowOnly(
    values['dropShadow/offset/x'],
    values['dropShadow/offset/y'],
    values['dropShadow/blurRadius/x'] / 2,
    values['dropShadow/blurRadius/y'] / 2,
    paintColor(kit, blocks, values['dropShadow/color']),
    null,
  )
  shadow.setImageFilter(own(filter))
  const isClipped = values['dropShadow/clip']
  if (isClipped) canvas.saveLayer()
  canvas.saveLayer(shadow)
  draw()
  canvas.restore()
  if (!isClipped) return
  const hole = own(new kit.Paint())
  hole.setBlendMode(kit.BlendMode.DstOut)
  // Behind a block that is seen through there is no shadow either.
  hole.setColorFilter(own(kit.ColorFilter.MakeMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 8, 0])))
  canvas.saveLayer(hole)
  draw()
  canvas.restore()
  canvas.restore()
}

/** The block's effects from first to last, then its blur. Nothing when none of them changes anything. */
function filterOf(
  { blocks, painters, settings }: Engine,
  painting: Painting,
  { values }: Block,
): ((raster: Raster) => Raster) | undefined {
  const { effects, blur, blurEnabled } = values
  if ((effects.length === 0 && !blurEnabled) || !settings.get('features/effectsEnabled')) return undefined
  const filters = [...effects, ...(blurEnabled ? [blur] : [])].flatMap((id) => {
    const part = blocks.get(id)
    const filter = part?.values.effectEnabled && painters.filters.get(part.type.name)?.(painting, part)
    return filter || []
  })
  if (filters.length === 0) return undefined
  return (raster) => filters.reduce((filtered, filter) => filter(filtered), raster)
}
