/*
 * Turns the text of a request into a WAV file in three steps: the text becomes phones, the phones
 * become samples, and the samples become 16-bit audio. The checks stand before these steps, so a
 * text that is refused costs no computing. The voice and the speed are forgiving instead: what
 * doesn't fit gets a usable value and no failure.
 */
import { ownValue } from 'basics/records'
import type { GeneratedFile } from '../GatewayFiles'
import { GenerationFailure } from '../GenerationFailure'
import type { ModelInput } from '../requests'
import { phonesOf } from './phones'
import { sampleRate, sayPhones, type Voice } from './sayPhones'
import { waveFile } from './waveFile'

type Speaker = Voice & { readonly name: string }

const speakers = {
  robin: { name: 'Robin', pitch: 118, size: 1 },
  alma: { name: 'Alma', pitch: 205, size: 1.16 },
  otto: { name: 'Otto', pitch: 86, size: 0.94 },
  mina: { name: 'Mina', pitch: 262, size: 1.26 },
}

/** The names of the voices. */
export const voices: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(speakers).map(([id, { name }]) => [id, name]),
)

/**
 * Counted before digits are spelt out, so a text of digits grows afterwards: "7" is said as "seven
 * ".
 */
const longestText = 3000

/** Reads a text aloud. */
export async function speak({ prompt, text = prompt, voice, speed = 1 }: ModelInput): Promise<GeneratedFile> {
  // The prompt steps in just when the text is undefined; a null or a number as text ends here.
  if (typeof text !== 'string' || !text.trim())
    throw new GenerationFailure('invalid_request', 'There is no text to say.')
  if (text.length > longestText) throw new GenerationFailure('invalid_request', 'The text is too long to be said.')
  // A missing voice becomes the string "undefined", finds no speaker and is read by Robin.
  const speaker = ownValue<Speaker>(speakers, String(voice)) ?? speakers.robin
  // Zero and what isn't a number count as 1, the rest is held between 0.5 and 2: 5 becomes 2, and
  // -1 becomes 0.5. Lengths are divided by this, so at 2 a phone of 0.09 seconds lasts 0.045.
  const pace = Math.min(2, Math.max(0.5, Number(speed) || 1))
  // Players need a moment of sound.
  const phones = [...phonesOf(text), { length: 0.3 }]
  return { type: 'audio/wav', bytes: waveFile(sayPhones(phones, speaker, pace), sampleRate) }
}
