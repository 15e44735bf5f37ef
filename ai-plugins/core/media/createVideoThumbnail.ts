/*
 * Loads a video into a hidden element, moves it to the wanted time and copies that frame through a
 * canvas into a data URL. The file is first read into an object URL, which lives only as long as
 * the call. Loading errors are wrapped with the address that was asked for, and the original is
 * kept as their cause.
 */
import { messageOf } from 'basics/words'
import type { TrelvoEngine } from 'editor-kit/engine'
import { createObjectAddress } from './objectAddress'

/** One frame of a video as a data URL: at `time` seconds, or at the end of a shorter video. */
export async function createVideoThumbnail(
  engine: TrelvoEngine,
  uri: string,
  time = 0,
  type = 'image/jpeg',
  quality = 0.8,
): Promise<string> {
  const failed = (cause: unknown) => {
    throw new Error(`Failed to load video from ${uri}`, { cause })
  }
  // Stands before the `try` because a failure here leaves neither an element nor an address to
  // clean up.
  const address = await createObjectAddress(engine, uri).catch(failed)
  const video = document.createElement('video')
  try {
    await seek(video, address, time).catch(failed)
    // Drawing is synchronous, so the frame is copied before the `finally` block takes the video
    // apart.
    return draw(video, type, quality)
  } finally {
    video.remove()
    // Lets go of the decoder.
    video.removeAttribute('src')
    // Comes after the source is removed, since `load()` would otherwise fetch the same video
    // again.
    video.load()
    URL.revokeObjectURL(address)
  }
}

async function seek(video: HTMLVideoElement, address: string, time: number): Promise<void> {
  Object.assign(video, { crossOrigin: 'anonymous', hidden: true, muted: true, preload: 'auto', src: address })
  document.body.append(video)
  await happened(video, 'loadedmetadata')
  // The duration is known only once the metadata is there. A time of 10 in a video of 4 seconds
  // becomes 4.
  video.currentTime = Math.min(time, video.duration)
  await happened(video, 'seeked')
}

const happened = (video: HTMLVideoElement, event: 'loadedmetadata' | 'seeked'): Promise<void> =>
  new Promise((resolve, reject) => {
    video.addEventListener(event, () => resolve(), { once: true })
    // Whichever event comes first settles the promise; a later one has no effect on it.
    video.addEventListener('error', () => reject(video.error), { once: true })
  })

function draw(video: HTMLVideoElement, type: string, quality: number): string {
  const canvas = document.createElement('canvas')
  // The canvas takes the video's own pixel size, so the frame is drawn unscaled.
  canvas.width = video.videoWidth
  canvas.height = video.videoHeight
  const context = canvas.getContext('2d')
  if (!context) throw new Error('Failed to create canvas context')
  try {
    context.drawImage(video, 0, 0)
    return canvas.toDataURL(type, quality)
  } catch (cause) {
    throw new Error(`Failed to create thumbnail: ${messageOf(cause)}`, { cause })
  }
}
