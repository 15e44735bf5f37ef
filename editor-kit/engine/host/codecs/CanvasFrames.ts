import { drawsInSoftware } from './drawsInSoftware'

type Canvas = HTMLCanvasElement | OffscreenCanvas

/** In pixels from the top left. */
export interface Part {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

interface FrameTimes {
  /** Microseconds. */
  readonly timestamp: number
  readonly duration: number
}

/** Pixels that the graphics are still writing, of the part that differs from the frame before. */
interface Reading {
  readonly graphics: WebGL2RenderingContext
  readonly buffer: WebGLBuffer
  readonly part: Part
  readonly times: FrameTimes
  readonly use: (frame: VideoFrame) => void
}

/** As many as an encoder has at the same time. */
const framesAtOnce = 8

/**
 * Makes video frames of what a canvas shows. Where a graphics card draws, handing over the canvas is the shortest way; where the
 * processor does, reading the pixels that have changed takes a fraction of the time. They become frames two frames later, so
 * that drawing and encoding go on side by side.
 */
export class CanvasFrames {
  private readsPixels: boolean | undefined
  private reading: Reading | undefined
  /** Its bytes are in `pixels`. */
  private fetched: Reading | undefined
  private pixels = new Uint8Array()
  /** The frame that was handed over last, from its first row to its last. */
  private picture = new Uint8Array()

  /** `changed` is all that may differ from the frame before. `use` gets the frame, now or with one of the next. */
  add(
    canvas: Canvas,
    graphics: WebGL2RenderingContext | undefined,
    changed: Part,
    times: FrameTimes,
    use: (frame: VideoFrame) => void,
  ): void {
    this.readsPixels ??= graphics?.canvas === canvas && drawsInSoftware(graphics)
    if (!this.readsPixels) {
      handOver(new VideoFrame(canvas, times), use)
      return
    }
    const reading = startReading(graphics!, changed, times, use)
    if (this.picture.length === 0) this.prepareMemory(canvas)
    // The graphics draw meanwhile.
    this.handOverFetched()
    this.fetch()
    this.reading = reading
  }

  /** The first frames take memory that is new, which takes longer than all else. The graphics prepare for much longer meanwhile. */
  private prepareMemory({ height: codedHeight, width: codedWidth }: Canvas): void {
    this.picture = new Uint8Array(codedWidth * codedHeight * 4)
    const init = { timestamp: 0, format: 'RGBX', codedWidth, codedHeight } as const
    const frames = Array.from({ length: framesAtOnce }, () => new VideoFrame(this.picture, init))
    for (const frame of frames) frame.close()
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
    const { buffer, graphics, part } = reading
    const size = part.width * part.height * 4
    if (this.pixels.length < size) this.pixels = new Uint8Array(size)
    graphics.bindBuffer(graphics.PIXEL_PACK_BUFFER, buffer)
    if (size > 0) graphics.getBufferSubData(graphics.PIXEL_PACK_BUFFER, 0, this.pixels, 0, size)
    graphics.bindBuffer(graphics.PIXEL_PACK_BUFFER, null)
    graphics.deleteBuffer(buffer)
  }

  private handOverFetched(): void {
    const { fetched, pixels } = this
    if (!fetched) return
    this.fetched = undefined
    const { graphics, part, times, use } = fetched
    const { drawingBufferHeight: codedHeight, drawingBufferWidth: codedWidth } = graphics
    if (this.picture.length !== codedWidth * codedHeight * 4)
      this.picture = new Uint8Array(codedWidth * codedHeight * 4)
    const row = part.width * 4
    // Graphics count their rows from below.
    for (let line = 0; line < part.height; line++) {
      const below = part.height - 1 - line
      const place = ((part.y + line) * codedWidth + part.x) * 4
      this.picture.set(pixels.subarray(below * row, (below + 1) * row), place)
    }
    handOver(new VideoFrame(this.picture, { ...times, format: 'RGBX', codedWidth, codedHeight }), use)
  }
}

function handOver(frame: VideoFrame, use: (frame: VideoFrame) => void): void {
  try {
    use(frame)
  } finally {
    frame.close()
  }
}

function startReading(
  graphics: WebGL2RenderingContext,
  part: Part,
  times: FrameTimes,
  use: (frame: VideoFrame) => void,
): Reading {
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
  return { graphics, buffer, part, times, use }
}
