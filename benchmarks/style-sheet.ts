import type { Figure } from 'tools/bench'
import { frameTime } from './measuring/frameTime'
import { countThreadWork } from './measuring/threadWork'
import { withPage } from './measuring/withPage'

/** A style of 60 colours, 12 text styles and 40 pictures opens at once, and every change shows within a frame. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/styleSheet')>('styleSheet', async ({ page, call }) => {
    const { sheet, largestPicture } = await call('open')
    const scriptOf = await countThreadWork(page, 'ScriptDuration')
    /** Seconds of script for a step, with the layout that it asks for. */
    const scriptOfStep = async (task: 'edit' | 'drag') => {
      let steps = 0
      const script = await scriptOf(async () => {
        steps = await call(task)
      })
      return script / steps
    }
    return [
      {
        name: 'A large style opens with its pictures, to its largest picture alone',
        ratio: sheet / largestPicture,
        limit: 1.5,
      },
      {
        name: 'An edit until the sheet shows it, to a frame',
        ratio: (await scriptOfStep('edit')) / frameTime,
        limit: 1,
      },
      {
        name: 'A step of dragging a colour with the sheet open, to a frame',
        ratio: (await scriptOfStep('drag')) / frameTime,
        limit: 1,
      },
    ]
  })
