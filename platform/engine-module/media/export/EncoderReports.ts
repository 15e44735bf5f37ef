import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'

/** What the host tells of one encoder. Whoever waits for it looks here again and again. */
export class EncoderReports {
  /** The number by which the host's reports find their way here. */
  readonly service: number
  isConfigured = false
  private isFinished = false
  private failure: Failure | undefined

  constructor(
    private readonly host: Host,
    onChunk: (bytes: Uint8Array) => void,
    /** Told what players have to know before the chunk that comes next. */
    onDescription: (bytes: Uint8Array) => void = () => {},
  ) {
    this.service = host.nextNumber()
    // The host takes its memory back when the call ends.
    const copy = (address: number, length: number) => host.memory.bytes.slice(address, address + length)
    const keep = (_encoder: number, address: number, length: number) => onChunk(copy(address, length))
    const fail = (_encoder: number, message: string) => {
      this.failure = new Failure(message)
    }
    const finish = () => {
      this.isFinished = true
    }
    host.services.set(this.service, {
      ozm_codec_onVideoEncoderConfigured: () => {
        this.isConfigured = true
      },
      ozm_codec_onAudioEncoderConfig: (_encoder, address, length) => onDescription(copy(address, length)),
      ozm_codec_onOutputEncodedVideoChunk: keep,
      ozm_codec_onOutputEncodedAudioChunk: keep,
      ozm_codec_onFinalizedVideoEncoding: finish,
      ozm_codec_onFinalizedAudioEncoding: finish,
      ozm_codec_onVideoEncoderFailed: fail,
      ozm_codec_onAudioEncoderFailed: fail,
      ozm_codec_onAudioEncoderRejected: fail,
    })
  }

  /** Whether the last chunk has come. */
  get isOver(): boolean {
    this.check()
    return this.isFinished
  }

  /** Throws what has gone wrong. */
  check(): void {
    if (this.failure) throw this.failure
  }

  end(): void {
    this.host.services.delete(this.service)
  }
}
