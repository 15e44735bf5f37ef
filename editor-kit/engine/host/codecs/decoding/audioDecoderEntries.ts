/*
 * Lets the engine drive audio decoders by handle, turning its addresses and lengths into calls on
 * `AudioDecoderState`. A chunk is answered at once with a code from `DecodeAnswer`, but its sound
 * reaches the rings later, when the decoder delivers it. The engine therefore asks for the written
 * frames, the queue size and the state of a flush.
 */
import type { ModuleLink } from '../../ModuleLink'
import { HandleTable } from '../HandleTable'
import { AudioDecoderState } from './AudioDecoderState'
import { DecodeAnswer } from './codecAnswers'

interface AudioDecoderEntry {
  /** Makes the decoder again on the same rings, after the web view has closed it. */
  readonly start: () => AudioDecoderState
  decoding: AudioDecoderState
}

export function audioDecoderEntries(link: ModuleLink) {
  const decoders = new HandleTable<AudioDecoderEntry>('audio decoder')
  const decoding = (handle: number) => decoders.need(handle).decoding

  return {
    importCreateAudioDecoder(
      codec: number,
      codecLength: number,
      sampleRate: number,
      numberOfChannels: number,
      description: number,
      descriptionLength: number,
      left: number,
      right: number,
      length: number,
    ) {
      // With a length of 0 the key is missing rather than empty. For AAC, WebCodecs takes a
      // missing description to mean ADTS data.
      const config = {
        codec: link.text(codec, codecLength),
        sampleRate,
        numberOfChannels,
        ...(descriptionLength > 0 && { description: link.copyOut(description, descriptionLength) }),
      }
      const start = () => new AudioDecoderState(config, { left, right, length }, link)
      return decoders.answer(link, () => ({ start, decoding: start() }))
    },
    importDecodeAudioChunk(
      handle: number,
      isKey: boolean | number,
      timestamp: number,
      duration: number,
      data: number,
      length: number,
    ) {
      const decoder = decoders.need(handle)
      const { unexpectedError, closed } = decoder.decoding
      // The error comes first because WebCodecs also closes a decoder that fails. Such a decoder
      // isn't started again: each later chunk gets the same answer.
      if (unexpectedError) return link.newResult(DecodeAnswer.failed, unexpectedError)
      // The new decoder gets this very chunk. It has to begin with a key chunk, so a delta throws
      // and is answered with an error.
      if (closed) decoder.decoding = decoder.start()
      const type = isKey ? 'key' : 'delta'
      return link.newResult(...decoder.decoding.decode({ type, timestamp, duration, data: link.copyOut(data, length) }))
    },
    // Nobody waits for the promise. `flushing` is set before the first await, so it is already
    // true when this returns.
    importFlushAudioDecoder: (handle: number, writtenFrames: number) => void decoding(handle).flush(writtenFrames),
    importCloseAudioDecoder: (handle: number) => decoders.remove(handle)?.decoding.close(),
    importAudioDecoderQueueSize: (handle: number) => decoding(handle).queueSize,
    importAudioDecoderWrittenFrames: (handle: number) => decoding(handle).writtenFrames,
    importAudioDecoderFlushing: (handle: number) => decoding(handle).flushing,
  }
}
