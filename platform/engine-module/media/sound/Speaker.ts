import type { Mixer } from './Mixer'

/** A stretch of sound that has been handed to the web view. */
interface Part {
  /** On the clock of the web view's output. */
  readonly at: number
  /** In what is played. */
  readonly from: number
  readonly seconds: number
}

/** Frames in a part, and seconds that are handed over ahead: a busy window must not be heard. */
const partFrames = 4096
const ahead = 0.5

/** Seconds until the first part, in which everything is put in place. */
const delay = 0.04

/** Plays what a mixer gives. Where its sound has got is the time that pictures follow. */
export class Speaker {
  private parts: readonly Part[] = []
  private readonly sources = new Set<AudioBufferSourceNode>()
  private mixedTo: number

  constructor(
    private readonly context: AudioContext,
    private readonly mixer: Mixer,
    private readonly from: number,
    private readonly to: number,
  ) {
    this.mixedTo = from
    this.goOn()
  }

  /** Stands still while sound is missing. */
  get time(): number {
    const { currentTime } = this.context
    const part = this.parts.findLast(({ at }) => at <= currentTime)
    return part ? part.from + Math.min(part.seconds, currentTime - part.at) : (this.parts[0]?.from ?? this.from)
  }

  /** Hands over more, as long as there is less than enough. */
  goOn(): void {
    const { context, mixer } = this
    const { currentTime } = context
    this.parts = this.parts.filter(
      (part, index) => index >= this.parts.length - 1 || part.at + part.seconds > currentTime,
    )
    for (;;) {
      const last = this.parts.at(-1)
      const end = last ? last.at + last.seconds : 0
      if (end > currentTime + ahead || this.mixedTo >= this.to) return
      const sound = mixer.mix(this.mixedTo, partFrames)
      if (!sound) return
      const buffer = context.createBuffer(2, partFrames, mixer.sampleRate)
      buffer.getChannelData(0).set(sound.left)
      buffer.getChannelData(1).set(sound.right)
      const source = context.createBufferSource()
      source.buffer = buffer
      source.connect(context.destination)
      const at = end > currentTime ? end : currentTime + delay
      source.start(at)
      source.onended = () => void this.sources.delete(source)
      this.sources.add(source)
      this.parts = [...this.parts, { at, from: this.mixedTo, seconds: buffer.duration }]
      this.mixedTo += buffer.duration
    }
  }

  stop(): void {
    for (const source of this.sources) {
      source.onended = null
      source.stop()
      source.disconnect()
    }
    this.sources.clear()
    this.mixer.close()
  }
}
