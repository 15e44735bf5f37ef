import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { editorIs, editorIsFree, makeDesign, stored } from './editing'
import { startStudio } from './startStudio'

async function openDesign(page: Page): Promise<void> {
  await page
    .getByRole('button', { name: /Jazz night/ })
    .first()
    .click()
  await editorIsFree(page)
}

/** Types into the headline, which lies in the middle of a poster's lower half, and stays in the text. */
async function typeOnCanvas(page: Page, text: string): Promise<void> {
  const box = (await page.locator('trelvo-canvas').boundingBox())!
  await page.mouse.dblclick(box.x + box.width * 0.45, box.y + box.height * 0.605)
  await page.keyboard.type(text)
}

async function writeOnCanvas(page: Page, text: string): Promise<void> {
  await typeOnCanvas(page, text)
  await page.keyboard.press('Escape')
  await editorIs(page, 'dirty')
}

test('a design is made, changed by hand, and found again after a restart', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  const { picture } = await stored(page)
  await typeOnCanvas(page, 'Wrong ')
  await page.keyboard.press('Control+z')
  await typeOnCanvas(page, 'Grand ')
  // Leaving the workspace stores what was edited up to the last letter, with a new picture for the lists.
  await page.getByRole('button', { name: /^Back to/ }).click()
  await expect.poll(async () => (await stored(page)).picture, { timeout: 20_000 }).not.toBe(picture)
  await page.close()
  await studio.restart()

  const again = await studio.open()
  await openDesign(again)
  const { scene } = await stored(again)
  expect(scene).toContain('Grand ')
  expect(scene).not.toContain('Wrong ')
})

test.each([
  ["Show the agent's version", false],
  ['Keep mine', true],
])('unsaved edits meet a newer version of the agent: "%s"', async (choice, keepsMine) => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await writeOnCanvas(page, 'Grand ')
  const { id, tabId, scene } = await stored(page)
  await studio.control({ do: 'revision', id, tabId })
  await page.getByRole('button', { name: choice }).click()
  await editorIs(page, 'saved')
  await page.getByText('The agent changed this design').waitFor({ state: 'hidden' })
  const now = await stored(page)
  expect(now.scene.includes('Grand ')).toBe(keepsMine)
  expect(now.scene).not.toBe(scene)
})

test('closing the window stores every edit first', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await writeOnCanvas(page, 'Fine ')
  await page.getByRole('button', { name: 'Save', exact: true }).click()
  await editorIs(page, 'saved')
  await writeOnCanvas(page, 'Grand ')
  expect(await studio.control({ do: 'close' })).toEqual({ error: null })
  expect((await stored(page)).scene).toContain('Grand ')

  await writeOnCanvas(page, 'Very ')
  await studio.control({ do: 'save', mode: 'reject' })
  expect(await studio.control({ do: 'close' })).toEqual({ error: expect.stringMatching(/\.$/) })
  await editorIs(page, 'dirty')
})

test('the host dies in the middle of a save and comes back', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await writeOnCanvas(page, 'Grand ')
  await studio.control({ do: 'save', mode: 'never' })
  const closing = studio.control({ do: 'close' }).catch(() => {})
  await editorIs(page, 'saving')
  await studio.kill()
  await closing
  await editorIs(page, 'dirty')

  await studio.restart()
  // The window finds its way back by itself, and stores what it still holds.
  const close = () => studio.control({ do: 'close' }).catch(() => null)
  await expect.poll(close, { timeout: 30_000 }).toEqual({ error: null })
  expect((await stored(page)).scene).toContain('Grand ')
})
