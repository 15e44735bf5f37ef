/*
 * Chooses by the detected type how a file is measured, and brings every result into the same form
 * of pixels and seconds. GIF, APNG and TIFF are read from their bytes here, other pictures, sounds
 * and videos are left to other modules, and JSON is taken as a Lottie animation. What fits none of
 * these is refused with an error.
 */
import { takeInMedium } from 'editor-kit/incoming'
import { measurePicture } from 'editor-kit/pictures'
import { detectMimeType } from 'editor-kit/ui/files'
import { measureApng } from './measureApng'
import { measureGif } from './measureGif'
import { measureTiff } from './measureTiff'

export interface MediaMeasurement {
  /** Pixels; 0 for sounds. */
  readonly width: number
  readonly height: number
  /** Seconds; 0 for pictures that stand still. */
  readonly duration: number
}

const noSize = 'Could not measure image width/height'

/** How large a file's picture is, and how long it plays. */
export async function measureMediaFile(file: File): Promise<MediaMeasurement> {
  const type = (await detectMimeType(file)) ?? ''
  const bytes = async () => new DataView(await file.arrayBuffer())
  if (type === 'image/gif') return measureGif(await bytes())
  if (type === 'image/apng') return measureApng(await bytes())
  if (type === 'image/tiff') return orNoSize(async () => measureTiff(await bytes()))
  // Has to follow the three types above, which begin with 'image' as well.
  if (type.startsWith('image')) return orNoSize(async () => ({ ...(await measurePicture(file)), duration: 0 }))
  // For 'video/mp4' this is 'video', which also names the kind in the error; without a match it is
  // undefined.
  const [playable] = /^(?:audio|video)/.exec(type) ?? []
  if (playable) return measurePlayable(file, playable)
  // Goes by the type that the file itself states, not by the detected one.
  if (file.type === 'application/json') return measureLottie(JSON.parse(await file.text()))
  throw new Error(`Cannot measure assets width/height for the mime type ${type}`)
}

async function measurePlayable(file: File, kind: string): Promise<MediaMeasurement> {
  try {
    // A medium without a size, such as a sound, counts as 0 by 0.
    const { seconds, size = { width: 0, height: 0 } } = await takeInMedium(file, file.name)
    return { ...size, duration: seconds }
  } catch (cause) {
    throw new Error(`${kind} measure failed`, { cause })
  }
}

interface Lottie {
  readonly w?: number
  readonly h?: number
  /** Frames a second, the first frame and the one after the last. */
  readonly fr?: number
  readonly ip?: number
  readonly op?: number
  readonly v?: unknown
  readonly layers?: unknown
}

export function measureLottie(json: Lottie | null): MediaMeasurement {
  const { w, h, fr, ip = 0, op, v, layers } = json ?? {}
  // A frame rate of 0 is refused too, as it divides below.
  if (!w || !h || !fr || op === undefined || (v === undefined && layers === undefined))
    throw new Error('JSON files are only supported for Lottie animations')
  // Frames 10 to 70 at 30 a second last 60 / 30 = 2 seconds; an end before the start gives 0.
  return { width: w, height: h, duration: Math.max(0, op - ip) / fr }
}

async function orNoSize<Result>(measure: () => Promise<Result>): Promise<Result> {
  try {
    // Without the await, a rejection would pass by the catch.
    return await measure()
  } catch (cause) {
    throw new Error(noSize, { cause })
  }
}
