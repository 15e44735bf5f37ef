/*
 * Hands blocks of sound to an audio encoder of the host and passes on what comes back. The
 * constructor makes the reports first, because the call that creates the encoder needs their
 * service. Blocks go in through `encode`, `finish` flushes what is still inside, and `isOver`
 * repeats what the reports say about the end. `close` lets go of the encoder and then of the
 * reports.
 */
import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'
import { takeAnswer } from '../codecAnswer'
import type { Stereo } from '../sound/Mixer'
import { EncoderReports } from './EncoderReports'
import { interleaved } from './interleaved'

export type SoundCodec = 'aac' | 'opus'

/** How the codecs are called in full, and the frames in one chunk of theirs. */
export const soundCodecs: Readonly<Record<SoundCodec, { readonly codec: string; readonly chunkFrames: number }>> = {
  aac: { codec: 'mp4a.40.2', chunkFrames: 1024 },
  opus: { codec: 'opus', chunkFrames: 960 },
}

export interface SoundFormat {
  readonly codec: SoundCodec
  readonly sampleRate: number
  readonly channels: number
  readonly bitrate: number
}

/** Encodes blocks of sound as they come. */
export class SoundEncoding {
  private readonly reports: EncoderReports
  private readonly encoder: number

  constructor(
    private readonly host: Host,
    private readonly format: SoundFormat,
    onChunk: (bytes: Uint8Array) => void,
    onDescription: (bytes: Uint8Array) => void,
  ) {
    this.reports = new EncoderReports(host, onChunk, onDescription)
    const { codec, sampleRate, channels, bitrate } = format
    const { service } = this.reports
    const answer = host.memory.lendText(soundCodecs[codec].codec, (...name) =>
      host.call('importCreateAudioEncoder', ...name, sampleRate, channels, bitrate, service),
    )
    const { value, error } = takeAnswer(host, answer)
    // A value of 0 counts as a failure too, so `encoder` is never 0 once the constructor has
    // returned.
    if (!value) throw new Failure(error)
    this.encoder = value
  }

  /** Frames that the encoder puts before the first one that it was given. */
  get primingFrames(): number {
    return this.host.call('importAudioEncoderPrimingFrames', this.encoder) ?? 0
  }

  get isOver(): boolean {
    return this.reports.isOver
  }

  encode(sound: Stereo): void {
    this.reports.check()
    const samples = interleaved(sound, this.format.channels)
    // The bytes are a view of the same buffer, which the samples fill completely. The length
    // passed on counts samples of all channels: 1024 stereo frames are 2048 samples in 8192 bytes.
    this.host.memory.lend(new Uint8Array(samples.buffer), (address) =>
      this.host.call('importEncodeAudioData', this.encoder, address, samples.length),
    )
  }

  finish(): void {
    this.host.call('importFlushAudioEncoder', this.encoder, this.reports.service)
  }

  close(): void {
    this.host.call('importCloseAudioEncoder', this.encoder)
    this.reports.end()
  }
}
