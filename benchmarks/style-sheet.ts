import { fileURLToPath } from 'node:url'
import type { Figure } from '../tools/bench'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'

const frame = 1 / 60

/** A style of 60 colours, 12 text styles and 40 pictures opens at once, and every change shows within a frame. */
export default function measure(): Promise<Figure[]> {
  return withPage(fileURLToPath(new URL('browser/styleSheet.tsx', import.meta.url)), async (page) => {
    const workSoFar = await countThreadWork(page, 'ScriptDuration')
    const { sheet, largestPicture } = await page.evaluate<{ sheet: number; largestPicture: number }>(
      'benchmark("open")',
    )
    /** Seconds of script for a step, with the layout that it asks for. */
    const workOf = async (task: 'edit' | 'drag') => {
      const before = await workSoFar()
      const steps = await page.evaluate<number>(`benchmark("${task}")`)
      return ((await workSoFar()) - before) / steps
    }
    return [
      {
        name: 'A large style opens with its pictures, to its largest picture alone',
        ratio: sheet / largestPicture,
        limit: 1.5,
      },
      { name: 'An edit until the sheet shows it, to a frame', ratio: (await workOf('edit')) / frame, limit: 1 },
      {
        name: 'A step of dragging a colour with the sheet open, to a frame',
        ratio: (await workOf('drag')) / frame,
        limit: 1,
      },
    ]
  })
}
