import type { Page } from 'playwright'
import type { Figure } from 'tools/bench'
import { longestWork } from './measuring/longestWork'
import { withPage } from './measuring/withPage'
import { openWindow, withStudio } from './measuring/withStudio'

type CutOut = typeof import('./pages/backgroundRemoval')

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
    await editPhoto(page, photo)
    const times: number[] = []
    for (let round = 0; round < rounds; round++) {
      times.push(await longestWork(page, () => cutOut(page)))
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

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** The agent opens a photo by itself when it gets one to change. */
async function editPhoto(page: Page, photo: Buffer): Promise<void> {
  await page.getByLabel('Design brief').fill('fail')
  await page.keyboard.press('Enter')
  await page.locator('.chat-interruption').waitFor()
  await button(page, 'Add files and folders').click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('menuitem', { name: 'Add photos & files' }).click()
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: photo })
  await page.getByLabel('Use photo.jpg as').selectOption('edit')
  await page.getByLabel('Message your agent').fill('Make it warmer')
  await button(page, 'Send message').click()
  await page.getByText('Suggested next').waitFor()
  await page.locator('.brisel-editor-surface[aria-busy="false"] trelvo-canvas').waitFor()
  await button(page, 'BG Removal').waitFor()
}

/** Until the result is stored. Elements are found by their words, since looking for roles holds the page up itself. */
async function cutOut(page: Page): Promise<void> {
  await page.locator('button', { hasText: 'BG Removal' }).click()
  await page.locator('button:disabled', { hasText: 'BG Removal' }).waitFor()
  await page.locator('button:enabled', { hasText: 'BG Removal' }).waitFor({ timeout: 90_000 })
  await page.locator('button', { hasText: /^Save$/ }).click()
  await page.locator('.brisel-editor-surface[data-save-state="saved"]').waitFor()
}

async function undo(page: Page): Promise<void> {
  await button(page, 'Undo').click()
  await page.locator('button:disabled', { hasText: 'Undo' }).waitFor()
}
