/*
 * Makes each film with its thumbnail, then each sound, and writes them below
 * `platform/content/assets` over what is there. The last part of a film's id is both its file name
 * and its key in `prompts`, so the two must agree. Seeds come from an asset's place in its list,
 * so a new order changes them.
 */
import { mkdir, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { filmSeconds, filmSize, films, soundSeconds, sounds } from 'platform/content/sources'
import { waveFile } from 'platform/gateway'
import { makeFilm, soundtrack } from 'platform/gateway/films'
import { makePicture } from 'platform/gateway/pictures'
import { projectRoot } from '../typescript/areas.mjs'

// Makes the films and sounds of the editor's content: npm run script -- tools/sample-media/make.ts

const prompts: Readonly<Record<string, string>> = {
  harbour: 'sailing boats on the sea at sunset',
  balloons: 'balloons over green hills in the morning',
  forest: 'a misty forest in the morning with birds',
  stars: 'a cabin in the mountains at night under the stars',
}

async function write(sourceId: string, name: string, bytes: Uint8Array): Promise<void> {
  const file = join(projectRoot, 'platform/content/assets', sourceId, name)
  await mkdir(dirname(file), { recursive: true })
  await writeFile(file, bytes)
}

// No prompt brings files.
const folder = ''
/**
 * `a.harbour` gives `harbour`; an id without a dot stays whole, since -1 + 1 starts the slice at
 * 0.
 */
const nameOf = ({ id }: { readonly id: string }) => id.slice(id.lastIndexOf('.') + 1)

for (const [index, film] of films.assets.entries()) {
  const name = nameOf(film)
  const input = { prompt: prompts[name], seed: index + 3 }
  const { width, height } = filmSize
  await write(films.id, `films/${name}.mp4`, (await makeFilm({ ...input, duration: filmSeconds }, folder)).bytes)
  const format = { width: width / 3, height: height / 3 }
  await write(films.id, `thumbnails/${name}.png`, (await makePicture({ ...input, format }, folder)).bytes)
}
for (const [index, sound] of sounds.assets.entries()) {
  const samples = soundtrack(soundSeconds, index + 11)
  // No string sounds higher than a fourth of the rate, so every second sample is enough.
  const half = samples.filter((_, at) => at % 2 === 0)
  // The rate follows from the count: 96,000 samples for 2 seconds would leave 48,000, so 24,000 a
  // second. With the old rate the sound would play twice as fast.
  await write(sounds.id, `sounds/${nameOf(sound)}.wav`, waveFile(half, half.length / soundSeconds))
}
