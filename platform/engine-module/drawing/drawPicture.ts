import type { Canvas, Image } from 'canvaskit-wasm'
import type { Block, Blocks } from '../document'
import type { Engine } from '../Engine'
import {
  about,
  type Box,
  flat,
  identity,
  invert,
  type Matrix,
  mapBox,
  multiply,
  type Size,
  scaling,
  translation,
} from '../geometry'
import { Failure } from '../native/Failure'
import type { BlockValues } from '../schema'
import { Belongings } from './Belongings'
import { makeSurface } from './makeSurface'
import type { Painting, PictureMemory } from './Painters'
import { type Portion, paintBlock, paintContent, paintInPlace } from './paintBlock'
import { recordInk } from './recordInk'
import { forMemory, onCard } from './Workshop'

/** Other looks of inks than the design's own. */
export type PictureInks = Partial<Pick<BlockValues, 'inkShown' | 'spotColors'>>

export interface PictureOptions {
  /** In pixels; the box is stretched to it. */
  readonly size: Size
  /** Behind everything; otherwise the picture is transparent where nothing is drawn. */
  readonly ground?: Float32Array
  readonly leavesOut?: (block: Block) => boolean
  /** The canvas is the graphics card's, as with the frames of a video. */
  readonly isOnCard?: true
  /** All of it if there is none. */
  readonly portion?: Portion
  /** For this picture alone. */
  readonly inks?: PictureInks
  /** Takes what is drawn, to write it down. */
  readonly recorder?: Pick<Painting, 'kit' | 'own' | 'tell' | 'mostPixels'>
  /** For drawing the same again and again. */
  readonly memory?: PictureMemory
}

/** Draws a block by itself into a picture of its own, whatever the canvas shows. The caller deletes the picture. */
export function drawPicture(engine: Engine, block: Block, box: Box, options: PictureOptions): Image {
  const { size } = options
  const surface = makeSurface(engine.kit, size)
  if (!surface) throw new Failure(`A picture of ${size.width} × ${size.height} pixels is too large.`)
  try {
    paintPicture(engine, surface.getCanvas(), block, box, options)
    surface.flush()
    return surface.makeImageSnapshot()
  } finally {
    surface.delete()
  }
}

/** They are as they were before anybody else can look, so neither an event nor a step to undo comes of it. */
function withInks(blocks: Blocks, inks: PictureInks | undefined, draw: () => void): void {
  const { document } = blocks
  const { inkShown, spotColors } = document.values
  if (inks) {
    blocks.write(document, 'spotColors', { ...spotColors, ...inks.spotColors })
    blocks.write(document, 'inkShown', inks.inkShown ?? inkShown)
  }
  try {
    draw()
  } finally {
    blocks.write(document, 'spotColors', spotColors)
    blocks.write(document, 'inkShown', inkShown)
  }
}

/** The same on a canvas that is there already, and clear. */
export function paintPicture(engine: Engine, canvas: Canvas, block: Block, box: Box, options: PictureOptions): void {
  const { ground, inks, portion, size } = options
  canvas.save()
  canvas.concat(flat(mapToPicture(engine, block, box, size)))
  withInks(engine.blocks, inks, () =>
    paintForPicture(engine, canvas, block, box, options, (painting) => {
      const paint = () => paintContent(engine, painting, block, portion)
      if (engine.times.isMoving(block)) paintOnItsWay(engine, painting, block, paint)
      else paint()
    }),
  )
  canvas.restore()
  // Laid beneath at the end, it also shows where an area has been punched out.
  if (ground) canvas.drawColor(ground, engine.kit.BlendMode.DstOver)
}

/** Blocks move in their parents, and are drawn here in their own coordinates. */
function paintOnItsWay({ geometry, painters }: Engine, painting: Painting, block: Block, paint: () => void): void {
  const toParent = geometry.toParent(block)
  const fromParent = invert(toParent)
  if (!fromParent) return
  painting.canvas.concat(flat(fromParent))
  painters.paintMoving(painting, block, () => {
    painting.canvas.concat(flat(toParent))
    paint()
  })
}

/** Where a block below `root` is seen in such a picture of it, in pixels; without bounds where it fills its surroundings. */
export function areaInPicture(engine: Engine, root: Block, box: Box, options: PictureOptions, block: Block): Box {
  const { blocks, geometry, kit } = engine
  const ink = recordInk(kit, (canvas) =>
    paintForPicture(engine, canvas, root, box, options, (painting) =>
      (engine.mattes.has(block) ? paintInPlace : paintBlock)(engine, painting, block),
    ),
  )
  ink.picture.delete()
  const toScene = geometry.toScene(blocks.need(block.values.parent))
  const toRoot = multiply(invert(geometry.toScene(root)) ?? identity, toScene)
  return mapBox(multiply(mapToPicture(engine, root, box, options.size), toRoot), ink.box)
}

function mapToPicture({ geometry }: Engine, block: Block, box: Box, size: Size): Matrix {
  const scale = scaling(size.width / (box.width || 1), size.height / (box.height || 1))
  const { flipHorizontal, flipVertical } = block.values
  const { width, height } = geometry.size(block)
  const flip = scaling(flipHorizontal ? -1 : 1, flipVertical ? -1 : 1)
  return multiply(scale, multiply(translation(-box.x, -box.y), about({ x: width / 2, y: height / 2 }, flip)))
}

function paintForPicture(
  engine: Engine,
  canvas: Canvas,
  root: Block,
  box: Box,
  { isOnCard, leavesOut, memory, recorder, size }: PictureOptions,
  paint: (painting: Painting) => void,
): void {
  const scale = size.width / (box.width || 1)
  // The picture may be a strip of the whole.
  const whole = engine.geometry.size(root)
  const sight = scale * (Math.max(box.width, whole.width) + Math.max(box.height, whole.height))
  paintOnce(engine, canvas, scale, (plain) => {
    const workshop = isOnCard ? onCard(engine) : plain.workshop
    const painting = { ...plain, ...recorder, ...(isOnCard && { workshop, makeSurface: workshop.makeSurface }) }
    paint({ ...painting, sight, ...(leavesOut && { leavesOut }), ...(memory && { memory }) })
  })
}

/** A pass of its own, away from the canvas on the page. */
export function paintOnce<Result>(
  engine: Engine,
  canvas: Canvas,
  scale: number,
  paint: (painting: Painting) => Result,
): Result {
  const { kit, painters } = engine
  const belongings = new Belongings()
  try {
    return paint({
      kit,
      canvas,
      painters,
      purpose: 'picture',
      scale,
      resolution: scale,
      own: belongings.own,
      makeSurface: (size) => makeSurface(kit, size),
      workshop: forMemory(engine),
    })
  } finally {
    belongings.delete()
  }
}
