import type { Page } from 'playwright'
import { expect } from 'vitest'
import { editorIsFree } from './editing'
import { testKept } from './keptDesigns'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function openBrightness(page: Page) {
  await button(page, 'Adjust').click()
  return page.getByRole('slider', { name: 'Brightness' })
}

const photo = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=='

/** The agent edits a picture itself when it gets one for that. */
async function bringPhoto(page: Page): Promise<void> {
  await page.getByLabel('Design brief').fill('fail')
  await page.keyboard.press('Enter')
  await page.locator('.chat-interruption').waitFor()
  await button(page, 'Add files and folders').click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('menuitem', { name: 'Add photos & files' }).click()
  await (await chooser).setFiles({
    name: 'harbour.png',
    mimeType: 'image/png',
    buffer: Buffer.from(photo, 'base64'),
  })
  await page.getByLabel('Use harbour.png as').selectOption('edit')
  await page.getByLabel('Message your agent').fill('Make it warmer')
  // Nothing is sent while the host still takes the choice: the button can't be pressed, and Enter does nothing.
  await button(page, 'Send message').click()
  await page.getByText('Suggested next').waitFor({ timeout: 60_000 })
  await editorIsFree(page)
}

testKept('a photo', {
  make: bringPhoto,
  change: (page) => openBrightness(page).then((slider) => slider.press('End')),
  check: async (page) => expect((await openBrightness(page)).inputValue()).resolves.toBe('1'),
})
