/*
 * Takes two kinds of figures from two browser pages, one after the other: script time for a long
 * list, and counts of drawn rows and pictures for a panel in use. The panel's part is a fixed
 * sequence of open, drag, release and jump, with waits between them. Its counts are taken at the
 * borders of these phases, so moving a call to takeWork shifts work from one figure to another.
 */
import type { Figure } from 'tools/bench'
import { frameTime } from './measuring/frameTime'
import { leastOfSteps } from './measuring/least'
import { countThreadWork } from './measuring/threadWork'
import { withPage } from './measuring/withPage'

const steps = 40
const rounds = 3

export default async function measure(): Promise<readonly Figure[]> {
  return [...(await measureList()), ...(await measurePanel())]
}

/** A design of 5,000 layers is sorted as smoothly as one of ten. */
const measureList = () =>
  withPage<typeof import('./pages/layerList')>('layerList', async ({ page, call }) => {
    const scriptOf = await countThreadWork(page, 'ScriptDuration')
    const figures: Figure[] = []
    for (const deed of ['scrolling', 'selecting', 'dragging'] as const) {
      // The numbers of all steps come back, and the greatest of them makes the figure, so a single
      // slow step is enough to exceed the limit.
      const least = await leastOfSteps(steps, rounds, (step) => scriptOf(() => call('act', deed, step)))
      figures.push({
        name: `The longest script of a frame while ${deed} among 5,000 layers, to a frame’s time`,
        ratio: Math.max(...least) / frameTime,
        limit: 1,
      })
    }
    return figures
  })

/** The panel leaves the time to the hand that works on the canvas beside it. */
const measurePanel = () =>
  withPage<typeof import('./pages/layersPanel')>('layersPanel', async ({ page, call }) => {
    await call('open')
    // Leaves the panel time to draw its first rows and pictures, so that they don't count towards
    // the drag.
    await page.waitForTimeout(3000)
    const { x, y } = await call('grip')
    await page.mouse.move(x, y)
    const atFirst = await call('takeWork')
    // The limits below are upper bounds, and a panel that draws nothing would meet them with
    // zeros. This check and the one on the position keep an idle run from passing.
    if (!atFirst.rowsDrawn || !atFirst.picturesMade) throw new Error('The panel shows nothing.')
    await page.mouse.down()
    const start = await call('position')
    for (let step = 1; step <= steps; step++) {
      // The hand goes 2 pixels right and 1 down per step, 80 and 40 in the end. A frame is awaited
      // after each move, so 40 moves aren't merged into fewer frames.
      await page.mouse.move(x + step * 2, y + step)
      await call('frames', 1)
    }
    // Taken before the button is released, so the rows drawn on release stay out of the figure.
    const { rowsDrawn } = await call('takeWork')
    if ((await call('position')) === start) throw new Error('Nothing was dragged.')
    await page.mouse.up()
    await page.waitForTimeout(3000)

    const list = page.getByRole('tree')
    // The result is dropped on purpose: what the release caused must not count towards the jump.
    await call('takeWork')
    await call('jumpWithMovingHand', steps)
    const { picturesMade: whileMoving } = await call('takeWork')
    // Pictures put off while the hand moved are made in this pause, and the next count is theirs.
    await page.waitForTimeout(5000)
    const { picturesMade } = await call('takeWork')
    const heightOf = async (part: typeof list) => (await part.boundingBox())!.height
    // With a list 600 pixels high and rows of 30, 20 rows are in sight, and 24 pictures would just
    // meet the limit of 1.2.
    const rowsInSight = (await heightOf(list)) / (await heightOf(page.getByRole('treeitem').first()))
    return [
      {
        name: 'Rows drawn again for each frame in which one of 2,000 layers moves',
        ratio: rowsDrawn / steps,
        limit: 1,
      },
      {
        name: 'Pictures of layers begun for each frame in which the hand moves',
        ratio: whileMoving / steps,
        limit: 0,
      },
      {
        name: 'Pictures made after a jump among 2,000 layers, to the rows in sight',
        ratio: picturesMade / rowsInSight,
        // One and a half more on both sides, for who scrolls on.
        limit: 1.2,
      },
    ]
  })
