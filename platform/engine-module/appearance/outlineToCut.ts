import type { Path } from 'canvaskit-wasm'
import { type Block, childrenOf } from '../document'
import {
  cutLineOf,
  makeSurface,
  opacityOf,
  type Painting,
  paintLook,
  paintOnce,
  pictureFill,
  rasterOfDrawing,
} from '../drawing'
import { combinePaths, mappedOutline, transformed } from '../drawing/pathSpace'
import type { Engine } from '../Engine'
import { exportPixelsPerUnit, identity, type Matrix, multiply, scaling, translation } from '../geometry'
import { Failure } from '../native/Failure'
import { type TraceLimits, traceOutline } from './traceOutline'

export interface CutOptions extends TraceLimits {
  /** Shapes and letters are cut as they are made, else as they are seen, with strokes and effects. */
  readonly usesShapes: boolean
}

/** The lines round blocks, brought into other coordinates. Some blocks have none. The caller deletes the paths. */
export function outlinesToCut(
  engine: Engine,
  sources: readonly Block[],
  mapOf: (block: Block) => Matrix,
  options: CutOptions,
): Path[] {
  const outlines: Path[] = []
  try {
    for (const block of sources) {
      const outline = outlineOf(engine, block, options)
      if (outline) outlines.push(transformed(engine.kit, outline, mapOf(block)))
    }
    return outlines
  } catch (error) {
    for (const outline of outlines) outline.delete()
    throw error
  }
}

/** In the block's own coordinates. */
function outlineOf(engine: Engine, block: Block, options: CutOptions): Path | undefined {
  const { blocks, geometry, kit } = engine
  const size = geometry.size(block)
  if (block.type.name === 'cutout') return cutLineOf(kit, blocks, block, size)
  if (block.type.name === 'group') {
    const members = childrenOf(blocks, block).filter(({ values }) => values.visible)
    const outlines = outlinesToCut(engine, members, (member) => geometry.toParent(member), options)
    return outlines.length > 0 ? combinePaths(kit, outlines, 'Union') : undefined
  }
  const fill = blocks.get(block.values.fill)?.type.name
  // The frame of a video changes all the time; its shape doesn't.
  if (!options.usesShapes && fill !== 'fill/video')
    return traced(engine, block, options, (painting) => paintLook(engine, painting, block, size))

  const picture =
    fill === 'fill/image' && block.type.name === 'graphic'
      ? traced(engine, block, options, (painting, margin) => {
          const paint = pictureFill(engine, painting, block, size)
          const area = kit.LTRBRect(-margin, -margin, size.width + margin, size.height + margin)
          if (paint) painting.canvas.drawRect(area, paint)
        })
      : undefined
  const shape = mappedOutline(engine, block, identity)
  if (shape && picture) return combinePaths(kit, [shape, picture], 'Intersection')
  picture?.delete()
  return shape
}

/** More pixels would make no better line. */
const mostPixels = 4e6

/**
 * The outline of a drawing. What goes on beyond the block's frame has to be drawn for `margin` design units around it, so that
 * the line meets the frame at full sharpness. Nothing where nothing is drawn.
 */
function traced(
  engine: Engine,
  block: Block,
  { smoothing, deviation }: TraceLimits,
  draw: (painting: Painting, margin: number) => void,
): Path | undefined {
  const { geometry, kit, pictures, scene } = engine
  const size = geometry.size(block)
  const printed = scene ? exportPixelsPerUnit(scene) : 1
  const scale = Math.min(printed, Math.sqrt(mostPixels / (size.width * size.height || 1)))
  const longest = Math.max(size.width, size.height) * scale
  const inPixels = (distance: number) => Math.min(longest, Math.max(0, (distance * scale) / printed))
  const limits = { smoothing: inPixels(smoothing), deviation: inPixels(deviation) }
  const margin = (limits.smoothing + limits.deviation + 2) / scale
  const surface = makeSurface(kit, { width: 1, height: 1 })
  if (!surface) throw new Failure('There is not enough memory for an outline.')
  try {
    return pictures.printAtOnce(block, scale, () =>
      paintOnce(engine, surface.getCanvas(), scale, (painting) => {
        const raster = rasterOfDrawing(painting, size, (painting) => draw(painting, margin))
        if (!raster) return undefined
        const { image, origin } = raster
        const data = traceOutline(opacityOf(kit, image), limits)
        const path = kit.Path.MakeFromSVGString(data)
        return path
          ? transformed(kit, path, multiply(scaling(1 / raster.scale), translation(origin.x, origin.y)))
          : undefined
      }),
    )
  } finally {
    surface.delete()
  }
}
