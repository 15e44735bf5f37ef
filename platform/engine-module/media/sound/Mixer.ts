import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { Failure } from '../../native/Failure'
import { ease, mediumTime, stretchOf } from '../../time'
import { fileOfMedium } from '../fileOfMedium'
import type { SoundTrack } from '../medium/Medium'
import { openSound } from './openSound'
import { resample } from './resample'
import type { SoundReader } from './SoundReader'
import { audible, soundOf, type Voice } from './voices'

export interface Stereo {
  readonly left: Float32Array
  readonly right: Float32Array
}

/** Frames that are read at once, at most: a medium may run three times as fast as it is heard. */
const longestBlock = 4096

/** Seconds that a sound gets to be ready when its time comes. */
const preparation = 1

const nothing = new Float32Array()

const mute = new Failure('The sound cannot be played: it is damaged, or there is no decoder for it here.')

/** Puts together what a page or a clip sounds like. */
export class Mixer {
  private readonly readers = new Map<Block, { readonly track: SoundTrack; readonly reader: SoundReader | undefined }>()

  constructor(
    private readonly engine: Engine,
    /** Frames in a second. */
    readonly sampleRate: number,
    /** Asked for every block, so that changes are heard at once. */
    private readonly voices: () => readonly Voice[],
  ) {}

  /** The sound from a time on, as far as everything has been decoded. Nothing while something hasn't: ask again. */
  mix(from: number, frames: number): Stereo | undefined {
    const mixed = { left: new Float32Array(frames), right: new Float32Array(frames) }
    const to = from + frames / this.sampleRate
    let isReady = true
    for (const voice of audible(this.engine, this.voices())) {
      if (voice.to <= from) this.release(voice.medium)
      else if (voice.from < to) isReady = this.add(voice, from, mixed) && isReady
      else if (voice.from < to + preparation) this.prepare(voice)
    }
    this.tellOfMuteSounds()
    return isReady ? mixed : undefined
  }

  close(): void {
    for (const { reader } of this.readers.values()) reader?.close()
    this.readers.clear()
  }

  private readerOf(medium: Block): SoundReader | undefined {
    const track = soundOf(this.engine, medium)!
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
  private prepare(voice: Voice): void {
    const reader = this.readerOf(voice.medium)
    if (reader) reader.read(Math.floor(this.placeIn(voice, reader, playedAt(voice, voice.from))), nothing, nothing)
  }

  private release(medium: Block): void {
    this.readers.get(medium)?.reader?.close()
    this.readers.delete(medium)
  }

  /** Frames from the beginning of the medium. */
  private placeIn({ medium }: Voice, reader: SoundReader, played: number): number {
    return mediumTime(medium, this.engine.media.of(medium)!.duration, played) * reader.sampleRate
  }

  /** A clip may begin, end or turn back to its start within the block: each part is read by itself. */
  private add(voice: Voice, from: number, mixed: Stereo): boolean {
    const { sampleRate } = this
    const reader = this.readerOf(voice.medium)
    if (!reader) return true
    const first = Math.max(0, Math.ceil((voice.from - from) * sampleRate))
    const end = Math.min(mixed.left.length, Math.ceil((voice.to - from) * sampleRate))
    for (let begin = first; begin < end; ) {
      const played = playedAt(voice, from + begin / sampleRate)
      const frames = Math.min(end - begin, longestBlock, this.framesToTurn(voice, played))
      if (!this.addPart(voice, reader, played, mixed, begin, frames)) return false
      begin += frames
    }
    return true
  }

  /** Until the medium has been played to the end of its stretch, and begins again or falls silent. */
  private framesToTurn({ medium, pace }: Voice, played: number): number {
    const { length } = stretchOf(medium, this.engine.media.of(medium)!.duration)
    if (!medium.values.looping && played >= length) return longestBlock
    const left = length > 0 ? length - (played % length) : Number.POSITIVE_INFINITY
    return Math.max(1, Math.ceil((left / pace) * this.sampleRate))
  }

  private addPart(
    voice: Voice,
    reader: SoundReader,
    played: number,
    mixed: Stereo,
    begin: number,
    frames: number,
  ): boolean {
    const { medium, pace } = voice
    const { duration } = this.engine.media.of(medium)!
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
