import { setTimeout as pause } from 'node:timers/promises'
import type { Figure } from 'tools/bench'
import { countThreadWork } from './measuring/threadWork'
import { withPage } from './measuring/withPage'
import type { Place } from './pages/timeline'

/** Only the quietest of several rounds tells what the work takes. */
const rounds = 3
const steps = 60

const names = {
  drag: 'Dragging one of 300 clips on the timeline, to dragging it on the canvas',
  zoom: 'Zooming the timeline of 300 clips by wheel, to zooming the canvas',
  play: 'Playing a film with its 300 clips in sight, to playing it with the timeline closed',
} as const
type Deed = keyof typeof names
const deeds = Object.keys(names) as Deed[]

/** Working on the timeline of a large film, to the same work on the canvas while the timeline is closed. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/timeline')>('timeline', async ({ page, call }) => {
    await call('open')
    const workOf = await countThreadWork(page)

    /** Seconds of the main thread. */
    const timesAt = async (place: Place): Promise<Record<Deed, number>> => {
      await call('show', place)
      await page.waitForTimeout(1000)
      // The canvas may have changed its size until now.
      const { x, y } = await call('grip', place)
      await page.mouse.move(x, y)
      await page.waitForTimeout(500)

      // To where there is room.
      const way = place === 'canvas' ? -1 : 1
      await page.mouse.down()
      const before = await call('state')
      const drag = await workOf(async () => {
        await glide((step) => page.mouse.move(x + way * step, y))
        await page.mouse.up()
      })
      if ((await call('state')) === before) throw new Error(`Nothing was dragged on the ${place}.`)
      await page.waitForTimeout(1000)

      await page.keyboard.down('Control')
      const zoom = await workOf(async () => {
        await glide((step) => page.mouse.wheel(0, step % 20 < 10 ? -8 : 8))
        // What follows once the wheel rests belongs to it.
        await page.waitForTimeout(500)
      })
      await page.keyboard.up('Control')
      await page.waitForTimeout(1000)

      await call('play', true)
      const play = await workOf(() => page.waitForTimeout(2000))
      await call('play', false)
      return { drag, zoom, play }
    }

    const times: Record<Place, Record<Deed, number>[]> = { canvas: [], timeline: [] }
    for (let round = 0; round < rounds; round++)
      for (const place of ['canvas', 'timeline'] as const) times[place].push(await timesAt(place))
    const least = (place: Place, deed: Deed) => Math.min(...times[place].map((round) => round[deed]))
    return deeds.map((deed) => ({
      name: names[deed],
      ratio: least('timeline', deed) / least('canvas', deed),
      limit: 1.3,
    }))
  })

/** A step in each frame of a display: a hand doesn't wait for the window. */
async function glide(move: (step: number) => Promise<void>): Promise<void> {
  const start = performance.now()
  const moves: Promise<void>[] = []
  for (let step = 1; step <= steps; step++) {
    moves.push(move(step))
    await pause(start + (step * 1000) / 60 - performance.now())
  }
  await Promise.all(moves)
}
