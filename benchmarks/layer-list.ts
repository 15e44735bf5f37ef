import { fileURLToPath } from 'node:url'
import type { Page } from 'playwright'
import type { Figure } from '../tools/bench'
import { kitStyleSheets } from '../tools/kit-styles/kitStyles'
import { editorFiles } from './browser/editorFiles'
import type { Deed } from './browser/layerList'
import type { PanelWork } from './browser/layersPanel'
import { withPage } from './browser/runInPage'
import { countThreadWork } from './browser/threadWork'

/** The seconds of script after which a frame comes late. */
const frame = 0.016
const steps = 40
const rounds = 8

export default async function measure(): Promise<Figure[]> {
  return [...(await measureList()), ...(await measurePanel())]
}

/** A design of 5,000 layers is sorted as smoothly as one of ten. */
async function measureList(): Promise<Figure[]> {
  const files: Record<string, Uint8Array> = {}
  for (const sheet of kitStyleSheets) if ('make' in sheet) files[sheet.address] = await sheet.make()
  const entry = fileURLToPath(new URL('browser/layerList.tsx', import.meta.url))
  return withPage(
    entry,
    async (page) => {
      const scriptSoFar = await countThreadWork(page, 'ScriptDuration')
      const figures: Figure[] = []
      for (const deed of ['scrolling', 'selecting', 'dragging'] as const)
        figures.push({
          name: `The longest script of a frame while ${deed} among 5,000 layers, to a frame’s time`,
          ratio: (await longestScript(page, scriptSoFar, deed)) / frame,
          limit: 1,
        })
      return figures
    },
    files,
  )
}

/** The panel leaves the time to the hand that works on the canvas beside it. */
async function measurePanel(): Promise<Figure[]> {
  const entry = fileURLToPath(new URL('browser/layersPanel.ts', import.meta.url))
  return withPage(
    entry,
    async (page) => {
      const { x, y } = await page.evaluate<{ x: number; y: number }>('benchmark.open()')
      const takeWork = () => page.evaluate<PanelWork>('benchmark.takeWork()')
      const move = async (step: number) => {
        await page.mouse.move(x + step * 2, y + step)
        await page.evaluate('benchmark.frames(1)')
      }
      await page.mouse.move(x, y)
      await page.waitForTimeout(3000)
      const atFirst = await takeWork()
      if (!atFirst.rowsDrawn || !atFirst.picturesMade) throw new Error('The panel shows nothing.')
      await page.mouse.down()
      const start = await page.evaluate<number>('benchmark.position()')
      for (let step = 1; step <= steps; step++) await move(step)
      const { rowsDrawn } = await takeWork()
      if ((await page.evaluate<number>('benchmark.position()')) === start) throw new Error('Nothing was dragged.')
      await page.mouse.up()
      await page.waitForTimeout(3000)

      const list = page.getByRole('tree')
      await takeWork()
      await page.evaluate(`benchmark.jumpWithMovingHand(${steps})`)
      const { picturesMade: whileMoving } = await takeWork()
      await page.waitForTimeout(5000)
      const { picturesMade } = await takeWork()
      const heightOf = async (part: typeof list) => (await part.boundingBox())!.height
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
    },
    await editorFiles(),
  )
}

/** In seconds; each step counts as in the round where it went best. */
async function longestScript(page: Page, scriptSoFar: () => Promise<number>, deed: Deed): Promise<number> {
  const best = Array.from({ length: steps }, () => Number.POSITIVE_INFINITY)
  for (let round = 0; round < rounds; round++) {
    for (let step = 0; step < steps; step++) {
      const before = await scriptSoFar()
      await page.evaluate(`benchmark('${deed}', ${step})`)
      best[step] = Math.min(best[step], (await scriptSoFar()) - before)
    }
  }
  return Math.max(...best)
}
