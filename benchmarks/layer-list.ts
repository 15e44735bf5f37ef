import { fileURLToPath } from 'node:url'
import type { CDPSession, Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { kitStyleSheets } from '../tools/kit-styles/kitStyles'
import type { Deed } from './browser/layerList'
import { withPage } from './browser/runInPage'

/** The seconds of script after which a frame comes late. */
const frame = 0.016
const steps = 40
const rounds = 8

/** A design of 5,000 layers is sorted as smoothly as one of ten. */
export default async function measure(): Promise<Figure[]> {
  const files: Record<string, Uint8Array> = {}
  for (const sheet of kitStyleSheets) if ('make' in sheet) files[sheet.address] = await sheet.make()
  const entry = fileURLToPath(new URL('browser/layerList.tsx', import.meta.url))
  return withPage(
    entry,
    async (page) => {
      const tools = await page.context().newCDPSession(page)
      // The thread's own time: what else the machine does doesn't count.
      await tools.send('Performance.enable', { timeDomain: 'threadTicks' })
      const figures: Figure[] = []
      for (const deed of ['scrolling', 'selecting', 'dragging'] as const)
        figures.push({
          name: `The longest script of a frame while ${deed} among 5,000 layers, to a frame’s time`,
          ratio: (await longestScript(page, tools, deed)) / frame,
          limit: 1,
        })
      return figures
    },
    files,
  )
}

/** In seconds; each step counts as in the round where it went best. */
async function longestScript(page: Page, tools: CDPSession, deed: Deed): Promise<number> {
  const best = Array.from({ length: steps }, () => Number.POSITIVE_INFINITY)
  for (let round = 0; round < rounds; round++) {
    for (let step = 0; step < steps; step++) {
      const before = await scriptTime(tools)
      await page.evaluate(`benchmark('${deed}', ${step})`)
      best[step] = Math.min(best[step], (await scriptTime(tools)) - before)
    }
  }
  return Math.max(...best)
}

async function scriptTime(tools: CDPSession): Promise<number> {
  const { metrics } = await tools.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === 'ScriptDuration')!.value
}
