import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { editorFiles } from './browser/editorFiles'
import type { Selected } from './browser/inspector'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'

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
      await page.evaluate('benchmark.open()')
      // The first round is for the compiler.
      await scriptOfSelections(page, true)
      const closed = await scriptOfSelections(page, false)
      const open = await scriptOfSelections(page, true)
      return [
        ...kinds.map((kind) => ({
          name: `The inspector’s script when a ${kind} is selected among 1,000 blocks, to two frames’ time`,
          ratio: Math.max(0, open[kind] - closed[kind]) / (2 * frame),
          limit: 1,
        })),
        {
          name: 'A frame while a slider of the inspector is dragged among 1,000 blocks, to one of the canvas alone',
          ratio: await slowdownOfSlider(page),
          limit: 1.3,
        },
      ]
    },
    await editorFiles(),
  )
}

/** Seconds, at the median, of selecting each kind in its turn. */
async function scriptOfSelections(page: Page, isOpen: boolean): Promise<Record<Selected, number>> {
  const scriptSoFar = await countThreadWork(page, 'ScriptDuration')
  await page.evaluate(`benchmark.show(${isOpen})`)
  const times: Record<Selected, number[]> = { text: [], picture: [], group: [] }
  for (let round = 0; round < rounds; round++)
    for (const kind of kinds) {
      const before = await scriptSoFar()
      await page.evaluate(`benchmark.select('${kind}', ${round})`)
      times[kind].push((await scriptSoFar()) - before)
    }
  return { text: median(times.text), picture: median(times.picture), group: median(times.group) }
}

/** As the best of some rounds. No frame is shorter than the display's, however little there is to do. */
async function slowdownOfSlider(page: Page): Promise<number> {
  const workSoFar = await countThreadWork(page)
  const frameTime = async (isOpen: boolean) => {
    await page.evaluate(`benchmark.show(${isOpen})`)
    await page.evaluate(`benchmark.select('picture', 0)`)
    const times: number[] = []
    for (let step = 0; step < rounds; step++) {
      const before = await workSoFar()
      await page.evaluate(`benchmark.fade(${step})`)
      times.push((await workSoFar()) - before)
    }
    return Math.max(frame, median(times))
  }
  const ratios: number[] = []
  for (let round = 0; round < 3; round++) ratios.push((await frameTime(true)) / (await frameTime(false)))
  return Math.min(...ratios)
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!
