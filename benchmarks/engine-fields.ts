import { fileURLToPath } from 'node:url'
import type { CDPSession, Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { editorFiles } from './browser/editorFiles'
import { withPage } from './browser/runInPage'

const steps = 40
const rounds = 3

/** What fields and sliders add to the engine's own work, while they show its values and change them. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/engineFields.tsx', import.meta.url))
  return withPage(
    entry,
    async (page) => {
      const tools = await page.context().newCDPSession(page)
      // The thread's own time: what else the machine does doesn't count.
      await tools.send('Performance.enable', { timeDomain: 'threadTicks' })
      const cost = (shown: string, deed: string) => workOf(page, tools, shown, deed)
      const compare = async (shown: string, deed: string, alone: string) => {
        const ratios: number[] = []
        for (let round = 0; round < rounds; round++)
          ratios.push((await cost(shown, deed)) / (await cost('nothing', alone)))
        return Math.min(...ratios)
      }
      const update = await compare('values', 'move', 'move')
      await page.evaluate(`benchmark.show('values')`)
      return [
        {
          name: 'Parts that render again when one engine value of 500 shown ones changes',
          ratio: await page.evaluate<number>(`benchmark.act('move', ${steps})`),
          limit: 1,
        },
        { name: 'The update for it, to the engine’s own', ratio: update, limit: 1.5 },
        {
          name: 'Dragging a slider that writes to the engine, to the same writes alone',
          ratio: await compare('slider', 'drag', 'resize'),
          limit: 1.3,
        },
        {
          name: 'Stepping a number that writes to the engine, to the same writes alone',
          ratio: await compare('stepper', 'step', 'resize'),
          limit: 1.3,
        },
      ]
    },
    await editorFiles(),
  )
}

/** Seconds of the page's thread for a write and the frames that show it, at the median. */
async function workOf(page: Page, tools: CDPSession, shown: string, deed: string): Promise<number> {
  await page.evaluate(`benchmark.show('${shown}')`)
  const busyTime = async () =>
    (await tools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')!.value
  const times: number[] = []
  for (let step = 0; step < steps; step++) {
    const before = await busyTime()
    await page.evaluate(`benchmark.act('${deed}', ${step})`)
    times.push((await busyTime()) - before)
  }
  return times.sort((a, b) => a - b)[steps / 2]
}
