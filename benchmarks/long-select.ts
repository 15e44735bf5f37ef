import { fileURLToPath } from 'node:url'
import type { Figure } from '../tools/bench'
import { runWithKit } from './browser/runWithKit'

const frame = 1000 / 60

/** A list of 5,000 options is as quick at hand as a short one. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/longSelect.tsx', import.meta.url))
  const times = await runWithKit<Record<string, number>>(entry)
  return Object.entries(times).map(([name, time]) => ({
    name: `The page's work for ${name} a list of 5,000 options, to a frame's time`,
    ratio: time / frame,
    limit: 1,
  }))
}
