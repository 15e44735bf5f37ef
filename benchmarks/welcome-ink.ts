import type { Figure } from 'tools/bench'
import { frameTime } from './measuring/frameTime'
import { withPage } from './measuring/withPage'

const runs = 3

/** The welcome intro draws its picture once, in a window that has just opened and must stay smooth: each run has a fresh page. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/pictureInk')>('pictureInk', async (first, openAnother) => {
    const times = [await first.call('drawPictureOnce')]
    while (times.length < runs) times.push(await (await openAnother()).call('drawPictureOnce'))
    const least = (name: 'whole' | 'longest') => Math.min(...times.map((time) => time[name])) / 1000
    return [
      { name: 'A picture of the intro that becomes ink, to a second', ratio: least('whole'), limit: 1 },
      { name: 'Its longest slice, to a frame', ratio: least('longest') / frameTime, limit: 1 },
    ]
  })
