import { writeFileSync } from 'node:fs'

// Two soft tones, a fourth apart, that say "ready" without startling anyone. To hear a change:
// npm run script -- renderer/interface/sound/writeJobFinishedSound.ts

const sampleRate = 32_000
const seconds = 0.9
const tones = [
  { frequency: 587.33, start: 0, loudness: 0.34 },
  { frequency: 783.99, start: 0.13, loudness: 0.3 },
]
/** A struck glass more than a beep: partials that fade the faster the higher they are. */
const partials = [
  { ratio: 1, share: 1, fade: 5.5 },
  { ratio: 2.01, share: 0.28, fade: 9 },
  { ratio: 3.9, share: 0.07, fade: 16 },
]
const attack = 0.008
const release = 0.12

function loudnessAt(time: number): number {
  const end = Math.min(1, (seconds - time) / release)
  let sum = 0
  for (const { frequency, start, loudness } of tones) {
    const since = time - start
    if (since < 0) continue
    const rise = Math.min(1, since / attack)
    for (const { ratio, share, fade } of partials) {
      sum += Math.sin(2 * Math.PI * frequency * ratio * since) * share * loudness * rise * Math.exp(-fade * since)
    }
  }
  return sum * end
}

const count = Math.round(sampleRate * seconds)
const file = Buffer.alloc(44 + count * 2)
file.write('RIFF', 0)
file.writeUInt32LE(36 + count * 2, 4)
file.write('WAVEfmt ', 8)
file.writeUInt32LE(16, 16)
file.writeUInt16LE(1, 20)
file.writeUInt16LE(1, 22)
file.writeUInt32LE(sampleRate, 24)
file.writeUInt32LE(sampleRate * 2, 28)
file.writeUInt16LE(2, 32)
file.writeUInt16LE(16, 34)
file.write('data', 36)
file.writeUInt32LE(count * 2, 40)
for (let index = 0; index < count; index++) {
  file.writeInt16LE(Math.round(loudnessAt(index / sampleRate) * 32_767), 44 + index * 2)
}
writeFileSync(new URL('../../public/sounds/job-finished.wav', import.meta.url), file)
