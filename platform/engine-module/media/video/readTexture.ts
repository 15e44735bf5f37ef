import type { Size } from '../../geometry'

/** The pixels of a texture, row by row from the top. */
export function readTexture(
  graphics: WebGL2RenderingContext,
  texture: WebGLTexture,
  { width, height }: Size,
): Uint8Array {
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
