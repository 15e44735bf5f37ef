import type { ModuleLink } from '../../ModuleLink'
import { DecodeAnswer, SupportCheck } from './codecAnswers'
import { type SampleRings, writeSamples } from './writeSamples'

/** A platform decoder whose sound goes into the engine's rings; the engine looks at the count to know how far. */
export class AudioDecoderState {
  flushing = false
  writtenFrames = 0
  private readonly decoder: AudioDecoder
  private readonly support: SupportCheck
  private failure: DOMException | undefined

  /** Throws when the web view can't decode the stream. */
  constructor(
    config: AudioDecoderConfig,
    private readonly rings: SampleRings,
    private readonly link: ModuleLink,
  ) {
    this.decoder = new AudioDecoder({
      output: (block) => this.receive(block),
      error: (error) => {
        this.failure = error
        console.error(error)
      },
    })
    this.support = new SupportCheck(AudioDecoder.isConfigSupported(config))
    this.decoder.configure(config)
  }

  get closed(): boolean {
    return this.decoder.state === 'closed'
  }

  get unexpectedError(): DOMException | undefined {
    return this.failure
  }

  get queueSize(): number {
    return this.decoder.decodeQueueSize
  }

  decode(chunk: EncodedAudioChunkInit): [code: number, error?: unknown] {
    try {
      this.decoder.decode(new EncodedAudioChunk(chunk))
      return [DecodeAnswer.done]
    } catch (error) {
      return [this.support.unsupported ? DecodeAnswer.failed : DecodeAnswer.refused, error]
    }
  }

  /** What is still in the decoder is thrown away, and writing goes on where the engine says. */
  async flush(writtenFrames: number): Promise<void> {
    this.flushing = true
    // What a failed flush leaves behind, the next decode reports.
    await this.decoder.flush().catch(() => {})
    this.flushing = false
    this.writtenFrames = writtenFrames
  }

  close(): void {
    if (!this.closed) this.decoder.close()
  }

  private receive(block: AudioData): void {
    try {
      if (!this.flushing) this.writtenFrames += writeSamples(this.link, this.rings, block, this.writtenFrames)
    } finally {
      block.close()
    }
  }
}
