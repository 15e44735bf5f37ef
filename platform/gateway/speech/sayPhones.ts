import { lerp } from 'basics/numbers'
import type { Phone } from './phones'

export const sampleRate = 22_050

export interface Voice {
  /** Hertz. */
  readonly pitch: number
  /** How small the throat is: 1 is that of a man. */
  readonly size: number
}

/** Lets a band of frequencies resound. */
class Resonator {
  private last = 0
  private beforeLast = 0
  private gain = 0
  private near = 0
  private far = 0

  tune(frequency: number, width: number): void {
    const decay = Math.exp((-Math.PI * width) / sampleRate)
    this.far = -decay * decay
    this.near = 2 * decay * Math.cos((2 * Math.PI * frequency) / sampleRate)
    this.gain = 1 - this.near - this.far
  }

  pass(sample: number): number {
    const result = this.gain * sample + this.near * this.last + this.far * this.beforeLast
    this.beforeLast = this.last
    this.last = result
    return result
  }
}

/** How the air presses as the throat opens slowly and shuts at once, over one swing from 0 to 1. The jolt is what makes a voice clear. */
function pulse(phase: number): number {
  const opening = phase / 0.42
  if (opening < 1) return 1.1 * opening * (1 - opening)
  const closing = (phase - 0.42) / 0.16
  return closing < 1 ? -closing : 0
}

const widths = [70, 100, 140]
/** Samples between two movements of the mouth. */
const step = 32

/** Speaks: pulses of a voice and the noise of air, through a mouth that moves from sound to sound. Samples from -1 to 1. */
export function sayPhones(phones: readonly Phone[], { pitch, size }: Voice, speed: number): Float32Array {
  const lengths = phones.map(({ length }) => Math.round((length / speed) * sampleRate))
  const samples = new Float32Array(lengths.reduce((sum, length) => sum + length, 0))
  const mouth = widths.map(() => new Resonator())
  const teeth = new Resonator()
  const now = { voice: 0, air: 0, airPitch: 3000, formants: [500, 1450, 2450] }
  let [at, phase] = [0, 0]
  phones.forEach((phone, index) => {
    const { voice = 0, air = 0, airPitch = now.airPitch, formants = now.formants } = phone
    for (let end = at + lengths[index]!; at < end; at++) {
      if (at % step === 0) {
        now.voice = lerp(now.voice, voice, 0.22)
        now.air = lerp(now.air, air, 0.4)
        now.airPitch = airPitch
        now.formants = now.formants.map((formant, place) => lerp(formant, formants[place]!, 0.09))
        for (const [place, resonator] of mouth.entries()) resonator.tune(now.formants[place]! * size, widths[place]!)
        teeth.tune(Math.min(now.airPitch, sampleRate * 0.45), 1400)
      }
      // The pitch falls over a text and swings with its syllables.
      const melody = 1.12 - (0.22 * at) / samples.length + 0.07 * Math.sin((at / sampleRate) * 6.1)
      phase = (phase + (pitch * melody) / sampleRate) % 1
      const noise = Math.random() * 2 - 1
      const voiced = mouth.reduce(
        (sound, resonator) => resonator.pass(sound),
        (pulse(phase) + noise * 0.03) * now.voice,
      )
      samples[at] = voiced + teeth.pass(noise) * now.air * 0.5
    }
  })
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0.001)
  return samples.map((sample) => (sample / loudest) * 0.85)
}
