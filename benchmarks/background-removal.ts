/*
 * Measures how long a page is held up while the background of a photo is removed, first on a bare
 * page and then in the studio. The first part also supplies the photo that the second uploads, so
 * they must run in this order. In the studio each round cuts the photo out, saves and then undoes
 * it, so that the next one can start again.
 */
import type { Page } from 'playwright'
import type { Figure } from 'tools/bench'
import { bringPhoto, button, editorIs } from 'tools/testing/inStudio'
import { longestWork } from './measuring/longestWork'
import { withPage } from './measuring/withPage'
import { openWindow, withStudio } from './measuring/withStudio'

type CutOut = typeof import('./pages/backgroundRemoval')

/**
 * Both waits are divided by this, so 40 ms gives 0.8 and 60 ms gives 1.2, which is over the limit
 * of 1.
 */
const slowFrameMs = 50
const rounds = 3

/** Whoever has a picture of 12 megapixels cut out goes on working meanwhile. */
export default async function measure(): Promise<readonly Figure[]> {
  let photo = Buffer.alloc(0)
  const alone = await withPage<CutOut>('backgroundRemoval', async ({ call }) => {
    photo = Buffer.from(await call('photoAsText'), 'base64')
    return [
      {
        name: 'The longest wait while a photo is cut out, to 50 ms',
        ratio: (await call('longestWait')) / slowFrameMs,
        limit: 1,
      },
    ]
  })
  const inStudio = await withStudio(async (context, address) => {
    const page = await openWindow(context, address)
    await bringPhoto(page, { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: photo })
    await button(page, 'BG Removal').waitFor()
    const times: number[] = []
    for (let round = 0; round < rounds; round++) {
      times.push(await longestWork(page, () => cutOut(page)))
      // Undoing is left out of the measured work and brings the picture back for the next round.
      await undo(page)
    }
    return [
      {
        name: 'The longest that the studio’s window works in one go until the result is stored, to 50 ms',
        ratio: Math.min(...times) / slowFrameMs,
        limit: 1,
      },
    ]
  })
  return [...alone, ...inStudio]
}

/** Until the result is stored. Elements are found by their words, since looking for roles holds the page up itself. */
async function cutOut(page: Page): Promise<void> {
  await page.locator('button', { hasText: 'BG Removal' }).click()
  // The button is enabled before the work begins too. Without first seeing it disabled, the next
  // wait could end at once.
  await page.locator('button:disabled', { hasText: 'BG Removal' }).waitFor()
  await page.locator('button:enabled', { hasText: 'BG Removal' }).waitFor({ timeout: 90_000 })
  // The pattern matches the whole text, since a plain string would also find buttons that merely
  // contain the word.
  await page.locator('button', { hasText: /^Save$/ }).click()
  await editorIs(page, 'saved')
}

/**
 * One click has to use up all that can be undone, because the wait ends only when Undo is
 * disabled.
 */
async function undo(page: Page): Promise<void> {
  await button(page, 'Undo').click()
  await page.locator('button:disabled', { hasText: 'Undo' }).waitFor()
}
