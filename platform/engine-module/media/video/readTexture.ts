import type { Image } from 'canvaskit-wasm'
import type { Engine } from '../../Engine'
import type { Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import { imageInfo } from '../../pictures/decode/imageInfo'

/** A picture of a video's texture that can be drawn on any surface. */
export function readTexture({ host, kit }: Engine, texture: WebGLTexture, size: Size): Image {
  const pixels = pixelsOf(host.needGraphics(), texture, size)
  const image = kit.MakeImage(imageInfo(kit, size, kit.AlphaType.Premul), pixels, size.width * 4)
  if (!image) throw new Failure('There is not enough memory for the picture.')
  return image
}

/** Row by row from the top. */
function pixelsOf(graphics: WebGL2RenderingContext, texture: WebGLTexture, { width, height }: Size): Uint8Array {
  const { COLOR_ATTACHMENT0, READ_FRAMEBUFFER, RGBA, TEXTURE_2D, UNSIGNED_BYTE } = graphics
  // The drawing library remembers what it has bound.
  const bound = graphics.getParameter(graphics.READ_FRAMEBUFFER_BINDING) as WebGLFramebuffer | null
  const buffer = graphics.createFramebuffer()
  graphics.bindFramebuffer(READ_FRAMEBUFFER, buffer)
  graphics.framebufferTexture2D(READ_FRAMEBUFFER, COLOR_ATTACHMENT0, TEXTURE_2D, texture, 0)
  const pixels = new Uint8Array(width * height * 4)
  graphics.readPixels(0, 0, width, height, RGBA, UNSIGNED_BYTE, pixels)
  graphics.bindFramebuffer(READ_FRAMEBUFFER, bound)
  graphics.deleteFramebuffer(buffer)
  return pixels
}
