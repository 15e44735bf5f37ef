import { drawsInSoftware } from '../drawsInSoftware'
import { EncoderPicture, type FrameTimes, type Part } from '../EncoderPicture'

type Canvas = HTMLCanvasElement | OffscreenCanvas

/** Pixels that the graphics are still writing, of the part that differs from the frame before. */
interface Reading {
  readonly graphics: WebGL2RenderingContext
  readonly buffer: WebGLBuffer
  readonly part: Part
  readonly frame: Frame
}

interface Frame {
  readonly times: FrameTimes
  readonly use: (frame: VideoFrame) => void
}

/** As many as an encoder has at the same time. */
const framesAtOnce = 6

/** Pixels that are taken from the graphics at once. New memory takes longer than anything that is done with it. */
const mostPixels = 1 << 17

/**
 * Makes video frames of what a canvas shows. Where a graphics card draws, handing over the canvas is the shortest way; where the
 * processor does, reading the pixels that have changed takes a fraction of the time. They become frames two frames later, so
 * that drawing and encoding go on side by side.
 */
export class CanvasFrames {
  private readsPixels: boolean | undefined
  private reading: Reading | undefined
  /** What `picture` shows. */
  private fetched: Frame | undefined
  private pixels = new Uint32Array()
  private picture: EncoderPicture | undefined

  /** `changed` is all that may differ from the frame before. `use` gets the frame, now or with one of the next. */
  add(
    canvas: Canvas,
    graphics: WebGL2RenderingContext | undefined,
    changed: Part,
    times: FrameTimes,
    use: (frame: VideoFrame) => void,
  ): void {
    this.readsPixels ??= graphics?.canvas === canvas && drawsInSoftware(graphics)
    if (!graphics || !this.readsPixels) {
      handOver(new VideoFrame(canvas, times), use)
      return
    }
    const reading = startReading(graphics, wholeSquares(changed), { times, use })
    this.picture ??= this.preparePicture(canvas)
    // The graphics draw meanwhile.
    this.handOverFetched()
    this.fetch()
    this.reading = reading
  }

  /** Hands over what is still on its way. */
  finish(): void {
    this.handOverFetched()
    this.fetch()
    this.handOverFetched()
  }

  /** The first frames take memory that is new, which takes longer than all else. The graphics prepare for much longer meanwhile. */
  private preparePicture({ height, width }: Canvas): EncoderPicture {
    const picture = new EncoderPicture(width, height)
    const frames = Array.from({ length: framesAtOnce }, () => picture.toFrame({ timestamp: 0, duration: 0 }))
    for (const frame of frames) frame.close()
    return picture
  }

  /** Waits for all that the graphics have been told. */
  private fetch(): void {
    const { picture, reading } = this
    if (!reading || !picture) return
    this.reading = undefined
    this.fetched = reading.frame
    const { buffer, graphics, part } = reading
    const { height, width, x, y } = part
    const most = Math.min(height, Math.max(2, Math.floor(mostPixels / width) & ~1))
    if (this.pixels.length < width * most) this.pixels = new Uint32Array(width * most)
    graphics.bindBuffer(graphics.PIXEL_PACK_BUFFER, buffer)
    // Graphics count their rows from below.
    for (let below = 0; below < height; below += most) {
      const rows = Math.min(most, height - below)
      graphics.getBufferSubData(graphics.PIXEL_PACK_BUFFER, below * width * 4, this.pixels, 0, rows * width)
      picture.draw(this.pixels, { x, y: y + height - below - rows, width, height: rows })
    }
    graphics.bindBuffer(graphics.PIXEL_PACK_BUFFER, null)
    graphics.deleteBuffer(buffer)
  }

  private handOverFetched(): void {
    const { fetched, picture } = this
    if (!fetched || !picture) return
    this.fetched = undefined
    handOver(picture.toFrame(fetched.times), fetched.use)
  }
}

/** What the encoder keeps colours for: squares of four pixels. */
function wholeSquares({ x, y, width, height }: Part): Part {
  const [left, top] = [x & ~1, y & ~1]
  return { x: left, y: top, width: (x + width - left + 1) & ~1, height: (y + height - top + 1) & ~1 }
}

function handOver(frame: VideoFrame, use: (frame: VideoFrame) => void): void {
  try {
    use(frame)
  } finally {
    frame.close()
  }
}

function startReading(graphics: WebGL2RenderingContext, part: Part, frame: Frame): Reading {
  const { FRAMEBUFFER, PIXEL_PACK_BUFFER, RGBA, UNSIGNED_BYTE } = graphics
  const { x, y, width, height } = part
  const buffer = graphics.createBuffer()
  // The engine remembers what it has bound.
  const bound = graphics.getParameter(graphics.FRAMEBUFFER_BINDING) as WebGLFramebuffer | null
  graphics.bindFramebuffer(FRAMEBUFFER, null)
  graphics.bindBuffer(PIXEL_PACK_BUFFER, buffer)
  graphics.bufferData(PIXEL_PACK_BUFFER, width * height * 4, graphics.STREAM_READ)
  graphics.readPixels(x, graphics.drawingBufferHeight - y - height, width, height, RGBA, UNSIGNED_BYTE, 0)
  graphics.bindBuffer(PIXEL_PACK_BUFFER, null)
  graphics.bindFramebuffer(FRAMEBUFFER, bound)
  graphics.flush()
  return { graphics, buffer, part, frame }
}
