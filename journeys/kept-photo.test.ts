/*
 * Opens a photo instead of a generated design, turns up its brightness, and has `testKept` look
 * for the value after a restart.
 */
import type { Page } from 'playwright'
import { bringPhoto, button } from 'tools/testing/inStudio'
import { expect } from 'vitest'
import { testKept } from './keptDesigns'

/**
 * Serves both steps, as the panel has to be opened again in the window that comes after the
 * restart.
 */
async function openBrightness(page: Page) {
  await button(page, 'Adjust').click()
  return page.getByRole('slider', { name: 'Brightness' })
}

const photo = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
  'base64',
)

testKept('a photo', {
  make: (page) => bringPhoto(page, { name: 'harbour.png', mimeType: 'image/png', buffer: photo }),
  // End takes the slider to its upper limit, which `check` reads back as 1.
  change: (page) => openBrightness(page).then((slider) => slider.press('End')),
  check: async (page) => expect((await openBrightness(page)).inputValue()).resolves.toBe('1'),
})
