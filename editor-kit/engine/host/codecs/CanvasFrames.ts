import { drawsInSoftware } from './drawsInSoftware'

type Canvas = HTMLCanvasElement | OffscreenCanvas

interface FrameTimes {
  /** Microseconds. */
  readonly timestamp: number
  readonly duration: number
}

/** Pixels that the graphics are still writing. */
interface Reading {
  readonly graphics: WebGL2RenderingContext
  readonly buffer: WebGLBuffer
  readonly width: number
  readonly height: number
  readonly times: FrameTimes
  readonly use: (frame: VideoFrame) => void
}

/**
 * Makes video frames of what a canvas shows. Where a graphics card draws, handing over the canvas is the shortest way; where the
 * processor does, reading its pixels takes a fraction of the time. They become frames two frames later, so that drawing and
 * encoding go on side by side.
 */
export class CanvasFrames {
  private readsPixels: boolean | undefined
  private reading: Reading | undefined
  /** Its bytes are in `pixels`. */
  private fetched: Reading | undefined
  private pixels = new Uint8Array()
  private upright = new Uint8Array()

  /** `use` gets the frame, now or with one of the next. */
  add(
    canvas: Canvas,
    graphics: WebGL2RenderingContext | undefined,
    times: FrameTimes,
    use: (frame: VideoFrame) => void,
  ): void {
    this.readsPixels ??= graphics?.canvas === canvas && drawsInSoftware(graphics)
    if (!this.readsPixels) {
      handOver(new VideoFrame(canvas, times), use)
      return
    }
    const reading = startReading(graphics!, times, use)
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

  /** Waits for all that the graphics have been told. */
  private fetch(): void {
    const { reading } = this
    if (!reading) return
    this.reading = undefined
    this.fetched = reading
    const { buffer, graphics, height, width } = reading
    const size = width * height * 4
    if (this.pixels.length !== size) {
      this.pixels = new Uint8Array(size)
      this.upright = new Uint8Array(size)
    }
    graphics.bindBuffer(graphics.PIXEL_PACK_BUFFER, buffer)
    graphics.getBufferSubData(graphics.PIXEL_PACK_BUFFER, 0, this.pixels)
    graphics.bindBuffer(graphics.PIXEL_PACK_BUFFER, null)
    graphics.deleteBuffer(buffer)
  }

  private handOverFetched(): void {
    const { fetched, pixels, upright } = this
    if (!fetched) return
    this.fetched = undefined
    const { height, times, use, width } = fetched
    const row = width * 4
    // Graphics count their rows from below.
    for (let line = 0; line < height; line++)
      upright.set(pixels.subarray(line * row, (line + 1) * row), (height - 1 - line) * row)
    handOver(new VideoFrame(upright, { ...times, format: 'RGBX', codedWidth: width, codedHeight: height }), use)
  }
}

function handOver(frame: VideoFrame, use: (frame: VideoFrame) => void): void {
  try {
    use(frame)
  } finally {
    frame.close()
  }
}

function startReading(graphics: WebGL2RenderingContext, times: FrameTimes, use: (frame: VideoFrame) => void): Reading {
  const { drawingBufferWidth: width, drawingBufferHeight: height } = graphics
  const { FRAMEBUFFER, PIXEL_PACK_BUFFER, RGBA, UNSIGNED_BYTE } = graphics
  const buffer = graphics.createBuffer()
  // The engine remembers what it has bound.
  const bound = graphics.getParameter(graphics.FRAMEBUFFER_BINDING) as WebGLFramebuffer | null
  graphics.bindFramebuffer(FRAMEBUFFER, null)
  graphics.bindBuffer(PIXEL_PACK_BUFFER, buffer)
  graphics.bufferData(PIXEL_PACK_BUFFER, width * height * 4, graphics.STREAM_READ)
  graphics.readPixels(0, 0, width, height, RGBA, UNSIGNED_BYTE, 0)
  graphics.bindBuffer(PIXEL_PACK_BUFFER, null)
  graphics.bindFramebuffer(FRAMEBUFFER, bound)
  graphics.flush()
  return { graphics, buffer, width, height, times, use }
}
