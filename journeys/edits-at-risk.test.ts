/*
 * Puts edits at risk in three ways and looks at what is stored afterwards: a newer version from
 * the agent, a host that dies during a save, and a design folder that is deleted. Each test makes
 * its design in a studio of its own, works through the window, and compares the scene from
 * `stored` with what was typed. The order of edit and danger matters: the first two tests edit
 * before the trouble comes, the third edits after it.
 */
import { existsSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { join } from 'node:path'
import type { Page } from 'playwright'
import { button, editorIs, makeDesign, save } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { addToText, stored, writeOnCanvas } from './editing'
import { startStudio } from './startStudio'

/** Leaves the name open. */
async function nameLayer(page: Page, name: string): Promise<void> {
  await button(page, 'Layers').click()
  await page.getByRole('treeitem').last().click()
  await page.keyboard.press('F2')
  await page.keyboard.type(name)
  // No Enter is pressed, so the typing alone has to make the editor dirty.
  await editorIs(page, 'dirty')
}

// A row holds a label, the button to press, whether the typed word has to survive, and the edit.
// Label and button name fill the two `%s` of the title.
test.each([
  ['a text', "Show the agent's version", false, writeOnCanvas],
  ['a text', 'Keep mine', true, writeOnCanvas],
  ['a name that is being typed', 'Keep mine', true, nameLayer],
] as const)('%s meets a newer version of the agent: "%s"', async (_, choice, keepsMine, edit) => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await edit(page, 'Grand ')
  // Read after the edit and before the revision, so that the last expectation can show that both
  // choices change what is stored.
  const { id, tabId, scene } = await stored(page)
  await studio.control({ do: 'revision', id, tabId })
  await page.getByRole('button', { name: choice }).click()
  await editorIs(page, 'saved')
  await page.locator('.chat-interruption').waitFor({ state: 'hidden' })
  const now = await stored(page)
  expect(now.scene.includes('Grand')).toBe(keepsMine)
  expect(now.scene).not.toBe(scene)
})

test('the host dies in the middle of a save and comes back', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await writeOnCanvas(page, 'Grand ')
  await studio.control({ do: 'save', mode: 'never' })
  // Not awaited here, because the host is killed while the close is still under way. The catch is
  // attached at once, or the rejection would go unhandled while the test waits for something else.
  const closing = studio.control({ do: 'close' }).catch(() => {})
  await editorIs(page, 'saving')
  await studio.kill()
  await closing
  await editorIs(page, 'dirty')

  await studio.restart()
  // The window finds its way back by itself, and stores what it still holds.
  const close = () => studio.control({ do: 'close' }).catch(() => null)
  // A call that fails gives null, which doesn't equal `{ error: null }`, so polling goes on until
  // a close succeeds.
  await expect.poll(close, { timeout: 30_000 }).toEqual({ error: null })
  expect((await stored(page)).scene).toContain('Grand ')
})

test('a design whose folder somebody deletes while it is open is whole again once it is saved', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  const { id } = await stored(page)
  const folder = join(studio.data, 'designs', id)
  await rm(folder, { recursive: true })
  await addToText(page, ' by hand')
  await save(page)
  const { scene } = await stored(page)
  expect(scene).toContain(' by hand')
  const pictures = scene.match(/(?<=workspace:\/\/)assets\/\w+\.(?!ttf)\w+/g)!
  // The filter keeps the names without a file, so a failure lists what is missing.
  expect(pictures.filter((name) => !existsSync(join(folder, name)))).toEqual([])
})
