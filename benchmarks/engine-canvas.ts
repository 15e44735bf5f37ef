/*
 * Turns the timings of one page call into ratios. Most are set against the full frame, which is
 * itself set against the bare drawing calls, so a slower full frame raises the first ratio and
 * lowers the others.
 */
import type { Figure } from 'tools/bench'
import { withPage } from './measuring/withPage'

/** What a thousand mixed blocks on the canvas cost, frame by frame. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/canvasFrames')>('canvasFrames', async ({ call }) => {
    // All but the last are divided here; moving already arrives as a ratio. With 10 for full and 4
    // for drag, the dragged frame comes to 0.4, within its limit of 0.5.
    const { adorned, full, direct, unchanged, drag, scrolled, moving } = await call('measureFrames')
    return [
      { name: 'A frame of 1,000 blocks, to the same drawing calls alone', ratio: full / direct, limit: 1.3 },
      { name: 'A frame in which nothing has changed, to a full one', ratio: unchanged / full, limit: 0.02 },
      { name: 'A frame in which one of 1,000 blocks is dragged, to a full one', ratio: drag / full, limit: 0.5 },
      { name: 'A scrolled frame of 1,000 blocks, to a full one', ratio: scrolled / full, limit: 0.5 },
      { name: 'A frame with a hundred shadows and effects, to one without', ratio: adorned / full, limit: 1.5 },
      { name: 'Scrolling and zooming: the 95th percentile of frames, to the median', ratio: moving, limit: 2 },
    ]
  })
