/*
 * Gives small pictures for any time asked for, behind one interface whatever they come from. Pages
 * and clips are painted anew for each time, while a video fill gives the pictures of its medium,
 * out of a picture loop or through a video reader. Films from `openMedium` run on the medium's own
 * time; `openFilm` puts a mapping in front of them for callers that count in the time of the fill.
 * What a film has opened is held until `close`, but each image belongs to whoever asked for it.
 */
import type { Image } from 'canvaskit-wasm'
import type { Block } from '../../document'
import { contentReady, drawPicture, makeSurface } from '../../drawing'
import type { Engine } from '../../Engine'
import { flat, type Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import { imageToShown } from '../../pictures/picturePainter'
import { mediumTime } from '../../time'
import { isVideoFill } from '../fileOfMedium'
import type { VideoTrack } from '../medium/Medium'
import { canReadVideos, openReader, uprightSize } from '../video/openReader'
import { readTexture } from '../video/readTexture'

/** Small pictures of something, at whatever time. */
export interface Film {
  readonly size: Size
  /** Seconds. */
  readonly duration: number
  /** The caller deletes it. */
  imageAt(time: number): Promise<Image>
  close(): void
}

/** Of a page or a clip, from its start, or of what a video fill plays. Pictures have exactly this height. */
export async function openFilm(engine: Engine, block: Block, height: number): Promise<Film> {
  if (isVideoFill(block)) {
    const film = await openMedium(engine, block, height)
    return { ...film, imageAt: (time) => film.imageAt(mediumTime(block, film.duration, time)) }
  }
  if (block.type.group !== 'design') throw new Failure(`A block of type ${block.type.name} has no pictures.`)
  await contentReady(engine, block)
  const frame = { x: 0, y: 0, ...engine.geometry.size(block) }
  const size = sizeForHeight(frame, height)
  // A frame without height counts as 1 high, which keeps the division finite. A page 1080 high and
  // a wanted height of 270 give 0.25, the scale at which both pictures and videos are opened.
  const scale = size.height / (frame.height || 1)
  const pictures = await engine.pictures.openPrint(block, scale)
  const videos = engine.videos.print(block, scale, 'pixels')
  return {
    size,
    duration: block.values['playback/duration'],
    async imageAt(time) {
      const moment = { root: block, time, isMoving: false }
      // The videos are awaited for the same moment that is drawn afterwards; drawing first would
      // find their frames missing.
      await videos.ready(moment)
      return pictures.draw(() => videos.draw(moment, () => drawPicture(engine, block, frame, { size })))
    },
    close() {
      pictures.close()
      videos.close()
    },
  }
}

/** Of the whole medium behind a video fill, by its own time. */
export async function openMedium(engine: Engine, fill: Block, height: number): Promise<Film> {
  const state = await engine.media.settled(fill)
  if (state?.type !== 'Ready') throw state?.type === 'Error' ? state.failure : new Failure('The block has no video.')
  const { duration, loop, video } = state
  if (loop) {
    const size = sizeForHeight(loop.size, height)
    const imageAt = async (time: number) => {
      const image = loop.imageOf(loop.placeAt(time))
      const scaled = drawScaled(engine, image, size, 0)
      // Only the scaled copy is handed on, so the loop's image has to go here.
      image.delete()
      return scaled
    }
    return { size, duration, imageAt, close() {} }
  }
  if (!video || !canReadVideos(engine)) throw new Failure('There is nothing here that could read the video.')
  return { duration, ...filmOfVideo(engine, video, height) }
}

function filmOfVideo(engine: Engine, track: VideoTrack, height: number): Omit<Film, 'duration'> {
  const { resources } = engine
  const size = sizeForHeight(track.size, height)
  // Frames are read as they were before their quarter turns: `upright` is the size of the texture,
  // `size` that of the finished picture.
  const upright = uprightSize({ ...track, size })
  const reader = openReader(engine, track, upright, () => resources.polling.look())
  return {
    size,
    async imageAt(time) {
      // Polling goes on for as long as it gets undefined, so a plain false has to become that.
      await resources.polling.until(() => reader.isReadyAt(time, false) || undefined)
      const frame = reader.frameAt(time, false)
      // The wait can end without a frame, for instance when the reader has failed; its own failure
      // then tells more than the general one.
      if (!frame) throw reader.failure ?? new Failure('The video has no picture there.')
      const image = readTexture(engine, frame.texture, upright)
      if (track.quarterTurns === 0) return image
      const turned = drawScaled(engine, image, size, track.quarterTurns)
      image.delete()
      return turned
    },
    close: () => reader.close(),
  }
}

function drawScaled({ kit }: Engine, image: Image, size: Size, quarterTurns: number): Image {
  const surface = makeSurface(kit, size)
  if (!surface) throw new Failure(`A picture of ${size.width} × ${size.height} pixels is too large.`)
  const canvas = surface.getCanvas()
  canvas.concat(flat(imageToShown(image, size, quarterTurns)))
  canvas.drawImageOptions(image, 0, 0, kit.FilterMode.Linear, kit.MipmapMode.Linear)
  // The snapshot outlives its surface, which can therefore be deleted before returning.
  const drawn = surface.makeImageSnapshot()
  surface.delete()
  return drawn
}

/**
 * Rounds the width down but keeps at least one pixel: 1920 × 1080 at a height of 100 becomes 177 ×
 * 100.
 */
const sizeForHeight = ({ width, height }: Size, wanted: number): Size => ({
  width: Math.max(1, Math.floor(width / ((height || 1) / wanted))),
  height: wanted,
})
