/*
 * Plays a block frame by frame into an MP4 file, with sound if there is any and a cover if one is
 * wanted. Size, format, sound and cover are settled once the content is ready, since the file
 * needs them at its start. The loop then waits for each frame until its sound is handed over, the
 * encoder has room and the painter is ready. Encoded pictures reach the file through a callback,
 * and the file is finished only after both encoders are over.
 */
import type { MediaProgress, NativeVideoExportOptions } from 'editor-kit/module'
import type { Block } from '../../document'
import { contentReady, drawReadyPicture, pictureBox } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, exportPixelsPerUnit } from '../../geometry'
import { Failure } from '../../native/Failure'
import { pictureSize } from '../../print/exportPicture'
import { audible, voicesFor } from '../sound/voices'
import { FramePainter } from './FramePainter'
import { MovieFile } from './MovieFile'
import { type MediaStretch, Soundtrack, soundFormat } from './Soundtrack'
import type { Steps } from './Steps'
import { VideoEncoding, type VideoFormat } from './VideoEncoding'

const usualFrameRate = 30

/** Bits for each pixel of each frame: enough that nobody sees the compression. */
const bitsPerPixel = 0.12

/** Milliseconds between two signs of life while everything loads. */
const reminder = 1000

const coverQuality = 85

/** Plays a block from a time on, and writes what is seen and heard. */
export async function exportVideo(
  engine: Engine,
  steps: Steps,
  block: Block,
  stretch: MediaStretch,
  options: NativeVideoExportOptions,
  report: MediaProgress,
  signal: AbortSignal,
): Promise<Uint8Array> {
  const { offset, duration } = stretch
  // A rate of 0 falls back to the usual one too.
  const frameRate = options.framerate || usualFrameRate
  // Rounding must not ask for one frame more.
  const frames = Math.max(1, Math.ceil(duration * frameRate - 1e-3))
  await reminding(contentReady(engine, block), () => report(0, 0, frames))
  signal.throwIfAborted()
  const box = pictureBox(engine, block, options.allowTextOverhang)
  const video = videoFormat(engine, box, frameRate, options)
  // Where nothing can be heard, the movie gets no sound track at all instead of a silent one.
  const isSilent = audible(engine, voicesFor(engine, block)).length === 0
  const sound = isSilent ? undefined : await soundFormat(engine, options)
  const cover = await coverOf(engine, block, box, video, options)
  // The encoder and the canvas get ready while its library loads. Should that fail, it is told once they are.
  const starting = MovieFile.start({ duration, video, ...(sound && { sound }), ...(cover && { cover }) })
  // This only keeps an early failure from being reported as unhandled. The later `await starting`
  // still throws it.
  starting.catch(() => {})

  const ends: (() => void)[] = []
  try {
    let encoded = 0
    const encoding = new VideoEncoding(engine.host, video, (bytes) => {
      // `file` is declared further down, so no chunk may arrive before `await starting` is
      // through. The order holds because frames are first encoded in the loop after it.
      file.addPicture(bytes)
      encoded++
    })
    // Noted as soon as the encoder exists, so that it is closed even if opening the painter fails.
    ends.push(() => encoding.close())
    const painter = await FramePainter.open(engine, block, box, video.size)
    ends.push(() => painter.close())
    const file = await starting
    const track = sound && new Soundtrack(engine, block, stretch, sound, file)
    if (track) ends.push(() => track.close())
    const until = (isTrue: () => boolean) =>
      steps.until(() => {
        signal.throwIfAborted()
        return isTrue()
      })

    for (let frame = 0; frame < frames; frame++) {
      const time = offset + frame / frameRate
      await until(() => {
        // Stands before the other conditions so that sound moves on even while the picture is held
        // up.
        const isHeard = track?.encodeUpTo((frame + 1) / frameRate) ?? true
        return encoding.isReady && painter.isReadyAt(time) && isHeard
      })
      encoding.encode(painter.paint(time))
      report(frame + 1, encoded, frames)
    }
    encoding.finish()
    track?.finish()
    await until(() => encoding.isOver && (track?.isOver ?? true))
    report(frames, encoded, frames)
    return await file.finish()
  } catch (error) {
    // The error may come before the file has started, so cancelling waits for the start. If the
    // start itself failed, there is nothing to cancel and the second failure is swallowed.
    starting.then((file) => file.cancel()).catch(() => {})
    throw error
  } finally {
    for (const end of ends.reverse()) end()
  }
}

function videoFormat({ scene }: Engine, box: Box, frameRate: number, options: NativeVideoExportOptions): VideoFormat {
  const { h264Level, h264Profile, videoBitrate } = options
  const exact = pictureSize(box, scene ? exportPixelsPerUnit(scene) : 1, options)
  // Gives the nearest even number, but at least 2: 101 becomes 102, and 1 becomes 2.
  const even = (side: number) => Math.max(2, Math.round(side / 2) * 2)
  const size = { width: even(exact.width), height: even(exact.height) }
  // Two digits each: a profile of 100 and a level of 40 give 'avc1.640028'.
  const inHex = (value: number) => value.toString(16).padStart(2, '0')
  // Only a negative bitrate is replaced by a computed one; 0 is passed on as it is. For 1920 by
  // 1080 at 30 frames the result is 7,464,960 bits a second.
  return {
    size,
    frameRate,
    codec: `avc1.${inHex(h264Profile)}00${inHex(h264Level)}`,
    bitrate: videoBitrate < 0 ? Math.round(size.width * size.height * frameRate * bitsPerPixel) : videoBitrate,
  }
}

async function coverOf(
  engine: Engine,
  block: Block,
  box: Box,
  { size }: VideoFormat,
  { coverTimeOffset }: NativeVideoExportOptions,
): Promise<Uint8Array | undefined> {
  if (coverTimeOffset === undefined) return undefined
  const { kit } = engine
  const moment = { root: block, time: coverTimeOffset, isMoving: true }
  const picture = await drawReadyPicture(engine, block, box, { size, ground: kit.BLACK }, moment)
  const bytes = picture.encodeToBytes(kit.ImageFormat.JPEG, coverQuality)
  // Deleted before the check, so that the picture is also freed when it could not be encoded.
  picture.delete()
  if (!bytes) throw new Failure('The cover picture could not be written.')
  return bytes
}

/** Long silence would be taken for the end. */
async function reminding(work: Promise<void>, remind: () => void): Promise<void> {
  const timer = setInterval(remind, reminder)
  try {
    await work
  } finally {
    clearInterval(timer)
  }
}
