import type { Engine } from '../../Engine'
import type { Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import { imageInfo } from '../../pictures/decode/imageInfo'
import type { VideoTrack } from '../medium/Medium'
import { VideoReader } from './VideoReader'

export const canReadVideos = ({ host, screen }: Engine): boolean =>
  host.has('importCreateVideoDecoder') && screen.graphics.canvas !== undefined

/** A reader whose pictures can be drawn on the engine's canvas. `size` is that of its textures. */
export function openReader(engine: Engine, track: VideoTrack, size: Size, onFrame: () => void): VideoReader {
  const { host, kit, resources, screen } = engine
  const surface = screen.graphics.open()?.front
  if (!surface) throw new Failure('There is no canvas that could show the video.')
  const imageOf = (texture: WebGLTexture, size: Size) => {
    const image = surface.makeImageFromTexture(texture, imageInfo(kit, size, kit.AlphaType.Premul))
    if (!image) throw new Failure('There is not enough memory for the video.')
    return image
  }
  return new VideoReader({ host, polling: resources.polling, imageOf }, track, size, onFrame)
}

/** The size of a video's pictures as they are coded, before they are turned. */
export const uprightSize = ({ size, quarterTurns }: VideoTrack): Size =>
  quarterTurns % 2 === 0 ? size : { width: size.height, height: size.width }

/** Full high definition, which takes no scaling on its way into a texture. */
const enoughPixels = 2.2e6

/** Videos with more pixels than anybody sees are halved until only just enough are left. `width` is that in which they are seen. */
export function textureSize(track: VideoTrack, width: number): Size {
  let size = uprightSize(track)
  let seen = track.size.width
  while (size.width * size.height > enoughPixels && seen / 2 >= width) {
    size = { width: Math.round(size.width / 2), height: Math.round(size.height / 2) }
    seen /= 2
  }
  return size
}
