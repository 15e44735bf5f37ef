import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { editorFiles } from './browser/editorFiles'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'

/** Seconds. */
const frame = 1 / 60
const steps = 20
const rounds = 5

/** Bars and panels may be full of components: a change costs what it changes. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/registeredComponents.tsx', import.meta.url))
  return withPage(
    entry,
    async (page) => {
      await page.evaluate('benchmark.prepare(false)')
      const alone = await scriptOfSelecting(page)
      await page.evaluate('benchmark.prepare(true)')
      const withComponents = await scriptOfSelecting(page)
      return [
        {
          name: 'Render functions that run for a value that one of 200 reads',
          ratio: await page.evaluate<number>('benchmark.rename()'),
          limit: 1,
        },
        {
          name: 'What 200 components add to the script of selecting another of 1,000 blocks, to a frame’s time',
          ratio: (withComponents - alone) / frame,
          limit: 1,
        },
      ]
    },
    await editorFiles(),
  )
}

/** Seconds of the page's own thread, at the median; each step counts as in the round where it went best. */
async function scriptOfSelecting(page: Page): Promise<number> {
  const scriptSoFar = await countThreadWork(page, 'ScriptDuration')
  const best = Array.from({ length: steps }, () => Number.POSITIVE_INFINITY)
  for (let round = 0; round < rounds; round++) {
    for (let step = 0; step < steps; step++) {
      const before = await scriptSoFar()
      await page.evaluate(`benchmark.select(${step})`)
      best[step] = Math.min(best[step], (await scriptSoFar()) - before)
    }
  }
  return best.sort((a, b) => a - b)[steps / 2]
}
