import type { ModuleLink } from '../../ModuleLink'
import { AlphaState } from './AlphaState'
import { DecodeAnswer, SupportCheck } from './codecAnswers'
import { FrameDropping } from './FrameDropping'
import type { HdrCanvas } from './HdrCanvas'
import type { TextureRing } from './TextureRing'

export interface VideoStream {
  readonly handle: number
  readonly config: VideoDecoderConfig
  readonly isHdr: boolean
  /** The engine's own number of its decoder. */
  readonly codecService: number
}

interface VideoChunk {
  readonly isKey: boolean
  readonly timestamp: number
  readonly duration: number
  readonly data: Uint8Array<ArrayBuffer>
  /** The same picture's transparency, for videos that have any. */
  readonly alpha?: Uint8Array<ArrayBuffer>
}

/** A platform decoder whose frames go into the engine's textures, each of them reported. */
export class VideoDecoderState {
  ring: TextureRing | undefined
  flushing = false
  /** Handled since the start, whether shown or dropped. */
  decodedFrames = 0
  readonly dropping = new FrameDropping()
  private readonly decoder: VideoDecoder
  private readonly support: SupportCheck
  private alpha: AlphaState | undefined
  private failure: DOMException | undefined
  /** Set while the pixels of a frame are copied: those after it wait, so that all of them keep their order. */
  private copying: Promise<void> | undefined
  /** Its textures may be gone from then on, and nobody wants to hear of it any more. */
  private isEnded = false

  /** Throws when the web view can't decode the stream. */
  constructor(
    private readonly stream: VideoStream,
    private readonly link: ModuleLink,
    private readonly hdrCanvas: HdrCanvas,
  ) {
    this.decoder = new VideoDecoder({
      output: (frame) => this.receive(frame),
      error: (error) => {
        this.failure = error
        console.error(error)
      },
    })
    this.support = new SupportCheck(VideoDecoder.isConfigSupported(stream.config))
    this.decoder.configure(stream.config)
  }

  get closed(): boolean {
    return this.decoder.state === 'closed'
  }

  get unexpectedError(): DOMException | undefined {
    return this.failure
  }

  /** Changes to another stream without losing what is under way. */
  configure(config: VideoDecoderConfig): void {
    this.decoder.configure(config)
  }

  decode({ isKey, timestamp, duration, data, alpha }: VideoChunk): [code: number, error?: unknown] {
    const chunk = { type: isKey ? 'key' : 'delta', timestamp, duration } as const
    const alphaState = alpha && this.alphaState()
    alphaState?.expect(timestamp)
    try {
      this.decoder.decode(new EncodedVideoChunk({ ...chunk, data }))
    } catch (error) {
      alphaState?.cancel(timestamp)
      return [this.support.unsupported ? DecodeAnswer.failed : DecodeAnswer.refused, error]
    }
    if (alpha) alphaState?.decode(new EncodedVideoChunk({ ...chunk, data: alpha }))
    return [DecodeAnswer.done]
  }

  async flush(decodedFrames: number, dropFrames: boolean, dropBelow: number): Promise<void> {
    this.dropping.flush(dropFrames, dropBelow)
    this.flushing = true
    // What a failed flush leaves behind, the next decode reports.
    await Promise.allSettled([this.decoder.flush(), this.alpha?.flush()])
    await this.copying
    this.flushing = false
    this.dropping.everything = false
    this.decodedFrames = decodedFrames
  }

  close(): void {
    this.isEnded = true
    if (!this.closed) this.decoder.close()
    this.alpha?.dispose()
    this.alpha = undefined
  }

  private receive(frame: VideoFrame): void {
    const timestamp = frame.timestamp ?? 0
    const { ring } = this
    // The decoder is a whole ring ahead: the frame would replace one that is still to be shown.
    const tooFarAhead = ring !== undefined && ring.length > 0 && this.decoder.decodeQueueSize >= ring.length
    if (tooFarAhead || this.dropping.drops({ timestamp, index: this.decodedFrames })) {
      this.alpha?.dropMain(timestamp)
      this.inOrder(() => this.finish(frame, true))
      return
    }
    const waitsForAlpha = this.alpha?.receiveMain(frame, (main, merged) => {
      const isWanted = merged !== undefined && !this.dropping.everything
      this.finish(main, !isWanted || !this.show(main, merged))
    })
    if (waitsForAlpha) return
    const copy = this.stream.isHdr ? undefined : ring?.copy(frame)
    if (copy) this.inOrder(() => this.showCopy(frame, copy))
    else this.inOrder(() => this.finish(frame, !this.show(frame)))
  }

  /** At once, unless frames before this one are still being copied. */
  private inOrder(task: () => unknown): void {
    const done = this.copying ? this.copying.then(task) : task()
    if (!(done instanceof Promise)) return
    const copying = done.then(() => {
      if (this.copying === copying) this.copying = undefined
    })
    this.copying = copying
  }

  private async showCopy(frame: VideoFrame, copy: Promise<Uint8Array>): Promise<void> {
    const pixels = await copy.catch((error) => console.error(error))
    const isWanted = pixels && !this.dropping.everything && !this.isEnded
    if (isWanted) this.ring?.uploadPixels(this.decodedFrames, pixels)
    this.finish(frame, !isWanted)
  }

  /** False when the frame couldn't reach its texture. */
  private show(frame: VideoFrame, merged?: HTMLCanvasElement | OffscreenCanvas): boolean {
    if (this.isEnded) return false
    try {
      const picture = merged ?? (this.stream.isHdr ? this.hdrCanvas.toneMap(frame) : frame)
      this.ring?.upload(this.decodedFrames, picture, frame.displayWidth, frame.displayHeight)
      return true
    } catch (error) {
      console.error(error)
      return false
    }
  }

  /** Every frame ends here, so that the decoder's few frames never run out. */
  private finish(frame: VideoFrame, dropped: boolean): void {
    const timestamp = frame.timestamp ?? 0
    frame.close()
    if (this.isEnded) return
    this.decodedFrames++
    const { handle, codecService } = this.stream
    this.link.module.ozm_codec_onOutputDecodedVideoFrame(handle, this.decodedFrames, dropped, timestamp, codecService)
  }

  /** Without it, the video plays as if it had no clear parts. */
  private alphaState(): AlphaState | undefined {
    try {
      this.alpha ??= new AlphaState(this.stream.config)
    } catch (error) {
      console.error('Failed to create alpha decoder:', error)
    }
    return this.alpha
  }
}
