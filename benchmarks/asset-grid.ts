import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import type { Figure } from '../tools/bench'
import type { Deed } from './browser/assetGrid'
import { editorFiles } from './browser/editorFiles'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'

/** The seconds of script after which a frame comes late. */
const frame = 0.016
const steps = 40
const rounds = 4

/** A source of 100,000 assets is browsed as smoothly as one of ten. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/assetGrid.ts', import.meta.url))
  return withPage(
    entry,
    async (page) => {
      const scriptSoFar = await countThreadWork(page, 'ScriptDuration')
      await page.evaluate('benchmark.open()')
      const figures: Figure[] = []
      let mostCards = 0
      for (let step = 0; step < steps; step++) {
        await page.evaluate(`benchmark.act('scrolling', ${step})`)
        mostCards = Math.max(mostCards, await page.evaluate<number>('benchmark.cardsPerCardInSight()'))
      }
      for (const [deed, name] of [
        ['scrolling', 'while scrolling through 100,000 assets'],
        ['loading', 'in which 30 more come to 100,000 assets'],
      ] as const)
        figures.push({
          name: `The longest script of a frame ${name}, to a frame’s time`,
          ratio: (await longestScript(page, scriptSoFar, deed)) / frame,
          limit: 1,
        })
      figures.push({
        name: 'The most cards in the document, to those in sight',
        ratio: mostCards,
        limit: 2,
      })
      return figures
    },
    await editorFiles(),
  )
}

/** In seconds; each step counts as in the round where it went best. */
async function longestScript(page: Page, scriptSoFar: () => Promise<number>, deed: Deed): Promise<number> {
  const best = Array.from({ length: steps }, () => Number.POSITIVE_INFINITY)
  for (let round = 0; round < rounds; round++)
    for (let step = 0; step < steps; step++) {
      await page.evaluate('benchmark.rest()')
      let longest = 0
      const measured = async (call: string) => {
        const before = await scriptSoFar()
        const isDone = await page.evaluate<boolean>(`benchmark.${call}`)
        longest = Math.max(longest, (await scriptSoFar()) - before)
        return isDone
      }
      let isDone = await measured(`act('${deed}', ${step})`)
      while (!isDone) isDone = await measured('nextFrame()')
      best[step] = Math.min(best[step]!, longest)
    }
  return Math.max(...best)
}
