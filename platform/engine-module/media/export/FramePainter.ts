/*
 * Paints a block at one time after another and repaints only the rectangle that differs from the
 * frame before. For each frame the video print hands over the blocks whose pictures are new, then
 * the changed area is worked out and the scene is painted through a clip of that size. This relies
 * on the canvas still holding the former frame, and on `former` and `looks` describing exactly
 * that frame. A painter comes from `open` and is given up with `close`.
 */
import type { Canvas } from 'canvaskit-wasm'
import { DrawnBlocks } from '../../canvas/DrawnBlocks'
import type { Block } from '../../document'
import { areaInPicture, type PictureOptions, paintPicture } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, intersection, type Size, union, wholePixelsAround } from '../../geometry'
import type { Keyframes } from '../../keyframes'
import { Failure } from '../../native/Failure'
import type { PicturePrint } from '../../pictures/PrintedPictures'
import { blocksInSight, type Moment } from '../../time'
import type { VideoPrint } from '../video/VideoPrint'

interface Frame {
  readonly moment: Moment
  /** Those in sight, and whether each is on its way. */
  readonly blocks: ReadonlyMap<Block, boolean>
}

/**
 * Zero width means that no pixel has changed, and `paint` then skips the drawing.
 */
const nothing: Box = { x: 0, y: 0, width: 0, height: 0 }

/** Draws frame after frame of a block on the engine's canvas, which keeps its picture: each time only what has changed. */
export class FramePainter {
  private readonly looks: DrawnBlocks
  private readonly options: PictureOptions
  private readonly newsOfKeyframes: ReturnType<Keyframes['watch']>
  private former: Frame | undefined

  private constructor(
    private readonly engine: Engine,
    private readonly root: Block,
    private readonly box: Box,
    size: Size,
    private readonly pictures: PicturePrint,
    private readonly videos: VideoPrint,
  ) {
    this.looks = new DrawnBlocks(engine)
    this.newsOfKeyframes = engine.keyframes.watch()
    // The painting works with the memory of `looks`, so what `changedPart` tells `looks` decides
    // what is drawn anew.
    this.options = { size, isOnCard: true, memory: this.looks.memoryOf() }
  }

  static async open(engine: Engine, root: Block, box: Box, size: Size): Promise<FramePainter> {
    // Pixels of the frame per unit of the box: a box 400 wide in a frame of 1920 gives 4.8. A box
    // without width is divided by 1 instead of 0.
    const scale = size.width / (box.width || 1)
    // Only begun here and awaited at the end, so that both kinds of work overlap.
    const pictures = engine.pictures.openPrint(root, scale, 'screen')
    // The web view decodes them while the canvas opens.
    await new Promise((resolve) => setTimeout(resolve))
    engine.screen.graphics.open()
    return new FramePainter(engine, root, box, size, await pictures, engine.videos.print(root, scale, 'textures'))
  }

  isReadyAt(time: number): boolean {
    return this.videos.isReadyAt(this.moment(time), true)
  }

  /** The canvas has the size of the frame by now. Gives the part of it that has changed, in whole pixels. */
  paint(time: number): Box {
    const { engine } = this
    const front = engine.screen.graphics.open()?.front
    if (!front) throw new Failure('There is no canvas to draw the video on.')
    const moment = this.moment(time)
    const part = this.videos.draw(moment, (changed) => {
      const frame = { moment, blocks: new Map(blocksInSight(engine, this.root)) }
      const part = this.pictures.draw(() => {
        const part = this.changedPart(frame, changed)
        if (part.width > 0) this.paintPart(front.getCanvas(), part)
        return part
      })
      // Set after the painting, because `changedPart` still has to compare with the frame before.
      this.former = frame
      return part
    })
    front.flush()
    return part
  }

  close(): void {
    this.looks.clear()
    this.pictures.close()
    this.videos.close()
  }

  private paintPart(canvas: Canvas, part: Box): void {
    const { box, engine, options, root } = this
    const { kit } = engine
    canvas.save()
    // The clip ends on whole pixels and isn't smoothed, so no half-covered edge mixes old and new.
    // Clearing keeps to the clip too, and `restore` lifts it before the next frame sets its own.
    canvas.clipRect(kit.XYWHRect(part.x, part.y, part.width, part.height), kit.ClipOp.Intersect, false)
    canvas.clear(kit.BLACK)
    paintPicture(engine, canvas, root, box, options)
    canvas.restore()
  }

  private changedPart(frame: Frame, changedPictures: readonly Block[]): Box {
    const { former, looks, root } = this
    const whole = { x: 0, y: 0, ...this.options.size }
    const moved = this.newsOfKeyframes()
    // Three sources: new pictures, what shows the blocks that keyframes have moved, and blocks
    // that are on their way or stand in only one of the two frames. The first frame has nothing to
    // compare with, so the root itself counts as changed.
    const changed = new Set([
      ...changedPictures,
      ...moved.flatMap(([block]) => looks.shownBy(block) ?? []),
      ...(former ? [...onlyIn(frame, former), ...onlyIn(former, frame)] : [root]),
    ])
    const isWhole = changed.has(root)
    // Only its former picture tells what a film has covered that is there no more.
    const left = former && !isWhole ? this.areasOf(changed, former) : []
    // Comes after the former areas are measured, and before the return for a whole frame, which
    // needs fresh looks as well.
    for (const host of changedPictures) looks.redraw(host)
    for (const [block, field] of moved) looks.changed(block, field, undefined)
    if (isWhole) return whole
    // Covers where things were and where they are: a block 20 pixels wide that goes from 100 to
    // 110 gives 100 to 130. With no areas, or none inside the frame, the result is `nothing`.
    const area = union([...left, ...this.areasOf(changed, frame)])
    return (area && intersection(wholePixelsAround(area), whole)) ?? nothing
  }

  private areasOf(changed: ReadonlySet<Block>, { blocks, moment }: Frame): readonly Box[] {
    const seen = [...changed].filter((block) => blocks.has(block))
    // The areas are measured inside the callback, so that they hold for the frame's own moment,
    // which for the former frame is already past.
    return this.engine.times.at(moment, () => seen.map((block) => this.areaOf(block)))
  }

  private areaOf(block: Block): Box {
    return areaInPicture(this.engine, this.root, this.box, this.options, block)
  }

  private moment(time: number): Moment {
    return { root: this.root, time, isMoving: true }
  }
}

/** What looks otherwise in the other frame, or isn't there. */
const onlyIn = ({ blocks }: Frame, other: Frame): Block[] =>
  [...blocks.keys()].filter((block) => blocks.get(block) || !other.blocks.has(block))
