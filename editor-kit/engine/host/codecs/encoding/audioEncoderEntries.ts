/*
 * Runs WebCodecs audio encoders for the engine module, which knows each one by a handle. Blocks of
 * samples are copied out of the module's memory, stamped with their time and submitted; encoded
 * chunks come back later through callbacks on the module, with a decoder description ahead of its
 * chunk. The entry behind a handle keeps the counters that date the blocks and decide whether a
 * failed flush matters. Once that entry is removed, late errors find nothing and are dropped.
 */
import type { ModuleLink } from '../../ModuleLink'
import { HandleTable } from '../HandleTable'

interface AudioEncoderEntry {
  readonly encoder: AudioEncoder
  readonly config: AudioEncoderConfig
  readonly requested: string
  /**
   * Counts frames, not single samples: a frame holds one sample for each channel.
   */
  submittedFrames: number
  outputChunks: number
  flushing: boolean
}

/** AAC encoders of Apple's platforms begin with silence that the engine has to cut off. */
const applePrimingFrames = 2112

/** Encodes blocks of interleaved samples from the module's memory. */
export function audioEncoderEntries(link: ModuleLink) {
  const encoders = new HandleTable<AudioEncoderEntry>('audio encoder')

  // A configuration that the browser doesn't support goes to a callback of its own, with the
  // requested settings appended; everything else is an ordinary failure.
  const fail = (handle: number, error: unknown, codecService: number) => {
    const { module } = link
    if (error instanceof DOMException && error.name === 'NotSupportedError') {
      const requested = encoders.get(handle)?.requested ?? ''
      module.ozm_codec_onAudioEncoderRejected(handle, error + requested, codecService)
    } else module.ozm_codec_onAudioEncoderFailed(handle, String(error), codecService)
  }

  const createEncoder = (handle: number, codecService: number) => {
    const report = (error: unknown) => {
      // Looked up when the error arrives, because the encoder may have been closed since.
      const encoder = encoders.get(handle)
      // A flush reports its own outcome.
      if (!encoder || encoder.flushing) return
      console.error(error)
      fail(handle, error, codecService)
    }
    return new AudioEncoder({
      output(chunk, metadata) {
        const encoder = encoders.get(handle)
        if (encoder) encoder.outputChunks++
        const { module } = link
        const description = metadata?.decoderConfig?.description
        const bytes = new Uint8Array(chunk.byteLength)
        chunk.copyTo(bytes)
        // The description goes first, and a failure to lend it skips the chunk as well.
        const given =
          (!description ||
            link.lend(bytesOf(description), (address, length) =>
              module.ozm_codec_onAudioEncoderConfig(handle, address, length, codecService),
            )) &&
          link.lend(bytes, (address, length) =>
            module.ozm_codec_onOutputEncodedAudioChunk(handle, address, length, codecService),
          )
        // A flush doesn't know of it.
        if (!given) fail(handle, new Error('No memory for encoded sound'), codecService)
      },
      error: report,
    })
  }

  return {
    importCreateAudioEncoder(
      codecText: number,
      codecLength: number,
      sampleRate: number,
      numberOfChannels: number,
      bitrate: number,
      codecService: number,
    ) {
      const codec = link.text(codecText, codecLength)
      const config = { codec, sampleRate, numberOfChannels, bitrate }
      const requested = ` Requested codec: "${codec}"; sample rate: ${sampleRate}; channels: ${numberOfChannels}; bit rate: ${bitrate}`
      const create = (handle: number): AudioEncoderEntry => {
        const encoder = createEncoder(handle, codecService)
        encoder.configure(config)
        return { encoder, config, requested, submittedFrames: 0, outputChunks: 0, flushing: false }
      }
      return encoders.answer(link, create, requested)
    },
    importEncodeAudioData(handle: number, samples: number, count: number) {
      const target = encoders.need(handle)
      const { sampleRate, numberOfChannels } = target.config
      // The count covers all channels: 2048 stereo samples are 1024 frames, and at four bytes each
      // they take 8192 bytes.
      const numberOfFrames = count / numberOfChannels
      const block = new AudioData({
        format: 'f32',
        sampleRate,
        numberOfFrames,
        numberOfChannels,
        // By the frames before it, so that a shorter last block begins where its neighbour ends.
        timestamp: Math.round((1_000_000 * target.submittedFrames) / sampleRate),
        data: link.copyOut(samples, count * 4),
      })
      // Raised only after the block has its timestamp. At 48000 Hz the first block starts at 0,
      // and the one after 1024 frames at 21333 microseconds.
      target.submittedFrames += numberOfFrames
      try {
        target.encoder.encode(block)
      } finally {
        // The encoder works on a clone, so this one can be released at once, even when encode()
        // throws.
        block.close()
      }
    },
    async importFlushAudioEncoder(handle: number, codecService: number) {
      const target = encoders.need(handle)
      // Set before the flush starts, so that the error callback leaves the report to the code
      // below.
      target.flushing = true
      // A rejection becomes a value here; undefined stands for success.
      const failure: unknown = await target.encoder.flush().catch((error) => error)
      // The engine may have closed the encoder during the wait and then hears nothing more.
      if (!encoders.has(handle)) return
      if (failure !== undefined) {
        // Without any output, a second of sound is the border: at 48000 Hz a failure after 47999
        // frames still counts as a finished, empty encoding, one after 48000 doesn't.
        const hadInput = target.outputChunks > 0 || target.submittedFrames >= target.config.sampleRate
        const isRefused = failure instanceof DOMException && failure.name === 'NotSupportedError'
        if (hadInput || isRefused) {
          fail(handle, failure, codecService)
          return
        }
        // Some encoders fail on less than they need for a first chunk; there is nothing to lose then.
        console.warn(failure)
      }
      link.module.ozm_codec_onFinalizedAudioEncoding(handle, codecService)
    },
    importCloseAudioEncoder(handle: number) {
      // The entry goes before the encoder closes. An encoder that failed is closed already, and
      // closing it again would throw.
      const encoder = encoders.remove(handle)?.encoder
      if (encoder && encoder.state !== 'closed') encoder.close()
    },
    importAudioEncoderPrimingFrames(handle: number) {
      const isAAC = encoders.get(handle)?.config.codec.startsWith('mp4a')
      return isAAC && /^(Mac|iPhone|iPad|iPod)/.test(navigator.platform) ? applePrimingFrames : 0
    },
  }
}

/**
 * A view may show only part of its buffer, so its offset and length are kept.
 */
const bytesOf = (source: AllowSharedBufferSource): Uint8Array =>
  ArrayBuffer.isView(source)
    ? new Uint8Array(source.buffer, source.byteOffset, source.byteLength)
    : new Uint8Array(source)
