import { fileURLToPath } from 'node:url'
import type { Figure } from '../tools/bench'
import { runInPage } from './browser/runInPage'

const page = fileURLToPath(new URL('browser/backgroundRemoval.ts', import.meta.url))
const slowFrameMs = 50

/** Whoever has a picture cut out goes on working meanwhile. */
export default async function measure(): Promise<Figure[]> {
  const longest = await runInPage<number>(page)
  return [
    { name: 'The longest wait while 12 megapixels are cut out, to 50 ms', ratio: longest / slowFrameMs, limit: 1 },
  ]
}
