import type { JSHandle, Locator, Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { countThreadWork } from './browser/threadWork'
import { openDesign, openWindow, withStudio } from './browser/withStudio'

const rounds = 5
const movesOfDrag = 24
/** Milliseconds after an edit. */
const patience = 500

/** Whoever works on a page beside its preview works as quickly as without it, and sees there at once what has changed. */
export default function measure(): Promise<Figure[]> {
  return withStudio(async (context, address) => {
    const page = await openWindow(context, address)
    await openDesign(page, 'Pottery classes')
    const workSoFar = await countThreadWork(page)
    // For the compiler. What is dragged is selected, and so its page is previewed.
    for (const way of [1, -1]) await drag(page, workSoFar, way)
    await togglePreview(page)
    const picture = page.locator('.wvq-post img')
    await picture.waitFor()

    const work = { open: [] as number[], closed: [] as number[] }
    const delays: number[] = []
    // In turn, so that a busy moment meets both.
    for (let round = 0; round < rounds; round++) {
      const delay = await noteDelay(picture)
      work.open.push(await drag(page, workSoFar, 1))
      delays.push(await delay.evaluate(({ shown }) => shown))
      await togglePreview(page)
      work.closed.push(await drag(page, workSoFar, -1))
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
}

async function togglePreview(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Preview', exact: true }).click()
}

/** Moves what lies in the middle of the canvas, down or up. Seconds of the page's own work from frame to frame. */
async function drag(page: Page, workSoFar: () => Promise<number>, way: number): Promise<number> {
  const { x, y, width, height } = (await page.locator('trelvo-canvas').boundingBox())!
  const from = { x: x + width / 2, y: y + height / 2 }
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  const before = await workSoFar()
  for (let move = 1; move <= movesOfDrag; move++) {
    await page.mouse.move(from.x, from.y + way * move)
    await page.evaluate(() => new Promise(requestAnimationFrame))
  }
  const work = (await workSoFar()) - before
  await page.mouse.up()
  return work
}

/** Milliseconds from the next release of the pointer to another picture. */
function noteDelay(picture: Locator): Promise<JSHandle<{ readonly shown: Promise<number> }>> {
  return picture.evaluateHandle((image) => {
    const shown = new Promise<number>((resolve, reject) => {
      let released = 0
      const release = () => {
        released = performance.now()
        setTimeout(() => reject(new Error('The preview has not followed an edit.')), 30_000)
      }
      addEventListener('pointerup', release, { capture: true, once: true })
      const changes = new MutationObserver(() => {
        if (!released) return
        changes.disconnect()
        resolve(performance.now() - released)
      })
      changes.observe(image, { attributeFilter: ['src'] })
    })
    // A promise by itself would be waited for.
    return { shown }
  })
}
