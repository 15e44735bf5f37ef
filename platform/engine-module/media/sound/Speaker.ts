import type { Mixer } from './Mixer'

/** What is played, as it is at the moment: people change it meanwhile. */
export interface Played {
  /** Seconds. */
  readonly length: number
  readonly isLooping: boolean
}

interface Part {
  readonly buffer: AudioBuffer
  /** In what is played. */
  readonly from: number
}

/** A part that has been handed to the web view. */
interface Heard extends Part {
  /** On the clock of the web view's output. */
  readonly at: number
}

const partFrames = 4096

/** Seconds that are handed over ahead: a busy window must not be heard. */
const ahead = 0.5

/** Seconds without which sound doesn't begin: one longer wait is better than many short ones. */
const reserve = 0.25

/** Seconds until the first part, in which everything is put in place. */
const delay = 0.04

/** Far less than a sample. Parts follow each other on a clock whose numbers are rounded. */
const instant = 1e-6

const endOf = ({ at, buffer }: Heard): number => at + buffer.duration

/** Plays what a mixer gives. Where its sound has got is the time that pictures follow. */
export class Speaker {
  private heard: readonly Heard[] = []
  private waiting: readonly Part[] = []
  private readonly sources = new Set<AudioBufferSourceNode>()
  private mixedTo: number

  constructor(
    private readonly context: AudioContext,
    private readonly mixer: Mixer,
    private readonly from: number,
    private readonly played: () => Played,
  ) {
    this.mixedTo = from
    this.goOn()
  }

  /** Stands still while sound is missing, and goes back to the start at every turn of a loop. */
  get time(): number {
    const now = this.context.currentTime + instant
    const part = this.heard.findLast(({ at }) => at <= now)
    return part ? part.from + Math.min(part.buffer.duration, now - part.at) : (this.heard[0]?.from ?? this.from)
  }

  /** Hands over more, as long as there is less than enough. */
  goOn(): void {
    const { currentTime } = this.context
    this.heard = this.heard.filter((part, index) => index >= this.heard.length - 1 || endOf(part) > currentTime)
    const last = this.heard.at(-1)
    const left = last ? Math.max(0, endOf(last) - currentTime) : 0
    let ready = left + secondsOf(this.waiting)
    while (ready < ahead) {
      const part = this.mixNext()
      if (!part) break
      this.waiting = [...this.waiting, part]
      ready += part.buffer.duration
    }
    if (left === 0 && ready < reserve && !this.isMixed) return
    for (const part of this.waiting) this.handOver(part)
    this.waiting = []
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

  private get isMixed(): boolean {
    const { isLooping, length } = this.played()
    return this.mixedTo >= length && !(isLooping && length > 0)
  }

  /** Nothing at the end, and while sounds are still to be decoded. */
  private mixNext(): Part | undefined {
    const { context, mixer } = this
    if (this.isMixed) return undefined
    const { length } = this.played()
    if (this.mixedTo >= length) this.mixedTo = 0
    const from = this.mixedTo
    const frames = Math.min(partFrames, Math.ceil((length - from) * mixer.sampleRate))
    const sound = mixer.mix(from, frames)
    if (!sound) return undefined
    const buffer = context.createBuffer(2, frames, mixer.sampleRate)
    buffer.getChannelData(0).set(sound.left)
    buffer.getChannelData(1).set(sound.right)
    this.mixedTo += buffer.duration
    return { buffer, from }
  }

  private handOver(part: Part): void {
    const { context } = this
    const last = this.heard.at(-1)
    const isFollowing = last !== undefined && endOf(last) > context.currentTime
    const at = isFollowing ? endOf(last) : context.currentTime + delay
    const source = context.createBufferSource()
    source.buffer = part.buffer
    source.connect(context.destination)
    source.start(at)
    source.onended = () => void this.sources.delete(source)
    this.sources.add(source)
    this.heard = [...this.heard, { ...part, at }]
  }
}

const secondsOf = (parts: readonly Part[]): number => parts.reduce((sum, { buffer }) => sum + buffer.duration, 0)
