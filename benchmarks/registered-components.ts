/*
 * Measures the script that selecting blocks takes, first without components and then with 200 of
 * them, and relates the difference to a frame's time. Also counts the render functions that run
 * when one block is renamed. That call has to come after the second `prepare`, whose components
 * are still drawn then; without them the count would be 0.
 */
import type { Figure } from 'tools/bench'
import { frameTime } from './measuring/frameTime'
import { leastOfSteps, median } from './measuring/least'
import { countThreadWork } from './measuring/threadWork'
import { withPage } from './measuring/withPage'

const steps = 20
const rounds = 5

/** Bars and panels may be full of components: a change costs what it changes. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/registeredComponents')>('registeredComponents', async ({ page, call }) => {
    const scriptOf = await countThreadWork(page, 'ScriptDuration')
    const scriptOfSelecting = async (isWithComponents: boolean) => {
      await call('prepare', isWithComponents)
      // Both cases run the same steps and rounds, so that they differ only by the components.
      return median(await leastOfSteps(steps, rounds, (step) => scriptOf(() => call('select', step))))
    }
    const alone = await scriptOfSelecting(false)
    const withComponents = await scriptOfSelecting(true)
    return [
      {
        name: 'Render functions that run for a value that one of 200 reads',
        ratio: await call('rename'),
        limit: 1,
      },
      {
        name: 'What 200 components add to the script of selecting another of 1,000 blocks, to a frame’s time',
        ratio: (withComponents - alone) / frameTime,
        limit: 1,
      },
    ]
  })
