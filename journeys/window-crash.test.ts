/*
 * Crashes or reloads a window that has unsaved edits and checks that they come back from the
 * browser's IndexedDB. The id of the design is read while the page still answers, and the crash
 * tests first wait with isKept, since edits not yet written there would die with the window. The
 * window opened afterwards belongs to the same browser context and so shares that storage.
 */
import type { Page } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import { editorIs, editorIsFree, makeDesign, save } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { addToText, stored, writeOn } from './editing'
import { startStudio } from './startStudio'

test('after a crash of the window everything is there that was stored or edited, and what was being written to the agent', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await addToText(page, ' by hand')
  await save(page)
  await page.getByLabel('Message your agent').fill('And now')
  await writeOn(page, ' and heart')
  await isKept(page, ' and heart')
  const { id } = await stored(page)
  await crash(page)

  const again = await studio.openDesign(id)
  await expect.poll(async () => (await stored(again)).scene).toContain(' by hand and heart')
  expect(await again.getByLabel('Message your agent').inputValue()).toBe('And now')
})

test('edits of a crashed window that meet a newer version get a tab of their own', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await writeOn(page, ' by hand')
  await isKept(page, ' by hand')
  const { id, tabId } = await stored(page)
  await crash(page)
  // Made after the crash, so the kept edits rest on the version before it: the first tab then has
  // the new version without the words, the second has the edits.
  await studio.control({ do: 'revision', id, tabId })

  const again = await studio.openDesign(id)
  await expect
    .poll(() => scenesOf(again))
    .toEqual([expect.not.stringContaining('by hand'), expect.stringContaining('by hand')])
})

test('nothing that was written is missing after a reload in the middle of it', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  // Once a page has a dialog listener, Playwright leaves the answer to it, and an unanswered
  // question about leaving would hold up the reload.
  page.on('dialog', (dialog) => dialog.accept())
  const { id } = await stored(page)
  await writeOn(page, ' by hand')
  await editorIs(page, 'dirty')
  await page.reload()
  await studio.control({ do: 'openDesign', id })
  await editorIsFree(page)
  await expect.poll(async () => (await stored(page)).scene).toContain(' by hand')
})

async function crash(page: Page): Promise<void> {
  const crashed = page.waitForEvent('crash')
  // Neither awaited nor allowed to fail the test, because the page dies before the navigation can
  // finish; the event awaited below tells when.
  page.goto('chrome://crash').catch(() => {})
  await crashed
}

/** Waits until the browser takes care of edits that nobody has saved. */
const isKept = (page: Page, words: string) =>
  expect.poll(() => page.evaluate(isOnShelf, words), { timeout: 20_000 }).toBe(true)

/**
 * page.evaluate sends this function to the page as source, so it can use nothing of this module,
 * just its argument and what the browser offers.
 */
const isOnShelf = (words: string) =>
  new Promise<boolean>((resolve) => {
    indexedDB.open('brisel.keptEdits').onsuccess = ({ target }) => {
      const shelf = (target as IDBOpenDBRequest).result
      shelf.transaction('edits').objectStore('edits').getAll().onsuccess = ({ target }) => {
        const edits = (target as IDBRequest<{ save: { scene: string } }[]>).result
        // The base64 begins after four characters. atob gives one character for each byte, so
        // plain ASCII words can be looked for directly.
        resolve(edits.some(({ save }) => atob(save.scene.slice(4)).includes(words)))
        // A connection left open would block a later upgrade or deletion of the database.
        shelf.close()
      }
    }
  })

/** The texts of a design's documents, in the order of their tabs. */
const scenesOf = (page: Page) =>
  page.evaluate(async () => {
    const { active } = (await window.brisel!.invoke('snapshot')) as Snapshot
    // Promise.all keeps the order of the tabs, whichever answer comes first.
    const tabs = await Promise.all(
      active!.tabs!.map(({ id: tabId }) => window.brisel!.invoke('tabOpen', { id: active!.id, tabId })),
    )
    return tabs.map((tab) => atob((tab as { scene: string }).scene.slice(4)))
  })
