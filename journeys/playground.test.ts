/*
 * Walks through the playground window: a recorded run of the agent is examined step by step, then
 * replayed in the editor, where one setting is changed. The steps are in an iframe and their
 * details in the page around it, so the test presses on one side and looks at the other to see
 * that both keep together. After a restart the changed setting must still be there as a draft.
 */
import { button } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { startStudio } from './startStudio'

test('what the agent did for a deck is looked into and replayed, and what is tried out with its flow stays', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  // The address is kept for use after the restart as well, so it has to stay the same.
  const playground = `${studio.address}?window=playground`
  await page.goto(playground)
  await page.getByRole('tab', { name: 'Agent explorer' }).click()
  await button(page, /^New bike lanes/).click()
  const steps = page.frameLocator('iframe[title="Agent viewer"]')
  await steps.getByRole('button', { name: 'Builds page 2' }).click()
  const inspector = page.getByRole('complementary', { name: 'Selected step' })
  await inspector.getByRole('heading', { name: 'Builds page 2' }).waitFor()
  const picture = inspector.getByRole('button', { name: 'Open the picture at full size' }).locator('img')
  // An image has a natural width of 0 until it is loaded, and keeps it if loading fails. Being
  // visible would not prove as much.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)
  await inspector.getByRole('button', { name: 'Next step' }).click()
  // Going on from page 2 in the details has to move the marked step in the iframe to page 3.
  await expect.poll(() => steps.locator('[aria-current="step"]').textContent()).toContain('Builds page 3')

  await steps.getByRole('button', { name: 'Slide 1 is built' }).hover()
  await page.getByRole('status').filter({ hasText: 'First page · at about' }).waitFor()
  await page.getByRole('button', { name: 'Replay in editor' }).click()
  await page.getByRole('combobox', { name: 'Image review' }).selectOption('Off')
  // The change has to be counted as a draft before the restart, or it might not have been kept
  // yet.
  await page.getByText('Draft · 1 change').waitFor()

  await studio.restart()
  await page.goto(playground)
  await page.getByRole('tab', { name: 'Editor configurations' }).click()
  await page.getByRole('button', { name: 'Slide deck Draft changes' }).waitFor()
})
