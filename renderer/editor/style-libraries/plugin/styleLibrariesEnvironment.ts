import { nextFrame } from 'editor-kit/ui/controller'
import { renderTextPresetThumbnail } from './renderTextPresetThumbnail'
import type { StyleLibrariesEnvironment } from './StyleLibrariesPlugin'

/** The window as the style's libraries need it. */
export const styleLibrariesEnvironment: StyleLibrariesEnvironment = {
  async read(address) {
    const response = await fetch(address)
    if (!response.ok) throw new Error('A file of the style could not be read.')
    return response.blob()
  },
  createObjectURL: (blob) => URL.createObjectURL(blob),
  revokeObjectURL: (url) => URL.revokeObjectURL(url),
  async size(blob) {
    const picture = new Image()
    picture.src = URL.createObjectURL(blob)
    try {
      await picture.decode()
      const { naturalWidth: width, naturalHeight: height } = picture
      return width && height ? { width, height } : null
    } catch {
      return null
    } finally {
      URL.revokeObjectURL(picture.src)
    }
  },
  settle: nextFrame,
  thumbnail: renderTextPresetThumbnail,
}
