import { setTimeout } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { editorFiles } from './browser/editorFiles'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'
import type { Place } from './browser/timeline'

/** Only the quietest of several rounds tells what the work takes. */
const rounds = 6
const steps = 60

const deeds = ['drag', 'zoom', 'play'] as const
type Times = Record<(typeof deeds)[number], number>

/** Working on the timeline of a large film, to the same work on the canvas while the timeline is closed. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/timeline.ts', import.meta.url))
  const least = await withPage(
    entry,
    async (page) => {
      await page.evaluate('benchmark.open()')
      const workSoFar = await countThreadWork(page)
      const best: Partial<Record<Place, Times>> = {}
      for (let round = 0; round < rounds; round++)
        for (const place of ['canvas', 'timeline'] as const) {
          const times = await timesOf(page, workSoFar, place)
          for (const deed of deeds) times[deed] = Math.min(times[deed], best[place]?.[deed] ?? times[deed])
          best[place] = times
        }
      return best as Record<Place, Times>
    },
    await editorFiles(),
  )
  const names: Record<keyof Times, string> = {
    drag: 'Dragging one of 300 clips on the timeline, to dragging it on the canvas',
    zoom: 'Zooming the timeline of 300 clips by wheel, to zooming the canvas',
    play: 'Playing a film with its 300 clips in sight, to playing it with the timeline closed',
  }
  return deeds.map((deed) => ({ name: names[deed], ratio: least.timeline[deed] / least.canvas[deed], limit: 1.3 }))
}

/** Seconds of the main thread. */
async function timesOf(page: Page, workSoFar: () => Promise<number>, place: Place): Promise<Times> {
  await page.evaluate(`benchmark.show('${place}')`)
  await page.waitForTimeout(1500)
  // The canvas may have changed its size until now.
  const { x, y } = await page.evaluate<{ x: number; y: number }>(`benchmark.grip('${place}')`)
  await page.mouse.move(x, y)
  await page.waitForTimeout(500)
  const time = async (deed: () => Promise<unknown>, changes = false) => {
    const before = await page.evaluate('benchmark.state()')
    const start = await workSoFar()
    await deed()
    const seconds = (await workSoFar()) - start
    if ((await page.evaluate('benchmark.state()')) === before && changes)
      throw new Error(`Nothing has changed on the ${place}.`)
    return seconds
  }

  // To where there is room.
  const way = place === 'canvas' ? -1 : 1
  await page.mouse.down()
  const drag = await time(async () => {
    await glide((step) => page.mouse.move(x + way * step, y))
    await page.mouse.up()
  }, true)
  await page.waitForTimeout(1500)

  await page.keyboard.down('Control')
  const zoom = await time(async () => {
    await glide((step) => page.mouse.wheel(0, step % 20 < 10 ? -8 : 8))
    // What follows once the wheel rests belongs to it.
    await page.waitForTimeout(500)
  })
  await page.keyboard.up('Control')
  await page.waitForTimeout(1000)

  await page.evaluate('benchmark.play(true)')
  const play = await time(() => page.waitForTimeout(2000))
  await page.evaluate('benchmark.play(false)')
  return { drag, zoom, play }
}

/** A step in each frame of a display: a hand doesn't wait for the window. */
async function glide(move: (step: number) => Promise<void>): Promise<void> {
  const start = performance.now()
  const moves: Promise<void>[] = []
  for (let step = 1; step <= steps; step++) {
    moves.push(move(step))
    await setTimeout(start + (step * 1000) / 60 - performance.now())
  }
  await Promise.all(moves)
}
