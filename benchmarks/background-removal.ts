import type { Figure } from 'tools/bench'
import { withPage } from './measuring/withPage'

const slowFrameMs = 50

/** Whoever has a picture cut out goes on working meanwhile. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/backgroundRemoval')>('backgroundRemoval', async ({ call }) => [
    {
      name: 'The longest wait while 12 megapixels are cut out, to 50 ms',
      ratio: (await call('longestWait')) / slowFrameMs,
      limit: 1,
    },
  ])
