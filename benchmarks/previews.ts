import type { JSHandle, Locator, Page } from 'playwright'
import type { Figure } from 'tools/bench'
import { countThreadWork } from './measuring/threadWork'
import { openDesign, openWindow, withStudio } from './measuring/withStudio'

const rounds = 3
const movesOfDrag = 24
/** Milliseconds after an edit. */
const patience = 500

/** Whoever works on a page beside its preview works as quickly as without it, and sees there at once what has changed. */
export default (): Promise<readonly Figure[]> =>
  withStudio(async (context, address) => {
    const page = await openWindow(context, address)
    await openDesign(page, 'Pottery classes')
    const workOf = await countThreadWork(page)
    // For the compiler. What is dragged is selected, and so its page is previewed.
    for (const way of [1, -1]) await drag(page, workOf, way)
    await togglePreview(page)
    const picture = page.locator('.wvq-post img')
    await picture.waitFor()

    const work = { open: [] as number[], closed: [] as number[] }
    const delays: number[] = []
    // In turn, so that a busy moment meets both.
    for (let round = 0; round < rounds; round++) {
      const following = await watchPicture(picture)
      work.open.push(await drag(page, workOf, 1))
      await page.waitForFunction(({ rests }) => rests, following)
      delays.push((await following.evaluate(({ delay }) => delay))!)
      await togglePreview(page)
      work.closed.push(await drag(page, workOf, -1))
      await togglePreview(page)
      await picture.waitFor()
    }
    return [
      {
        name: 'Dragging beside an open preview, to dragging without it',
        ratio: Math.min(...work.open) / Math.min(...work.closed),
        limit: 1.1,
      },
      { name: 'From the last edit to its preview, to half a second', ratio: Math.min(...delays) / patience, limit: 1 },
    ]
  })

async function togglePreview(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Preview', exact: true }).click()
  // The canvas makes room for it, or takes it back.
  await page.waitForTimeout(1000)
}

/** Moves what lies in the middle of the canvas, down or up. Seconds of the page's own work from frame to frame. */
async function drag(page: Page, workOf: (task: () => Promise<void>) => Promise<number>, way: number): Promise<number> {
  const { x, y, width, height } = (await page.locator('trelvo-canvas').boundingBox())!
  const from = { x: x + width / 2, y: y + height / 2 }
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  const work = await workOf(async () => {
    for (let move = 1; move <= movesOfDrag; move++) {
      await page.mouse.move(from.x, from.y + way * move)
      await page.evaluate(() => new Promise(requestAnimationFrame))
    }
  })
  await page.mouse.up()
  return work
}

interface Following {
  /** Milliseconds from the last movement of the pointer to the last picture that came of it. */
  delay?: number
  /** Whether no more pictures are on their way. */
  rests?: boolean
}

const watchPicture = (picture: Locator): Promise<JSHandle<Following>> =>
  picture.evaluateHandle((image) => {
    const following: Following = {}
    let moved = 0
    let rest = 0
    addEventListener('pointermove', () => (moved = performance.now()), { capture: true })
    new MutationObserver(() => {
      following.delay = performance.now() - moved
      window.clearTimeout(rest)
      rest = window.setTimeout(() => (following.rests = true), 1500)
    }).observe(image, { attributeFilter: ['src'] })
    return following
  })
