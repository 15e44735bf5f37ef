import { fileURLToPath } from 'node:url'
import type { CDPSession, Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { editorFiles } from './browser/editorFiles'
import type { Selected } from './browser/inspector'
import { withPage } from './browser/runInPage'

/** Seconds. */
const frame = 0.016
const rounds = 24
const kinds: readonly Selected[] = ['text', 'picture', 'group']

/** Whoever selects one thing after the other sees at once what is true of it. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/inspector.ts', import.meta.url))
  return withPage(
    entry,
    async (page) => {
      const tools = await page.context().newCDPSession(page)
      // The thread's own time: what else the machine does doesn't count.
      await tools.send('Performance.enable', { timeDomain: 'threadTicks' })
      await page.evaluate('benchmark.open()')
      // The first round is for the compiler.
      await scriptOfSelections(page, tools, true)
      const closed = await scriptOfSelections(page, tools, false)
      const open = await scriptOfSelections(page, tools, true)
      return [
        ...kinds.map((kind) => ({
          name: `The inspector’s script when a ${kind} is selected among 1,000 blocks, to two frames’ time`,
          ratio: Math.max(0, open[kind] - closed[kind]) / (2 * frame),
          limit: 1,
        })),
        {
          name: 'A frame while a slider of the inspector is dragged among 1,000 blocks, to one of the canvas alone',
          ratio: await slowdownOfSlider(page, tools),
          limit: 1.3,
        },
      ]
    },
    await editorFiles(),
  )
}

/** Seconds, at the median, of selecting each kind in its turn. */
async function scriptOfSelections(page: Page, tools: CDPSession, isOpen: boolean): Promise<Record<Selected, number>> {
  await page.evaluate(`benchmark.show(${isOpen})`)
  const times: Record<Selected, number[]> = { text: [], picture: [], group: [] }
  for (let round = 0; round < rounds; round++)
    for (const kind of kinds) {
      const before = await busyTime(tools, 'ScriptDuration')
      await page.evaluate(`benchmark.select('${kind}', ${round})`)
      times[kind].push((await busyTime(tools, 'ScriptDuration')) - before)
    }
  return { text: median(times.text), picture: median(times.picture), group: median(times.group) }
}

/** As the best of some rounds. No frame is shorter than the display's, however little there is to do. */
async function slowdownOfSlider(page: Page, tools: CDPSession): Promise<number> {
  const frameTime = async (isOpen: boolean) => {
    await page.evaluate(`benchmark.show(${isOpen})`)
    await page.evaluate(`benchmark.select('picture', 0)`)
    const times: number[] = []
    for (let step = 0; step < rounds; step++) {
      const before = await busyTime(tools, 'TaskDuration')
      await page.evaluate(`benchmark.fade(${step})`)
      times.push((await busyTime(tools, 'TaskDuration')) - before)
    }
    return Math.max(frame, median(times))
  }
  const ratios: number[] = []
  for (let round = 0; round < 3; round++) ratios.push((await frameTime(true)) / (await frameTime(false)))
  return Math.min(...ratios)
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!

async function busyTime(tools: CDPSession, metric: 'ScriptDuration' | 'TaskDuration'): Promise<number> {
  const { metrics } = await tools.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === metric)!.value
}
