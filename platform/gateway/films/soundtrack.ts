import { anyOf } from 'basics/lists'
import { numbersFrom } from '../pictures'
import { sampleRate } from './flac'

/** Steps above the lowest tone, in semitones: whatever of them sounds together sounds well. */
const scale = [0, 2, 4, 7, 9, 12, 14, 16]
const beatSeconds = 0.4

/** A quiet tune of plucked strings, as long as the film unless it ends before. */
export function soundtrack(seconds: number, seed: number, played = seconds): Float32Array {
  const random = numbersFrom(seed)
  const samples = new Float32Array(Math.round(seconds * sampleRate))
  const lowest = 165 + random() * 60
  for (let beat = 0; beat * beatSeconds < played; beat++) {
    const tones = [anyOf(scale, random()), ...(beat % 4 === 0 ? [-12, 7 - 12] : [])]
    for (const tone of tones) pluck(samples, beat * beatSeconds, lowest * 2 ** (tone / 12))
  }
  // The end fades, since films are cut where they end.
  return samples.map((sample, at) => sample * 0.16 * Math.min(1, (samples.length - at) / (sampleRate * 0.5)))
}

/** By then nobody hears a string any more. */
const fadedSeconds = 3

function pluck(samples: Float32Array, from: number, pitch: number): void {
  const start = Math.round(from * sampleRate)
  const end = Math.min(samples.length, start + fadedSeconds * sampleRate)
  for (let at = start; at < end; at++) {
    const time = (at - start) / sampleRate
    const swing = 2 * Math.PI * pitch * time
    samples[at]! +=
      Math.min(1, time * 120) *
      Math.exp(-time * 2.6) *
      (Math.sin(swing) + 0.35 * Math.sin(2 * swing) * Math.exp(-time * 5))
  }
}
