import type { Paint, Path, Shader } from 'canvaskit-wasm'
import type { Block, Blocks } from '../document'
import type { Engine } from '../Engine'
import { flat, identity, inverted, type Size } from '../geometry'
import { inkOf, overprinted, paintColor } from './fillPainters'
import { outlineOf } from './outlines'
import { changed, type LookPass, type Painting } from './Painters'
import { fillToGround, groundOf, groundOutline } from './pageGround'
import { edgesOf, paintStroke } from './paintStroke'
import { transformed } from './pathSpace'
import { drawInPixels, drawRaster, fillOfRaster, type Raster, rasterOfFill, rasterOfInk, redraw } from './Raster'
import { recordInk } from './recordInk'

/** What the block itself shows: shadow, fill, stroke and content, through its effects and blur. */
export function paintLook(engine: Engine, painting: Painting, block: Block, size: Size): void {
  if (size.width <= 0 && size.height <= 0) return
  const draw = prepareLook(engine, painting, block, size)
  paintShadow(engine, painting, block, size, draw)
  draw(painting)
}

type Draw = (painting: Painting) => void

/** Effects are worked out here, once; the shadow and the block itself are drawn from the outcome. */
function prepareLook(engine: Engine, painting: Painting, block: Block, size: Size): Draw {
  const content = engine.painters.contents.get(block.type.name)
  const fill = content ? undefined : fillOf(engine, painting, block, size)
  const paint = (painting: Painting, fill?: Paint) =>
    content ? content.paint(painting, block, size) : paintShape(engine, painting, block, size, fill)
  const filter =
    filterOf(engine, block) ?? (painting.purpose === 'screen' && isIntricate(engine, block) ? asPixels : undefined)
  if (!filter) return (painting) => paint(painting, fill)
  if (fill && liesInFrame(engine, block)) {
    const filtered = filteredFill(engine, painting, block, size, fill, filter)
    return (painting) => paint(painting, filtered)
  }
  const raster = rasterOfDrawing(painting, size, (painting) => paint(painting, fill))
  if (!raster) return () => {}
  const filtered = inWorkshop(painting, raster, filter)
  return (painting) => drawRaster(painting, filtered)
}

/** The library fills and strokes a path anew in every frame, which takes longer than one for a path of ten thousand points. */
const isIntricate = ({ blocks }: Engine, { values }: Block): boolean =>
  (blocks.get(values.shape)?.values['shape/vector_path/path'] ?? '').length > 1e5

const asPixels: LookPass = (_painting, raster) => raster

/** A picture as it fills its block, effects included. It goes on beyond the frame. */
export function pictureFill(engine: Engine, painting: Painting, block: Block, size: Size): Paint | undefined {
  const fill = fillOf(engine, painting, block, size)
  const filter = filterOf(engine, block)
  return fill && filter ? filteredFill(engine, painting, block, size, fill, filter) : fill
}

function filteredFill(
  engine: Engine,
  painting: Painting,
  block: Block,
  size: Size,
  fill: Paint,
  filter: LookPass,
): Paint {
  const raster = inWorkshop(painting, rasterOfFill(painting, size, fill), filter)
  return shaded(painting, fillOfRaster(painting, raster, !showsPicture(engine, block)))
}

/** Effects on a picture happen within its frame, which keeps its edges. Everything else is blurred or bent as a whole. */
const liesInFrame = (engine: Engine, block: Block): boolean => block.type.name === 'page' || showsPicture(engine, block)

const showsPicture = ({ blocks }: Engine, block: Block): boolean =>
  ['fill/image', 'fill/video'].includes(blocks.get(block.values.fill)?.type.name ?? '')

function fillOf({ blocks, painters }: Engine, painting: Painting, block: Block, size: Size): Paint | undefined {
  const fill = blocks.get(block.values.fill)
  // A line stays one when its path is edited.
  const isLine = block.values.lineOrigin || blocks.get(block.values.shape)?.type.name === 'shape/line'
  if (!fill || !block.values['fill/enabled'] || isLine) return undefined
  if (fill.type.name === 'fill/color') {
    // Drawn twice as fast as by a shader.
    const paint = painting.own(new painting.kit.Paint())
    const color = paintColor(painting.kit, blocks, fill.values['fill/color/value'])
    paint.setColor(overprinted(color, block.values.fillOverprint))
    return paint
  }
  const shader = painters.fills.get(fill.type.name)?.(painting, fill, block, size)
  return shader && shaded(painting, shader)
}

/** Uses the shader up. */
function shaded({ kit, own }: Painting, shader: Shader): Paint {
  const paint = own(new kit.Paint())
  paint.setShader(own(shader))
  return paint
}

function paintShape({ blocks }: Engine, painting: Painting, block: Block, size: Size, fill: Paint | undefined): void {
  const outline = outlineOf(painting.kit, blocks, block, size)
  if (!outline) return
  painting.own(outline)
  if (fill) paintFill(painting, blocks, block, size, outline, fill)
  paintStroke(painting, blocks, block, size, edgesOf(painting, block, outline))
}

function paintFill(painting: Painting, blocks: Blocks, block: Block, size: Size, outline: Path, fill: Paint): void {
  const { canvas, kit, own } = painting
  fill.setAntiAlias(true)
  const ground = groundOf(block, size)
  if (ground.width === size.width && ground.height === size.height) {
    canvas.drawPath(outline, fill)
    return
  }
  const enlarged = fillToGround(size, ground)
  // biome-ignore lint/style/noNonNullAssertion: what has an outline has one on its ground, too.
  const area = transformed(kit, groundOutline(kit, blocks, block, size)!, inverted(enlarged))
  canvas.save()
  canvas.concat(flat(enlarged))
  canvas.drawPath(own(area), fill)
  canvas.restore()
}

/** Nothing where nothing is drawn. */
export function rasterOfDrawing(painting: Painting, size: Size, draw: Draw): Raster | undefined {
  const ink = recordInk(painting.kit, (canvas) => draw(changed(painting, { canvas })))
  painting.own(ink.picture)
  return ink.box.width > 0 && ink.box.height > 0 ? rasterOfInk(painting, size, ink) : undefined
}

/** The sigma of a blur, in pixels, from which on a picture with fewer pixels looks the same. */
const enoughPixels = 3

/** Shadows are kept as pixels: a blur for every frame would cost more than everything else. */
function paintShadow({ blocks }: Engine, painting: Painting, { type, values }: Block, size: Size, draw: Draw): void {
  if (!type.supports.has('DropShadow') || !values['dropShadow/enabled']) return
  const { canvas, kit, own, resolution } = painting
  const [sigmaX, sigmaY] = [values['dropShadow/blurRadius/x'] / 2, values['dropShadow/blurRadius/y'] / 2]
  const coarse = Math.min(resolution, enoughPixels / Math.max(1e-6, Math.min(sigmaX, sigmaY)))
  const block = rasterOfDrawing(changed(painting, { resolution: coarse }), size, draw)
  if (!block) return
  const { scale } = block
  const shade = own(new kit.Paint())
  const color = paintColor(kit, blocks, values['dropShadow/color'])
  shade.setImageFilter(own(kit.ImageFilter.MakeDropShadowOnly(0, 0, sigmaX * scale, sigmaY * scale, color, null)))
  const reach = 3 * Math.max(sigmaX, sigmaY) * scale
  const shadow = redraw(painting, block, { reach }, (canvas) => drawInPixels(painting, canvas, block, shade))
  const told = { image: shadow.image, map: identity, file: undefined, hasInks: inkOf(color) !== undefined }
  painting.tell?.(shadow.image, { type: 'picture', ...told })
  const isClipped = values['dropShadow/clip']
  if (isClipped) canvas.saveLayer()
  canvas.save()
  canvas.translate(values['dropShadow/offset/x'], values['dropShadow/offset/y'])
  drawRaster(painting, shadow)
  canvas.restore()
  if (!isClipped) return
  const hole = own(new kit.Paint())
  hole.setBlendMode(kit.BlendMode.DstOut)
  // Behind a block that is seen through there is no shadow either.
  hole.setColorFilter(own(kit.ColorFilter.MakeMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 8, 0])))
  // It goes on below the block's soft edge, where the ground would shine through as a fine line.
  const pixel = 1 / painting.scale
  hole.setImageFilter(own(kit.ImageFilter.MakeErode(pixel, pixel, null)))
  canvas.saveLayer(hole)
  draw(painting)
  canvas.restore()
  canvas.restore()
}

/** The block's effects from first to last, then its blur. Nothing when none of them changes anything. */
function filterOf({ blocks, painters, settings }: Engine, { values }: Block): LookPass | undefined {
  const { effects, blur, blurEnabled } = values
  if ((effects.length === 0 && !blurEnabled) || !settings.get('features/effectsEnabled')) return undefined
  const passes = [...effects, ...(blurEnabled ? [blur] : [])].flatMap((id) => {
    const part = blocks.get(id)
    return (part?.values.effectEnabled && painters.filters.get(part.type.name)?.(part)) || []
  })
  if (passes.length === 0) return undefined
  return (painting, raster) => passes.reduce((filtered, pass) => pass(painting, filtered), raster)
}

function inWorkshop(painting: Painting, raster: Raster, filter: LookPass): Raster {
  const { own, workshop } = painting
  const { image, ...filtered } = filter(changed(painting, { makeSurface: workshop.makeSurface }), raster)
  return { ...filtered, image: workshop.deliver(image, own) }
}
