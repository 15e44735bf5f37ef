import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { editorFiles } from './browser/editorFiles'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'

const steps = 40
const rounds = 3
/** Milliseconds between the steps of a held stepper. */
const heldInterval = 60

interface Pace {
  readonly pause?: number
  /** Script alone, or all that the thread does. */
  readonly metric?: 'ScriptDuration' | 'TaskDuration'
}

/** What fields and sliders add to the engine's own work, while they show its values and change them. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/engineFields.tsx', import.meta.url))
  return withPage(
    entry,
    async (page) => {
      const compare = async (shown: string, deed: string, alone: string, how: Pace = {}) => {
        const ratios: number[] = []
        for (let round = 0; round < rounds; round++) {
          const withParts = await workOf(page, shown, deed, how)
          ratios.push(withParts / (await workOf(page, 'nothing', alone, how)))
        }
        return Math.min(...ratios)
      }
      const update = await compare('values', 'move', 'move', { metric: 'ScriptDuration' })
      await page.evaluate(`benchmark.show('values')`)
      return [
        {
          name: 'Parts that render again when one engine value of 500 shown ones changes',
          ratio: await page.evaluate<number>(`benchmark.act('move', ${steps})`),
          limit: 1,
        },
        { name: 'The script of that update, to the engine’s own', ratio: update, limit: 1.5 },
        {
          name: 'Dragging a slider that writes to the engine, to the same writes alone',
          ratio: await compare('slider', 'drag', 'resize'),
          limit: 1.3,
        },
        {
          name: 'Holding a stepper that writes to the engine, to the same writes alone',
          ratio: await compare('stepper', 'step', 'resize', { pause: heldInterval }),
          limit: 1.3,
        },
        {
          name: 'Dragging in the colour area, to the same writes alone',
          ratio: await compare('shades', 'pick', 'paint'),
          limit: 1.3,
        },
      ]
    },
    await editorFiles(),
  )
}

/** Seconds of the page's thread for a write and the frames that show it, at the median. */
async function workOf(
  page: Page,
  shown: string,
  deed: string,
  { pause = 0, metric = 'TaskDuration' }: Pace,
): Promise<number> {
  await page.evaluate(`benchmark.show('${shown}')`)
  const workSoFar = await countThreadWork(page, metric)
  const times: number[] = []
  for (let step = 0; step < steps; step++) {
    const before = await workSoFar()
    await page.evaluate(`benchmark.act('${deed}', ${step}, ${pause})`)
    times.push((await workSoFar()) - before)
  }
  return times.sort((a, b) => a - b)[steps / 2]
}
