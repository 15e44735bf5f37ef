import { readFileSync } from 'node:fs'
import { gunzipSync } from 'node:zlib'
import { type Network, networkFrom, ratingsOf, type Sizes } from './network'
import { roles } from './rolesOf'
import { signRows, signsOf } from './signsOf'
import type { Word } from './wordsOf'

/** What the reader has learned from marked briefs (`teaching`). */
export const learnedFile = new URL('./learned.gz', import.meta.url)

export const sizes: Sizes = { signs: signRows, word: 96, memory: 256, roles: roles.length }

let network: Network | undefined

/** How well each role suits each word of a text, by the signs of the words. */
export type Rated = readonly [signs: string, ofWords: readonly Float32Array[]]

const mostRated = 6
const rated = new Map<string, Rated[1]>()

/** A word takes milliseconds, so those of long texts are rated before they are asked for, by a worker. */
export function keepRatings(all: readonly Rated[]): void {
  for (const [signs, ofWords] of all) rated.set(signs, ofWords)
  for (const signs of [...rated.keys()].slice(0, -mostRated)) rated.delete(signs)
}

export const keptRatings = (): readonly Rated[] => [...rated]

/** How well each role suits each word, and each other role after it. */
export function ratingsFor(words: readonly Word[]) {
  network ??= networkFrom(gunzipSync(readFileSync(learnedFile)), sizes)
  const signs = signsOf(words)
  const key = signs.join(';')
  const ofWords = rated.get(key) ?? ratingsOf(signs, network)
  keepRatings([[key, ofWords]])
  return { ofWords, ofSteps: network.steps }
}
