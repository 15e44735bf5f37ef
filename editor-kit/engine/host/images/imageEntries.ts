import { decodeBeside } from 'editor-kit/pictures'
import type { ModuleLink } from '../ModuleLink'

type Decode = 'pending' | 'failed' | ImageBitmap

/** Decodes pictures in the web view's own decoders, beside the engine's updates, and hands the pixels to its textures. */
export function imageEntries(link: ModuleLink) {
  const decodes = new Map<number, Decode>()
  let nextId = 1

  const decode = async (id: number, ...picture: Parameters<typeof decodeBeside>) => {
    const result = await decodeBeside(...picture).catch(() => 'failed' as const)
    if (decodes.has(id)) decodes.set(id, result)
    // Discarded meanwhile: nobody else would free these pixels.
    else if (result !== 'failed') result.close()
  }

  const upload = (texture: number, handle: number) => {
    const { graphics, textures } = link.module
    if (!graphics) return
    graphics.bindTexture(graphics.TEXTURE_2D, textures.get(texture) ?? null)
    const { TEXTURE_2D, RGBA, UNSIGNED_BYTE } = graphics
    graphics.texImage2D(TEXTURE_2D, 0, RGBA, RGBA, UNSIGNED_BYTE, link.module.valueBehind(handle) as TexImageSource)
  }

  return {
    importDecodeImage(data: number, length: number, mimeType: number, resizeWidth: number, resizeHeight: number) {
      const id = nextId++
      decodes.set(id, 'pending')
      const picture = { bytes: link.copyOut(data, length), type: link.text(mimeType) }
      void decode(id, picture, {
        resizeWidth,
        resizeHeight,
        resizeQuality: 'high',
        premultiplyAlpha: 'premultiply',
        colorSpaceConversion: 'none',
      })
      return id
    },
    /** 0 while it is pending, -1 when there is nothing to take, else the picture. */
    importTakeImageDecode(id: number) {
      const result = decodes.get(id)
      if (result === 'pending') return 0
      decodes.delete(id)
      return result === undefined || result === 'failed' ? -1 : link.module.handleOf(result)
    },
    importDiscardImageDecode(id: number) {
      const result = decodes.get(id)
      decodes.delete(id)
      if (result instanceof ImageBitmap) result.close()
    },
    /** For decoded pictures: their pixels are premultiplied and the right way up already. */
    importUploadImageTexture(texture: number, handle: number) {
      const { graphics } = link.module
      graphics?.pixelStorei(graphics.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false)
      graphics?.pixelStorei(graphics.UNPACK_FLIP_Y_WEBGL, false)
      upload(texture, handle)
    },
    importUploadTexture: upload,
  }
}
