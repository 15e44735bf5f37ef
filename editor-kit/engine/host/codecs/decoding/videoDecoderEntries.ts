/*
 * Lets the engine drive video decoders by handle, from creation through chunks, flushes and frame
 * requests to closing. Each entry keeps its stream beside the running `VideoDecoderState`, so that
 * a decoder found closed can be made again under the same handle. Decoded frames go into the
 * `TextureRing` that the engine sets after creation, and are reported from there one by one, not
 * by the answer to a chunk. One `HdrCanvas` serves all the decoders.
 */
import { codecClasses } from '../../../browserSupport'
import type { ModuleLink } from '../../ModuleLink'
import { HandleTable } from '../HandleTable'
import { isSafari } from '../isSafari'
import { DecodeAnswer } from './codecAnswers'
import { HdrCanvas } from './HdrCanvas'
import { TextureRing } from './TextureRing'
import { VideoDecoderState, type VideoStream } from './VideoDecoderState'

interface VideoDecoderEntry {
  /**
   * The stream that really started, perhaps without its hardware preference, so that making the
   * decoder again doesn't repeat a failed attempt.
   */
  readonly stream: VideoStream
  decoding: VideoDecoderState
}

/** From this height on, films that say nothing of their colours mean other ones. Players go by it, decoders only if they are told. */
const highDefinition = 720
/**
 * An `avc1` film 480 high gets these, one exactly 720 high doesn't, nor does a `vp09` film of any
 * height.
 */
const standardColors = {
  primaries: 'smpte170m',
  transfer: 'smpte170m',
  matrix: 'smpte170m',
  fullRange: false,
} satisfies VideoColorSpaceInit

/** What a film says itself has the last word, but in VP9, which always says it. */
const colorsIfUntold = (codec: string, height: number): Partial<VideoDecoderConfig> =>
  height < highDefinition && !codec.startsWith('vp09') ? { colorSpace: standardColors } : {}

export function videoDecoderEntries(link: ModuleLink) {
  const decoders = new HandleTable<VideoDecoderEntry>('video decoder')
  const hdrCanvas = new HdrCanvas()
  const decoding = (handle: number) => decoders.need(handle).decoding

  return {
    importCreateVideoDecoder(
      codec: number,
      codecLength: number,
      codedWidth: number,
      codedHeight: number,
      isHdr: boolean | number,
      description: number,
      descriptionLength: number,
      codecService: number,
    ) {
      const name = link.text(codec, codecLength)
      const config = {
        codec: name,
        codedWidth,
        codedHeight,
        description: link.copyOut(description, descriptionLength),
        ...colorsIfUntold(name, codedHeight),
        ...platformPreferences(),
      }
      // The handle goes into the stream because every frame is reported to the engine with it.
      return decoders.answer(link, (handle) =>
        start({ handle, config, isHdr: Boolean(isHdr), codecService }, link, hdrCanvas),
      )
    },
    importDecodeVideoChunk(
      handle: number,
      isKey: boolean | number,
      timestamp: number,
      duration: number,
      data: number,
      length: number,
      alpha: number,
      alphaLength: number,
    ) {
      const decoder = decoders.need(handle)
      const { unexpectedError, closed, ring } = decoder.decoding
      if (unexpectedError) return link.newResult(DecodeAnswer.failed, unexpectedError)
      // The old state is closed even though its decoder already is: that releases its alpha
      // decoder and keeps copies still under way from reporting frames. The textures belong to the
      // handle, so the ring moves over. This chunk isn't decoded; the answer tells the engine so,
      // and the new decoder has to begin with a key chunk.
      if (closed) {
        decoder.decoding.close()
        decoder.decoding = new VideoDecoderState(decoder.stream, link, hdrCanvas)
        decoder.decoding.ring = ring
        return link.newResult(DecodeAnswer.refused, 'VideoDecoder was closed')
      }
      // `EncodedVideoChunk` throws for a timestamp that is NaN or infinite, so such a one becomes
      // 0. Without both an address and a length for alpha, no alpha decoder is made.
      const answer = decoder.decoding.decode({
        isKey: Boolean(isKey),
        timestamp: Number.isFinite(timestamp) ? timestamp : 0,
        duration,
        data: link.copyOut(data, length),
        alpha: alpha !== 0 && alphaLength > 0 ? link.copyOut(alpha, alphaLength) : undefined,
      })
      return link.newResult(...answer)
    },
    importFlushVideoDecoder(handle: number, decodedFrames: number, dropFrames: boolean | number, dropBelow: number) {
      void decoding(handle).flush(decodedFrames, Boolean(dropFrames), dropBelow)
    },
    importReconfigureVideoDecoder(
      handle: number,
      codec: number,
      codecLength: number,
      codedWidth: number,
      codedHeight: number,
      description: number,
      descriptionLength: number,
    ) {
      // The colours are chosen again because the new height may lie on the other side of the
      // limit, as when 1080 becomes 480.
      const name = link.text(codec, codecLength)
      decoding(handle).configure({
        codec: name,
        codedWidth,
        codedHeight,
        description: link.copyOut(description, descriptionLength),
        ...colorsIfUntold(name, codedHeight),
      })
    },
    // By time, a request can only lower the limit: after a dropping flush at 5000, one for 3000
    // moves it to 3000 and one for 8000 leaves it. Until such a flush it is minus infinity, and
    // nothing is dropped by time.
    importRequestVideoFrame(handle: number, presentationFrame: number, decodeChunk: number, dropBelow: number) {
      decoding(handle).dropping.request(presentationFrame, decodeChunk, dropBelow)
    },
    // Counts only where frames are counted: with a target of 30 and a window of 4, frames below
    // index 26 are dropped.
    importSetReorderWindow(handle: number, frames: number) {
      decoding(handle).dropping.reorderWindow = frames
    },
    importSetVideoTextures(handle: number, names: number, count: number, width: number, height: number) {
      // The names lie four bytes apart, the third at `names + 8`. An unknown name keeps its place
      // as null, because a frame finds its texture by its number modulo the count.
      const { module } = link
      const textures = Array.from(
        { length: count },
        (_, index) => module.textures.get(module.readInteger(names + index * 4)) ?? null,
      )
      decoding(handle).ring = new TextureRing(link, textures, width, height)
    },
    importCloseVideoDecoder: (handle: number) => decoders.remove(handle)?.decoding.close(),
    importVideoDecoderDecodedFrames: (handle: number) => decoding(handle).decodedFrames,
    // True only while a flush that drops frames is under way.
    importVideoDecoderDroppingFrames: (handle: number) => decoding(handle).dropping.everything,
    importVideoDecoderFlushing: (handle: number) => decoding(handle).flushing,
    importIsSafari: () => (isSafari() ? 1 : 0),
    importHasWebCodecs: () => (codecClasses.every((name) => name in globalThis) ? 1 : 0),
  }
}

/** Firefox on Windows decodes wrongly in hardware, and refuses to hurry everywhere. */
function platformPreferences(): Partial<VideoDecoderConfig> {
  const { userAgent } = navigator
  const isFirefox = /firefox/i.test(userAgent)
  return {
    optimizeForLatency: !isFirefox,
    ...(isFirefox && /windows/i.test(userAgent) && { hardwareAcceleration: 'prefer-software' }),
  }
}

/**
 * Tries once more without the hardware preference if there was one; otherwise the error goes on to
 * the caller.
 */
function start(stream: VideoStream, link: ModuleLink, hdrCanvas: HdrCanvas): VideoDecoderEntry {
  try {
    return { stream, decoding: new VideoDecoderState(stream, link, hdrCanvas) }
  } catch (error) {
    const { hardwareAcceleration, ...config } = stream.config
    if (!hardwareAcceleration) throw error
    const withoutPreference = { ...stream, config }
    return { stream: withoutPreference, decoding: new VideoDecoderState(withoutPreference, link, hdrCanvas) }
  }
}
