/*
 * Checks that edits made by hand reach the host, both when the workspace is left and when the
 * window is closed. Text is typed on the canvas, and `stored` then reads back what the host holds,
 * so the expectations do not rest on what the window shows. A restart and a refused save cover the
 * cases in which edits could get lost.
 */
import type { Page } from 'playwright'
import { button, editorIs, editorIsFree, makeDesign, save } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { stored, typeOnCanvas, writeOnCanvas } from './editing'
import { startStudio } from './startStudio'

async function openDesign(page: Page): Promise<void> {
  await button(page, /Jazz night/)
    .first()
    .click()
  await editorIsFree(page)
}

test('a design is made, changed by hand, and found again after a restart', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  const { picture } = await stored(page)
  await typeOnCanvas(page, 'Wrong ')
  // Undone while still in the text, so the stored scene must lack this word and not merely have
  // the next one added.
  await page.keyboard.press('Control+z')
  await typeOnCanvas(page, 'Grand ')
  // Leaving the workspace stores what was edited up to the last letter, with a new picture for the lists.
  await button(page, /^Back to/).click()
  // The picture includes its revision, so a new drawing counts even under the same name. Waiting
  // for it also makes sure that storing is done before the restart.
  await expect.poll(async () => (await stored(page)).picture, { timeout: 20_000 }).not.toBe(picture)
  await page.close()
  await studio.restart()

  const again = await studio.open()
  await openDesign(again)
  const { scene } = await stored(again)
  expect(scene).toContain('Grand ')
  expect(scene).not.toContain('Wrong ')
})

test('closing the window stores every edit first', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await writeOnCanvas(page, 'Fine ')
  await save(page)
  // Left unsaved on purpose, after a save that worked, so only closing can store it.
  await writeOnCanvas(page, 'Grand ')
  expect(await studio.control({ do: 'close' })).toEqual({ error: null })
  expect((await stored(page)).scene).toContain('Grand ')

  await writeOnCanvas(page, 'Very ')
  // From here the host refuses to save. Closing must then report a sentence as its error, and the
  // edit must remain in the editor as unsaved.
  await studio.control({ do: 'save', mode: 'reject' })
  expect(await studio.control({ do: 'close' })).toEqual({ error: expect.stringMatching(/\.$/) })
  await editorIs(page, 'dirty')
})
