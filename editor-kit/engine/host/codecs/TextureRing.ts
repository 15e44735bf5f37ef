import type { ModuleLink } from '../ModuleLink'
import { createCanvas } from './createCanvas'

type Picture = VideoFrame | HTMLCanvasElement | OffscreenCanvas

/** The engine's textures for the frames of one video, filled in turn. */
export class TextureRing {
  private canvas: HTMLCanvasElement | OffscreenCanvas | undefined

  constructor(
    private readonly link: ModuleLink,
    private readonly textures: readonly (WebGLTexture | null)[],
    private readonly width: number,
    private readonly height: number,
  ) {}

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
    const bound = graphics.getParameter(graphics.TEXTURE_BINDING_2D) as WebGLTexture | null
    const premultiplies = graphics.getParameter(UNPACK_PREMULTIPLY_ALPHA_WEBGL) as boolean
    graphics.bindTexture(TEXTURE_2D, this.textures[frameIndex % this.length] ?? null)
    // Canvases hold premultiplied colours; this keeps them as they are, like those of pictures.
    graphics.pixelStorei(UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
    graphics.texImage2D(TEXTURE_2D, 0, RGBA, RGBA, UNSIGNED_BYTE, source)
    graphics.pixelStorei(UNPACK_PREMULTIPLY_ALPHA_WEBGL, premultiplies)
    graphics.bindTexture(TEXTURE_2D, bound)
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
