import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { Failure } from '../../native/Failure'
import { ease, mediumTime, stretchOf } from '../../time'
import { fileOfMedium } from '../fileOfMedium'
import type { SoundTrack } from '../medium/Medium'
import { openSound } from './openSound'
import { resample } from './resample'
import type { SoundReader } from './SoundReader'
import { audible, type HeardVoice, type Voice } from './voices'

export interface Stereo {
  readonly left: Float32Array
  readonly right: Float32Array
}

/** Frames that are put together at once. Readers go back a little only, and a medium may run much faster than it is heard. */
const sliceFrames = 256

/** Seconds that a sound gets to be ready when its time comes. */
const preparation = 1

const nothing = new Float32Array()

const mute = new Failure('The sound cannot be played: it is damaged, or there is no decoder for it here.')

/** Puts together what a page or a clip sounds like. */
export class Mixer {
  /** A block of which some is still to be decoded. */
  private begun: (Stereo & { readonly from: number; filled: number }) | undefined
  private readonly readers = new Map<Block, { readonly track: SoundTrack; readonly reader: SoundReader | undefined }>()

  constructor(
    private readonly engine: Engine,
    /** Frames in a second. */
    readonly sampleRate: number,
    /** Asked for every block, so that changes are heard at once. */
    private readonly voices: () => readonly Voice[],
  ) {}

  /** The sound from a time on. Nothing while some of it is still to be decoded: ask again. */
  mix(from: number, frames: number): Stereo | undefined {
    if (this.begun?.from !== from || this.begun.left.length !== frames)
      this.begun = { from, left: new Float32Array(frames), right: new Float32Array(frames), filled: 0 }
    const { begun } = this
    const voices = this.voicesFrom(from, from + frames / this.sampleRate)
    while (begun.filled < frames) {
      const end = Math.min(frames, begun.filled + sliceFrames)
      const slice = this.mixSlice(voices, from + begun.filled / this.sampleRate, end - begun.filled)
      if (!slice) return undefined
      begun.left.set(slice.left, begun.filled)
      begun.right.set(slice.right, begun.filled)
      begun.filled = end
    }
    this.begun = undefined
    return begun
  }

  close(): void {
    for (const { reader } of this.readers.values()) reader?.close()
    this.readers.clear()
  }

  /** Those that are heard within a time. The ones before it are let go, and the next are made ready. */
  private voicesFrom(from: number, to: number): readonly HeardVoice[] {
    this.tellOfMuteSounds()
    const voices = audible(this.engine, this.voices())
    for (const voice of voices) {
      if (voice.to <= from) this.release(voice.medium)
      else if (voice.from >= to && voice.from < to + preparation) this.prepare(voice)
    }
    return voices.filter((voice) => voice.from < to && voice.to > from)
  }

  private mixSlice(voices: readonly HeardVoice[], from: number, frames: number): Stereo | undefined {
    const mixed = { left: new Float32Array(frames), right: new Float32Array(frames) }
    // All of them go on decoding, also when one isn't ready.
    const areReady = voices.map((voice) => this.add(voice, from, mixed))
    return areReady.every(Boolean) ? mixed : undefined
  }

  private readerOf({ medium, track }: HeardVoice): SoundReader | undefined {
    const known = this.readers.get(medium)
    if (known?.track === track) return known.reader
    known?.reader?.close()
    const reader = openSound(this.engine, track)
    this.readers.set(medium, { track, reader })
    return reader
  }

  /** A video is seen all the same. */
  private tellOfMuteSounds(): void {
    const { media } = this.engine
    for (const [medium, { reader }] of this.readers)
      if (reader?.isMute && media.of(medium)?.video === undefined) {
        this.release(medium)
        media.fail(fileOfMedium(medium), mute)
      }
  }

  /** Decoders begin where they are read, also when nothing is taken yet. */
  private prepare(voice: HeardVoice): void {
    const reader = this.readerOf(voice)
    if (reader) reader.read(Math.floor(this.placeIn(voice, reader, playedAt(voice, voice.from))), nothing, nothing)
  }

  private release(medium: Block): void {
    this.readers.get(medium)?.reader?.close()
    this.readers.delete(medium)
  }

  /** Frames from the beginning of the medium. */
  private placeIn({ medium, duration }: HeardVoice, reader: SoundReader, played: number): number {
    return mediumTime(medium, duration, played) * reader.sampleRate
  }

  /** A clip may begin, end or turn back to its start within the block: each part is read by itself. */
  private add(voice: HeardVoice, from: number, mixed: Stereo): boolean {
    const { sampleRate } = this
    const reader = this.readerOf(voice)
    if (!reader) return true
    const first = Math.max(0, Math.ceil((voice.from - from) * sampleRate))
    const end = Math.min(mixed.left.length, Math.ceil((voice.to - from) * sampleRate))
    for (let begin = first; begin < end; ) {
      const played = playedAt(voice, from + begin / sampleRate)
      const frames = Math.min(end - begin, this.framesToTurn(voice, played))
      if (!this.addPart(voice, reader, played, mixed, begin, frames)) return false
      begin += frames
    }
    return true
  }

  /** Until the medium has been played to the end of its stretch, and begins again or falls silent. */
  private framesToTurn({ medium, duration, pace }: HeardVoice, played: number): number {
    const { length } = stretchOf(medium, duration)
    if (!medium.values.looping && played >= length) return Number.POSITIVE_INFINITY
    const left = length > 0 ? length - (played % length) : Number.POSITIVE_INFINITY
    return Math.max(1, Math.ceil((left / pace) * this.sampleRate))
  }

  private addPart(
    voice: HeardVoice,
    reader: SoundReader,
    played: number,
    mixed: Stereo,
    begin: number,
    frames: number,
  ): boolean {
    const { medium, duration, pace } = voice
    const { looping, playbackSpeed } = medium.values
    if (!looping && played >= stretchOf(medium, duration).length) return true
    const place = this.placeIn(voice, reader, played)
    const step = (playbackSpeed * pace * reader.sampleRate) / this.sampleRate
    const start = Math.floor(place)
    const needed = Math.ceil(frames * step) + 4
    const source = { left: new Float32Array(needed), right: new Float32Array(needed) }
    if (!reader.read(start - 1, source.left, source.right)) return false
    const heard = new Float32Array(frames)
    for (const side of ['left', 'right'] as const) {
      resample(source[side], place - start, step, heard)
      const target = mixed[side]
      for (let index = 0; index < frames; index++)
        target[begin + index]! += heard[index]! * gainOf(voice, played + (index * pace) / this.sampleRate)
    }
    return true
  }
}

/** How long a clip has been played at a time. */
const playedAt = ({ start, pace }: Voice, time: number): number => (time - start) * pace

function gainOf({ clip, medium }: Voice, played: number): number {
  const { fadeIn, fadeOut, volume } = medium.values
  let gain = volume
  if (fadeIn.duration > 0 && played < fadeIn.duration) gain *= ease(fadeIn.easing, played / fadeIn.duration)
  const left = clip.values['playback/duration'] - played
  if (fadeOut.duration > 0 && left < fadeOut.duration) gain *= ease(fadeOut.easing, left / fadeOut.duration)
  return gain
}
