/*
 * Encodes the engine's canvas as video through WebCodecs, with one encoder for each handle.
 * Creation answers before the configuration is proven: an asynchronous step configures the
 * encoder, tries it with an empty flush, sizes the canvas and only then tells the engine. From
 * there each call submits the canvas as the next frame, dated by its index, and chunks return
 * through a callback on the module. A final flush ends the stream, and closing removes the entry
 * first so that pending steps notice it.
 */
import type { ModuleLink } from '../../ModuleLink'
import { HandleTable } from '../HandleTable'
import { CanvasFrames } from './CanvasFrames'

/** Frames between two that can be shown without those before them. */
const groupOfPictures = 150

interface VideoEncoderEntry {
  readonly encoder: VideoEncoder
  readonly frameRate: number
  readonly frames: CanvasFrames
  /**
   * Until this is set, the configuring step reports failures and the encoder's error callback
   * keeps quiet.
   */
  isConfigured: boolean
  submittedFrames: number
}

/** Annex B streams for AVC and HEVC; the web view's types don't know the latter yet. */
const bitstreams = { avc: { format: 'annexb' }, hevc: { format: 'annexb' } } as const

/** Encodes what the engine draws on its canvas. */
export function videoEncoderEntries(link: ModuleLink) {
  const encoders = new HandleTable<VideoEncoderEntry>('video encoder')

  /** The engine draws into a canvas of the video's size from here on. */
  const configure = async (handle: number, config: VideoEncoderConfig, codecService: number, requested: string) => {
    // Says nothing once the handle is gone, since closing the encoder also makes a pending flush
    // reject.
    const fail = (message: string) => {
      if (encoders.has(handle)) link.module.ozm_codec_onVideoEncoderFailed(handle, message + requested, codecService)
    }
    // Its handle comes first.
    await Promise.resolve()
    const entry = encoders.get(handle)
    if (!entry) return
    try {
      entry.encoder.configure(config)
    } catch (error) {
      fail(String(error))
      return
    }
    try {
      // Asking beforehand whether it can be encoded would prepare an encoder, too, and hold up this thread meanwhile.
      await entry.encoder.flush()
    } catch {
      fail('The browser cannot encode this configuration.')
      return
    }
    // The encoder may have been closed while the flush was under way.
    if (!encoders.has(handle)) return
    // Set before the engine is told, so that errors from its first frames on are reported.
    entry.isConfigured = true
    const canvas = link.module.renderTargets.get('!canvas')
    // The canvas has its new size before the engine learns that it may draw; frames without a
    // given size take theirs from it.
    if (canvas) Object.assign(canvas, { width: config.width, height: config.height })
    link.module.ozm_codec_onVideoEncoderConfigured(handle, codecService)
  }

  return {
    /** The engine may send frames once it hears that the encoder is configured. */
    importCreateVideoEncoder(
      codecText: number,
      codecLength: number,
      width: number,
      height: number,
      framerate: number,
      bitrate: number,
      codecService: number,
    ) {
      const codec = link.text(codecText, codecLength)
      // A bit rate of zero or less is left out, which leaves the choice to the browser.
      const config = { codec, width, height, framerate, ...bitstreams, ...(bitrate > 0 && { bitrate }) }
      const requested = ` Requested codec: "${codec}"; resolution: ${width}x${height}`
      const fail = (handle: number, error: unknown) => {
        console.error(error)
        link.module.ozm_codec_onVideoEncoderFailed(handle, String(error), codecService)
      }
      const create = (handle: number): VideoEncoderEntry => {
        const encoder = new VideoEncoder({
          output(chunk) {
            const bytes = new Uint8Array(chunk.byteLength)
            chunk.copyTo(bytes)
            const given = link.lend(bytes, (address, length) =>
              link.module.ozm_codec_onOutputEncodedVideoChunk(handle, address, length, codecService),
            )
            if (!given) fail(handle, new Error('No memory for an encoded frame'))
          },
          error(error) {
            // An unsupported configuration also makes the flush in configure() reject, and that
            // one reports it.
            if (encoders.get(handle)?.isConfigured) fail(handle, error)
          },
        })
        // Runs only to its first await here, so the entry below is returned before anything is
        // configured.
        void configure(handle, config, codecService, requested)
        return { encoder, frameRate: framerate, frames: new CanvasFrames(), isConfigured: false, submittedFrames: 0 }
      }
      return encoders.answer(link, create, requested)
    },
    importEncodeVideoFrame(
      handle: number,
      _first?: number,
      _second?: number,
      x = 0,
      y = 0,
      width?: number,
      height?: number,
    ) {
      const target = encoders.need(handle)
      const canvas = link.module.renderTargets.get('!canvas')
      if (!canvas) throw new Error('There is no canvas to encode')
      // The index is fixed for this call and gives the frame both its time and its place in the
      // group of pictures.
      const index = target.submittedFrames++
      // Computed from the index instead of adding up durations, so rounding errors don't pile up:
      // at 30 frames per second the frames start at 0, 33333, 66667 and 100000 microseconds.
      const timestamp = Math.round((1_000_000 * index) / target.frameRate)
      const duration = Math.round(1_000_000 / target.frameRate)
      const changed = { x, y, width: width ?? canvas.width, height: height ?? canvas.height }
      // Key frames are those with index 0, 150, 300 and so on, at 30 frames per second one in five
      // seconds.
      target.frames.add(canvas, link.module.graphics, changed, { timestamp, duration }, (frame) =>
        target.encoder.encode(frame, { keyFrame: index % groupOfPictures === 0 }),
      )
    },
    async importFlushVideoEncoder(handle: number, codecService: number) {
      try {
        const { encoder, frames } = encoders.need(handle)
        // Comes before the flush, which covers only frames that the encoder has been given by
        // then.
        frames.finish()
        await encoder.flush()
      } catch (error) {
        // A handle that was unknown or has been closed meanwhile ends here without a report.
        if (encoders.has(handle)) link.module.ozm_codec_onVideoEncoderFailed(handle, String(error), codecService)
        return
      }
      link.module.ozm_codec_onFinalizedVideoEncoding(handle, codecService)
    },
    importCloseVideoEncoder(handle: number) {
      const encoder = encoders.remove(handle)?.encoder
      if (encoder && encoder.state !== 'closed') encoder.close()
    },
    importVideoEncoderQueueSize: (handle: number) => encoders.need(handle).encoder.encodeQueueSize,
  }
}
