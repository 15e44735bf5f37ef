/*
 * Builds a film's sound from sine tones: notes are listed first, as a seeded piece or a fixed
 * chime, then added into one buffer, faded out and wrapped as a WAV file.
 */
import { waveFile } from 'platform/gateway'
import type { Sound } from '../plan/DesignPlan'
import { numbersFrom } from '../seeded'

const rate = 22_050
const tau = Math.PI * 2

interface Note {
  readonly at: number
  readonly seconds: number
  readonly pitch: number
  readonly loudness: number
}

/** Steps of a scale in which everything sounds well together. */
const scale = [0, 2, 4, 7, 9]
const chords = [0, 3, 4, 1]

/**
 * Rounding down keeps the index within the scale for negative steps too: step -4 is octave -1,
 * index 1, two semitones above 110 Hz.
 */
const pitchOf = (step: number) => {
  const octave = Math.floor(step / scale.length)
  return 220 * 2 ** (octave + scale[step - octave * scale.length]! / 12)
}

/** A quiet piece: long tones below, single ones above. */
function music(seconds: number, random: () => number): readonly Note[] {
  const bar = 2.4
  return Array.from({ length: Math.ceil(seconds / bar) }, (_, index): readonly Note[] => {
    const root = chords[index % chords.length]!
    const at = index * bar
    // Long tones last 3.12 seconds and so overlap the next bar. Each beat draws twice, pitch
    // before loudness, even when silent; another order would change the piece a seed gives.
    return [
      ...[0, 2, 4].map((step) => ({ at, seconds: bar * 1.3, pitch: pitchOf(root + step - 5), loudness: 0.1 })),
      ...[0, 1, 2, 3, 4, 5].map((beat) => ({
        at: at + (beat * bar) / 6,
        seconds: 0.9,
        pitch: pitchOf(root + 5 + Math.floor(random() * 5)),
        loudness: random() < 0.25 ? 0 : 0.13,
      })),
    ]
  }).flat()
}

const chime: readonly Note[] = [0, 2, 4].map((step) => ({
  at: step * 0.09,
  seconds: 1.4,
  pitch: pitchOf(step + 7),
  loudness: 0.18,
}))

/** A sound for a film as a WAV file. The same number gives the same piece. */
export function composeSound(sound: Exclude<Sound, 'speech'>, seed: number, seconds: number): Uint8Array {
  const random = numbersFrom(seed)
  const notes = sound === 'music' ? music(seconds, random) : chime
  const samples = new Float32Array(Math.round(seconds * rate))
  for (const { at, seconds: length, pitch, loudness } of notes) {
    const start = Math.round(at * rate)
    // Notes are cut at the buffer's end. One that starts after it gets a negative count and is
    // skipped.
    const count = Math.min(Math.round(length * rate), samples.length - start)
    for (let index = 0; index < count; index++) {
      const time = index / rate
      // Rises within 20 milliseconds, then falls towards zero at the note's end.
      const swell = Math.min(1, time / 0.02) * (1 - time / length) ** 1.6
      samples[start + index]! +=
        loudness * swell * (Math.sin(tau * pitch * time) + 0.25 * Math.sin(2 * tau * pitch * time))
    }
  }
  return waveFile(fadeOut(samples), rate)
}

function fadeOut(samples: Float32Array): Float32Array {
  // Counted in samples: 13,230. A sound shorter than that starts already lowered.
  const length = rate * 0.6
  return samples.map((sample, index) => sample * Math.min(1, (samples.length - index) / length))
}
