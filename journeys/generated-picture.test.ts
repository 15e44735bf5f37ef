/*
 * Generates pictures inside a poster and follows them into storage. The first Generate asks about
 * the cost and the second must not. After a restart the test reads the credits and fetches each
 * added picture by its address. `before` is taken ahead of the first generation, and every later
 * comparison rests on it.
 */
import type { Page } from 'playwright'
import { button, makeDesign } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { stored } from './editing'
import { startStudio } from './startStudio'

/**
 * A scene without pictures gives null, which makes an empty set; a picture used twice counts once.
 */
const picturesIn = async (page: Page) => new Set((await stored(page)).scene.match(/workspace:\/\/assets\/\w+\.png/g))

const credits = (page: Page) => page.locator('.account-credits').textContent()

test('a generated picture stays in its design, and is paid for after the person has agreed once', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  const before = await picturesIn(page)
  await button(page, 'AI').click()
  const generate = button(page, 'Generate')
  await page.getByRole('textbox', { name: 'Prompt' }).fill('A harbour at night')
  await generate.click()
  const question = page.getByRole('alertdialog', { name: 'Generating costs credits' })
  await question.getByRole('button', { name: 'Generate' }).click()
  await expect.poll(() => question.count()).toBe(0)
  await generate.click()
  await expect.poll(() => page.getByRole('button', { name: 'Edit: Graphic' }).count()).toBe(4)
  await expect.poll(() => generate.isEnabled()).toBe(true)
  // Checked once the run is over. Right after the click, zero could just mean that the question
  // hadn't come up yet.
  expect(await question.count()).toBe(0)
  // Nobody has to press a button for what was paid for.
  await expect.poll(() => picturesIn(page), { timeout: 30_000 }).not.toEqual(before)
  const { id } = await stored(page)
  await page.close()
  await studio.restart()

  const again = await studio.openDesign(id)
  await expect.poll(() => credits(again)).toBe('472 cr')
  const added = [...(await picturesIn(again))].filter((address) => !before.has(address))
  // Without this an empty list would skip the loop, and the test would pass with nothing checked.
  expect(added.length).toBeGreaterThan(0)
  for (const address of added) {
    const url = address.replace('workspace://', `brisel://asset/${id}/`)
    expect(await again.evaluate(async (file) => (await fetch(file)).headers.get('Content-Type'), url)).toBe('image/png')
  }
})
