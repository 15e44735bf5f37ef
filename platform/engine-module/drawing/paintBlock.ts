import type { ImageFilter } from 'canvaskit-wasm'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { flat, type Size } from '../geometry'
import { drawnChildren } from '../placement'
import { blendModes } from './blendModes'
import { paintColor } from './fillPainters'
import { outlineOf } from './outlines'
import type { Painting } from './Painters'
import { paintStroke, roundCorners } from './paintStroke'

/** Draws a block as it stands in its parent. */
export function paintBlock(engine: Engine, painting: Painting, block: Block): void {
  const { values } = block
  const isOut = painting.purpose === 'picture' && !values.includedInExport
  if (!values.visible || isOut || engine.painters.hides.some((hides) => hides(block, painting.purpose))) return
  if (painting.memory?.misses(block)) return
  const { canvas } = painting
  canvas.save()
  canvas.concat(flat(engine.geometry.toParent(block)))
  paintContent(engine, painting, block)
  canvas.restore()
}

/** Draws a block and all below it in its own coordinates, whatever its place and visibility. */
export function paintContent(engine: Engine, painting: Painting, block: Block): void {
  const { blocks, geometry } = engine
  const { canvas, kit } = painting
  const { values, type } = block
  const size = geometry.size(block)
  const opacity = type.supports.has('Opacity') ? values.opacity : 1
  const blendMode = kit.BlendMode[blendModes[type.supports.has('BlendMode') ? values['blend/mode'] : 'Normal']]
  const needsLayer = opacity < 1 || blendMode !== kit.BlendMode.SrcOver
  if (needsLayer) {
    const layer = painting.own(new kit.Paint())
    layer.setAlphaf(Math.max(0, opacity))
    layer.setBlendMode(blendMode)
    canvas.saveLayer(layer)
  }
  if (painting.memory) canvas.drawPicture(painting.memory.pictureOf(block))
  else paintLook(engine, painting, block, size)
  const clip = values.clipped ? outlineOf(kit, blocks, block, size) : undefined
  if (clip) {
    canvas.save()
    canvas.clipPath(painting.own(clip), kit.ClipOp.Intersect, true)
  }
  for (const child of drawnChildren(blocks, block)) paintBlock(engine, painting, child)
  if (clip) canvas.restore()
  if (needsLayer) canvas.restore()
}

/** What the block itself shows: shadow, fill, stroke and content, through its effects and blur. */
export function paintLook(engine: Engine, painting: Painting, block: Block, size: Size): void {
  if (size.width <= 0 && size.height <= 0) return
  const { canvas, kit } = painting
  const shadow = shadowOf(engine, painting, block)
  const look = filterOf(engine, painting, block, size)
  for (const filter of [shadow, look]) {
    if (filter === undefined) continue
    if (filter) {
      const layer = painting.own(new kit.Paint())
      layer.setImageFilter(filter)
      canvas.saveLayer(layer)
    }
    paintPlain(engine, painting, block, size)
    if (filter) canvas.restore()
  }
}

function paintPlain({ blocks, painters }: Engine, painting: Painting, block: Block, size: Size): void {
  const content = painters.contents.get(block.type.name)
  if (content) {
    content.paint(painting, block, size)
    return
  }
  const { canvas, kit } = painting
  const outline = outlineOf(kit, blocks, block, size)
  if (!outline) return
  painting.own(outline)
  const fill = blocks.get(block.values.fill)
  const isLine = blocks.get(block.values.shape)?.type.name === 'shape/line'
  if (fill && block.values['fill/enabled'] && !isLine) {
    const shader = painters.fills.get(fill.type.name)?.(painting, fill, block, size)
    if (shader) {
      const paint = painting.own(new kit.Paint())
      paint.setAntiAlias(true)
      paint.setShader(painting.own(shader))
      roundCorners(painting, blocks, block, paint)
      canvas.drawPath(outline, paint)
    }
  }
  paintStroke(painting, blocks, block, outline, size)
}

/** Nothing when there is no shadow to draw. */
function shadowOf({ blocks }: Engine, painting: Painting, { type, values }: Block): ImageFilter | undefined {
  if (!type.supports.has('DropShadow') || !values['dropShadow/enabled']) return undefined
  const { kit } = painting
  return painting.own(
    kit.ImageFilter.MakeDropShadowOnly(
      values['dropShadow/offset/x'],
      values['dropShadow/offset/y'],
      values['dropShadow/blurRadius/x'] / 2,
      values['dropShadow/blurRadius/y'] / 2,
      paintColor(kit, blocks, values['dropShadow/color']),
      null,
    ),
  )
}

/** The block's effects from first to last, then its blur. */
function filterOf(
  { blocks, painters, settings }: Engine,
  painting: Painting,
  host: Block,
  size: Size,
): ImageFilter | null {
  if (!settings.get('features/effectsEnabled')) return null
  const { effects, blur, blurEnabled } = host.values
  const parts = [...effects, ...(blurEnabled ? [blur] : [])]
    .flatMap((id) => blocks.get(id) ?? [])
    .filter(({ values }) => values.effectEnabled)
  return parts.reduce<ImageFilter | null>((input, part) => {
    const filter = painters.filters.get(part.type.name)?.(painting, part, host, size, input) ?? input
    return filter && filter !== input ? painting.own(filter) : input
  }, null)
}
