import type { Box, Size } from '../../geometry'
import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'
import { takeAnswer } from '../codecAnswer'
import { EncoderReports } from './EncoderReports'

export interface VideoFormat {
  readonly codec: string
  /** Both sides are even. */
  readonly size: Size
  readonly frameRate: number
  /** Bits in a second; 0 leaves it to the web view. */
  readonly bitrate: number
}

/** Frames that may wait for the encoder: enough that it never waits for them, and few, since each takes new memory at first. */
const longestQueue = 3

/** Encodes what is on the engine's canvas, frame by frame. The host gives the canvas the size of the video first. */
export class VideoEncoding {
  private readonly reports: EncoderReports
  private readonly encoder: number

  constructor(
    private readonly host: Host,
    { codec, size, frameRate, bitrate }: VideoFormat,
    onChunk: (bytes: Uint8Array) => void,
  ) {
    this.reports = new EncoderReports(host, onChunk)
    const { service } = this.reports
    const answer = host.memory.lendText(codec, (...name) =>
      host.call('importCreateVideoEncoder', ...name, size.width, size.height, frameRate, bitrate, service),
    )
    const { value, error } = takeAnswer(host, answer)
    if (!value) throw new Failure(error)
    this.encoder = value
  }

  /** Whether it takes another frame now. */
  get isReady(): boolean {
    this.reports.check()
    return this.reports.isConfigured && this.host.need('importVideoEncoderQueueSize', this.encoder) < longestQueue
  }

  get isOver(): boolean {
    return this.reports.isOver
  }

  /** `changed` has all that differs from the frame before. */
  encode({ x, y, width, height }: Box): void {
    this.host.call('importEncodeVideoFrame', this.encoder, 0, 0, x, y, width, height)
  }

  /** Has the last frames come out. */
  finish(): void {
    this.host.call('importFlushVideoEncoder', this.encoder, this.reports.service)
  }

  close(): void {
    this.host.call('importCloseVideoEncoder', this.encoder)
    this.reports.end()
  }
}
