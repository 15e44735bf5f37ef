import { DrawnBlocks } from '../../canvas/DrawnBlocks'
import type { Block } from '../../document'
import { paintPicture } from '../../drawing'
import type { Engine } from '../../Engine'
import type { Box, Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import type { PicturePrint } from '../../pictures/PrintedPictures'
import { type Moment, whatIsSeen } from '../../time'
import type { VideoPrint } from '../video/VideoPrint'

/** Draws frame after frame of a block on the engine's canvas. What stays the same is kept between them. */
export class FramePainter {
  private readonly looks: DrawnBlocks
  /** What the canvas shows: it keeps its picture from frame to frame. */
  private seen: string | undefined

  private constructor(
    private readonly engine: Engine,
    private readonly root: Block,
    private readonly box: Box,
    private readonly size: Size,
    private readonly pictures: PicturePrint,
    private readonly videos: VideoPrint,
  ) {
    this.looks = new DrawnBlocks(engine)
  }

  static async open(engine: Engine, root: Block, box: Box, size: Size): Promise<FramePainter> {
    const scale = size.width / (box.width || 1)
    const pictures = await engine.pictures.openPrint(root, scale)
    return new FramePainter(engine, root, box, size, pictures, engine.videos.print(root, scale, 'textures'))
  }

  isReadyAt(time: number): boolean {
    return this.videos.isReadyAt(this.moment(time), true)
  }

  /** The canvas has the size of the frame by now. */
  paint(time: number): void {
    const { engine, looks, root } = this
    const front = engine.screen.graphics.open()?.front
    if (!front) throw new Failure('There is no canvas to draw the video on.')
    this.videos.draw(this.moment(time), (changed) => {
      const seen = whatIsSeen(engine, root)
      const isSame = seen !== undefined && seen === this.seen && changed.length === 0
      this.seen = seen
      if (isSame) return
      for (const host of changed) looks.redraw(host)
      const canvas = front.getCanvas()
      canvas.clear(engine.kit.BLACK)
      this.pictures.draw(() =>
        paintPicture(engine, canvas, root, this.box, {
          size: this.size,
          isOnCard: true,
          memory: (painting) => ({ misses: () => false, pictureOf: (block) => looks.pictureOf(painting, block) }),
        }),
      )
    })
    front.flush()
  }

  close(): void {
    this.looks.clear()
    this.pictures.close()
    this.videos.close()
  }

  private moment(time: number): Moment {
    return { root: this.root, time, isMoving: true }
  }
}
