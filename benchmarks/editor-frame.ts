import { setTimeout } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { editorFiles } from './browser/editorFiles'
import type { Frame } from './browser/editorFrame'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'

/** The same work takes this thread up to half as long again when its neighbours are busy: only the quietest of many rounds tells. */
const rounds = 8
const steps = 110

interface Times {
  drag: number
  pan: number
  rest: number
}

/** What bars and panels take from the hand that works on the canvas. */
export default async function measure(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/editorFrame.ts', import.meta.url))
  const best = await withPage(
    entry,
    async (page) => {
      const workSoFar = await countThreadWork(page)
      const least: Record<Frame, Times> = { bare: nothingYet(), editor: nothingYet() }
      for (let round = 0; round < rounds; round++)
        for (const kind of ['bare', 'editor'] as const) {
          const times = await timesOf(page, workSoFar, kind)
          for (const deed of ['drag', 'pan', 'rest'] as const)
            least[kind][deed] = Math.min(least[kind][deed], times[deed])
        }
      return least
    },
    await editorFiles(),
  )
  const { bare, editor } = best
  return [
    {
      name: 'Dragging one of 1,000 blocks with all panels open, to the canvas alone',
      ratio: editor.drag / bare.drag,
      limit: 1.3,
    },
    {
      name: 'Panning over 1,000 blocks with all panels open, to the canvas alone',
      ratio: editor.pan / bare.pan,
      limit: 1.3,
    },
    {
      name: 'An open editor in which nothing happens, to the canvas alone',
      ratio: editor.rest / bare.rest,
      limit: 1.1,
    },
  ]
}

const nothingYet = (): Times => ({
  drag: Number.POSITIVE_INFINITY,
  pan: Number.POSITIVE_INFINITY,
  rest: Number.POSITIVE_INFINITY,
})

/** Seconds of the main thread. */
async function timesOf(page: Page, workSoFar: () => Promise<number>, kind: Frame): Promise<Times> {
  const { x, y } = await page.evaluate<{ x: number; y: number }>(`benchmark.open('${kind}')`)
  await page.mouse.move(x, y)
  await page.waitForTimeout(1500)
  const time = async (deed: () => Promise<unknown>) => {
    const before = await workSoFar()
    await deed()
    return (await workSoFar()) - before
  }
  const rest = await time(() => page.waitForTimeout(2000))
  await page.mouse.down()
  const drag = await time(() => glide((step) => page.mouse.move(x + step * 2, y + step)))
  if ((await page.evaluate<number>('benchmark.distance()')) < steps) throw new Error(`Nothing was dragged (${kind}).`)
  await page.mouse.up()
  await page.waitForTimeout(1500)
  const before = await page.evaluate<number>('benchmark.cameraX()')
  const pan = await time(() => glide((step) => page.mouse.wheel(step % 40 < 20 ? 6 : -6, 3)))
  if ((await page.evaluate<number>('benchmark.cameraX()')) === before) throw new Error(`Nothing has moved (${kind}).`)
  return { drag, pan, rest }
}

/** A hand doesn't wait for the window: it moves for as long in both, a step in each frame of a display. */
async function glide(move: (step: number) => Promise<void>): Promise<void> {
  const start = performance.now()
  const moves: Promise<void>[] = []
  for (let step = 1; step <= steps; step++) {
    moves.push(move(step))
    await setTimeout(start + (step * 1000) / 60 - performance.now())
  }
  await Promise.all(moves)
}
