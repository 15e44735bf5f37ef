/*
 * Supplies the style libraries plugin with the browser's fetch, object URLs, picture measuring and
 * frame timing.
 */
import { measurePicture } from 'editor-kit/pictures'
import { nextFrame } from 'editor-kit/ui/controller'
import { renderTextPresetThumbnail } from './renderTextPresetThumbnail'
import type { StyleLibrariesEnvironment } from './StyleLibrariesPlugin'

/** The window as the style's libraries need it. */
export const styleLibrariesEnvironment: StyleLibrariesEnvironment = {
  async read(address) {
    const response = await fetch(address)
    // `fetch` resolves for a status such as 404 too, and its error page would otherwise pass as a
    // file.
    if (!response.ok) throw new Error('A file of the style could not be read.')
    return response.blob()
  },
  createObjectURL: (blob) => URL.createObjectURL(blob),
  revokeObjectURL: (url) => URL.revokeObjectURL(url),
  // A picture that can't be measured is still placed, just without a size.
  size: (blob) => measurePicture(blob).catch(() => null),
  settle: nextFrame,
  thumbnail: renderTextPresetThumbnail,
}
