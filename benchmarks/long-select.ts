import type { Figure } from 'tools/bench'
import { frameTime } from './measuring/frameTime'
import { withPage } from './measuring/withPage'

/** A list of 5,000 options is as quick at hand as a short one. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/longSelect')>('longSelect', async ({ call }) =>
    Object.entries(await call('timeList')).map(([name, time]) => ({
      name: `The page's work for ${name} a list of 5,000 options, to a frame's time`,
      ratio: time / 1000 / frameTime,
      limit: 1,
    })),
  )
