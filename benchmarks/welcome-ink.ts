import { fileURLToPath } from 'node:url'
import type { Figure } from '../tools/bench'
import { runInPage } from './browser/runInPage'

const page = fileURLToPath(new URL('browser/pictureInk.ts', import.meta.url))
const runs = 3
const frame = 1000 / 60

/** The welcome intro draws its picture once, in a window that has just opened and must stay smooth: each run has a fresh page. */
export default async function measure(): Promise<Figure[]> {
  const best = { whole: Number.POSITIVE_INFINITY, longest: Number.POSITIVE_INFINITY }
  for (let run = 0; run < runs; run++) {
    const { whole, longest } = await runInPage<typeof best>(page)
    best.whole = Math.min(best.whole, whole)
    best.longest = Math.min(best.longest, longest)
  }
  return [
    { name: 'A picture of the intro that becomes ink, to a second', ratio: best.whole / 1000, limit: 1 },
    { name: 'Its longest slice, to a frame', ratio: best.longest / frame, limit: 1 },
  ]
}
