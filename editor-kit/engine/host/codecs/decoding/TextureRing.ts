import type { ModuleLink } from '../../ModuleLink'
import { createCanvas } from '../createCanvas'
import { drawsInSoftware } from '../drawsInSoftware'

type Picture = VideoFrame | HTMLCanvasElement | OffscreenCanvas

/** Frames in the memory of the processor can be copied as they are needed here; older web views don't know how. */
const copied = { format: 'RGBA' } as const

/** The engine's textures for the frames of one video, filled in turn. */
export class TextureRing {
  private canvas: HTMLCanvasElement | OffscreenCanvas | undefined
  private readonly takesCopies: boolean

  constructor(
    private readonly link: ModuleLink,
    private readonly textures: readonly (WebGLTexture | null)[],
    private readonly width: number,
    private readonly height: number,
  ) {
    const { graphics } = link.module
    this.takesCopies = graphics !== undefined && drawsInSoftware(graphics)
  }

  get length(): number {
    return this.textures.length
  }

  /** Puts the picture, which is as large as given on the screen, into the texture of that frame. */
  upload(frameIndex: number, picture: Picture, displayWidth: number, displayHeight: number): void {
    const { graphics } = this.link.module
    if (!graphics || this.length === 0) return
    const fits = displayWidth === this.width && displayHeight === this.height
    const source = fits ? picture : this.fit(picture, displayWidth / displayHeight)
    const { TEXTURE_2D, RGBA, UNSIGNED_BYTE, UNPACK_PREMULTIPLY_ALPHA_WEBGL } = graphics
    const premultiplies = graphics.getParameter(UNPACK_PREMULTIPLY_ALPHA_WEBGL) as boolean
    // Canvases hold premultiplied colours; this keeps them as they are, like those of pictures.
    graphics.pixelStorei(UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
    this.fill(graphics, frameIndex, () => graphics.texImage2D(TEXTURE_2D, 0, RGBA, RGBA, UNSIGNED_BYTE, source))
    graphics.pixelStorei(UNPACK_PREMULTIPLY_ALPHA_WEBGL, premultiplies)
  }

  /** Copies the pixels of a frame for `uploadPixels`, where that is the shorter way: without a graphics card. */
  copy(frame: VideoFrame): Promise<Uint8Array> | undefined {
    const { displayHeight, displayWidth, format, visibleRect } = frame
    const fits = displayWidth === this.width && displayHeight === this.height && visibleRect?.width === displayWidth
    if (!this.takesCopies || !fits || format === null) return undefined
    const pixels = new Uint8Array(this.width * this.height * 4)
    return frame.copyTo(pixels, copied).then(() => pixels)
  }

  uploadPixels(frameIndex: number, pixels: Uint8Array): void {
    const { graphics } = this.link.module
    if (!graphics || this.length === 0) return
    const { TEXTURE_2D, RGBA, UNSIGNED_BYTE } = graphics
    this.fill(graphics, frameIndex, () =>
      graphics.texImage2D(TEXTURE_2D, 0, RGBA, this.width, this.height, 0, RGBA, UNSIGNED_BYTE, pixels),
    )
  }

  private fill(graphics: WebGL2RenderingContext, frameIndex: number, upload: () => void): void {
    const bound = graphics.getParameter(graphics.TEXTURE_BINDING_2D) as WebGLTexture | null
    graphics.bindTexture(graphics.TEXTURE_2D, this.textures[frameIndex % this.length] ?? null)
    upload()
    graphics.bindTexture(graphics.TEXTURE_2D, bound)
  }

  /** The whole picture in the middle of a texture's size, with clear bands beside it. */
  private fit(picture: Picture, aspect: number): HTMLCanvasElement | OffscreenCanvas {
    const { width, height } = this
    this.canvas ??= createCanvas(width, height, 'Canvas API not available')
    const context = this.canvas.getContext('2d') as CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D
    context.clearRect(0, 0, width, height)
    const isWider = aspect > width / height
    const drawnWidth = isWider ? width : height * aspect
    const drawnHeight = isWider ? width / aspect : height
    context.drawImage(picture, (width - drawnWidth) / 2, (height - drawnHeight) / 2, drawnWidth, drawnHeight)
    return this.canvas
  }
}
