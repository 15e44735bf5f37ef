import type { Figure } from 'tools/bench'
import { frameTime } from './measuring/frameTime'
import { median } from './measuring/least'
import { countThreadWork } from './measuring/threadWork'
import { withPage } from './measuring/withPage'
import type { Selected } from './pages/inspector'

const rounds = 12
const kinds: readonly Selected[] = ['text', 'picture', 'group']

/** Whoever selects one thing after the other sees at once what is true of it. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/inspector')>('inspector', async ({ page, call }) => {
    const workOf = await countThreadWork(page)
    const scriptOf = await countThreadWork(page, 'ScriptDuration')

    /** Seconds, at the median, of selecting each kind in its turn. */
    const scriptOfSelections = async (isOpen: boolean) => {
      await call('show', isOpen)
      const times: Record<Selected, number[]> = { text: [], picture: [], group: [] }
      for (let round = 0; round < rounds; round++)
        for (const kind of kinds) times[kind].push(await scriptOf(() => call('select', kind, round)))
      return { text: median(times.text), picture: median(times.picture), group: median(times.group) }
    }
    /** No frame is shorter than the display's, however little there is to do. */
    const frameOfFading = async (isOpen: boolean) => {
      await call('show', isOpen)
      await call('select', 'picture', 0)
      const times: number[] = []
      for (let step = 0; step < rounds; step++) times.push(await workOf(() => call('fade', step)))
      return Math.max(frameTime, median(times))
    }

    await call('open')
    // The first round is for the compiler.
    await scriptOfSelections(true)
    const closed = await scriptOfSelections(false)
    const open = await scriptOfSelections(true)
    const slowdowns: number[] = []
    for (let round = 0; round < 3; round++) slowdowns.push((await frameOfFading(true)) / (await frameOfFading(false)))
    return [
      ...kinds.map((kind) => ({
        name: `The inspector’s script when a ${kind} is selected among 1,000 blocks, to two frames’ time`,
        ratio: Math.max(0, open[kind] - closed[kind]) / (2 * frameTime),
        limit: 1,
      })),
      {
        name: 'A frame while a slider of the inspector is dragged among 1,000 blocks, to one of the canvas alone',
        ratio: Math.min(...slowdowns),
        limit: 1.3,
      },
    ]
  })
