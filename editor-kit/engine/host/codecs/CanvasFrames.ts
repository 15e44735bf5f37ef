type Way = 'canvas' | 'pixels'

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

/** Each way is tried in turn on so many frames. The first frame is no measure: everything is still being set up. */
const trials = 6

/**
 * Makes video frames of what a canvas shows. Where a graphics card draws, handing over the canvas is the shortest way; where the
 * processor does, reading its pixels takes a fraction of the time. The first frames tell which of the two it is. Pixels are
 * fetched one frame later, so that nobody waits while they are being drawn.
 */
export class CanvasFrames {
  private count = 0
  private readonly fastest: Record<Way, number> = { canvas: Number.POSITIVE_INFINITY, pixels: Number.POSITIVE_INFINITY }
  private reading: Reading | undefined
  private pixels = new Uint8Array()
  private upright = new Uint8Array()

  /** `use` gets the frame, now or with the next one. */
  add(
    canvas: Canvas,
    graphics: WebGL2RenderingContext | undefined,
    times: FrameTimes,
    use: (frame: VideoFrame) => void,
  ): void {
    const way = graphics?.canvas === canvas ? this.nextWay() : 'canvas'
    const start = performance.now()
    this.finish()
    if (way === 'pixels') this.reading = startReading(graphics!, times, use)
    else handOver(new VideoFrame(canvas, times), use)
    if (this.isOnTrial) this.finish()
    if (this.count > 0) this.fastest[way] = Math.min(this.fastest[way], performance.now() - start)
    this.count++
  }

  /** Hands over what is still being read. */
  finish(): void {
    const { reading } = this
    if (!reading) return
    this.reading = undefined
    const { graphics, buffer, height, times, use, width } = reading
    const row = width * 4
    if (this.pixels.length !== row * height) {
      this.pixels = new Uint8Array(row * height)
      this.upright = new Uint8Array(row * height)
    }
    const { pixels, upright } = this
    graphics.bindBuffer(graphics.PIXEL_PACK_BUFFER, buffer)
    graphics.getBufferSubData(graphics.PIXEL_PACK_BUFFER, 0, pixels)
    graphics.bindBuffer(graphics.PIXEL_PACK_BUFFER, null)
    graphics.deleteBuffer(buffer)
    // Graphics count their rows from below.
    for (let line = 0; line < height; line++)
      upright.set(pixels.subarray(line * row, (line + 1) * row), (height - 1 - line) * row)
    handOver(new VideoFrame(upright, { ...times, format: 'RGBX', codedWidth: width, codedHeight: height }), use)
  }

  private get isOnTrial(): boolean {
    return this.count <= trials
  }

  private nextWay(): Way {
    if (this.isOnTrial) return this.count % 2 === 0 ? 'canvas' : 'pixels'
    return this.fastest.pixels < this.fastest.canvas ? 'pixels' : 'canvas'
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
