/*
 * Leaves windows in the middle of something, by a reload or a crash, and looks at what is there
 * afterwards. `reload` agrees to any question and tells whether there was one, so a test can
 * demand a question or its absence. `scenesOf` asks the host for the documents through the
 * window's bridge and not the canvas, so it shows what has really been kept.
 */
import type { Dialog, Page } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import { attach, button, makeDesign } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { stored, writeOnCanvas } from './editing'
import { startStudio } from './startStudio'

/** Reloads, whatever the window says to that. Gives whether it has asked. */
async function reload(page: Page): Promise<boolean> {
  let hasAsked = false
  // Once a page has a dialog listener, Playwright no longer dismisses dialogs by itself. Without
  // the `accept` the reload would hang at the question.
  const agree = (dialog: Dialog) => {
    hasAsked = true
    void dialog.accept()
  }
  page.on('dialog', agree)
  await page.reload()
  // A listener left behind would answer the next reload's dialog a second time, which Playwright
  // refuses with an error.
  page.off('dialog', agree)
  return hasAsked
}

/** The texts of a design's documents, in the order of their tabs. */
const scenesOf = (page: Page, id: string) =>
  page.evaluate(async (id) => {
    // The snapshot gives the order of the tabs, and `Promise.all` keeps it whichever tab answers
    // first. An id that the snapshot doesn't have makes this throw.
    const { documents } = (await window.brisel!.invoke('snapshot')) as Snapshot
    const tabs = documents.find((design) => design.id === id)!.tabs!
    const opened = tabs.map(({ id: tabId }) => window.brisel!.invoke('tabOpen', { id, tabId }))
    // The first four characters are cut off before the rest is decoded as base64. A tab without a
    // scene gives an empty text, so it still counts in the list.
    return (await Promise.all(opened)).map((tab) => atob((tab as { scene: string | null }).scene?.slice(4) ?? ''))
  }, id)

test('edits beside a newer version get a tab of their own when the window is reloaded before the person has chosen', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await writeOnCanvas(page, 'Grand ')
  const { id, tabId } = await stored(page)
  // Puts a newer version beside the unsaved 'Grand ', which leads to the choice that is waited for
  // next and never made.
  await studio.control({ do: 'revision', id, tabId })
  await button(page, 'Keep mine').waitFor()
  expect(await reload(page)).toBe(true)
  // Order matters here: the newer version keeps the first tab, and the person's own edits come
  // second.
  await expect
    .poll(() => scenesOf(page, id))
    .toEqual([expect.not.stringContaining('Grand'), expect.stringContaining('Grand')])
})

test('unsaved edits in a tab that another window deletes are there again in the next one', async () => {
  const studio = await startStudio()
  const other = await studio.open()
  await makeDesign(other, 'A poster for a jazz night on 12 June')
  const { id, tabId } = await stored(other)
  // The design needs a second tab, so that one is left when the edited one is deleted.
  await other.evaluate((tab) => window.brisel!.invoke('tabDuplicate', tab), { id, tabId })
  const page = await studio.openDesign(id)
  await writeOnCanvas(page, 'Grand ')
  // Asks the second window which tab it is in, since that is the one to delete under its edits.
  const { tabId: deleted } = await stored(page)
  await other.evaluate((tab) => window.brisel!.invoke('tabDelete', tab), { id, tabId: deleted })
  // The deletion has to be through before the reload. Otherwise the two tabs expected below could
  // simply be the two from before.
  await expect.poll(async () => (await scenesOf(page, id)).length).toBe(1)
  await reload(page)
  await expect
    .poll(() => scenesOf(page, id))
    .toEqual([expect.not.stringContaining('Grand'), expect.stringContaining('Grand')])
  expect(await page.getByRole('alert').allInnerTexts()).toEqual([])
})

async function openStyle(page: Page): Promise<void> {
  await page.getByRole('navigation').getByRole('button', { name: 'Styles' }).click()
  await page.getByRole('main').getByText('Tidewater', { exact: true }).first().click()
}

test('what is being typed stays without a question, and notes also when the window crashes', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await openStyle(page)
  await button(page, /^Edit Tide #/).click()
  await page.getByRole('textbox', { name: 'Name' }).fill('Deep water')
  // False means that no question came: the name is kept although nobody has pressed anything to
  // save it.
  expect(await reload(page)).toBe(false)
  await openStyle(page)
  await page.locator('[title^="Deep water"]').waitFor()

  await button(page, 'More').click()
  const notes = (page: Page) => page.getByRole('textbox', { name: 'More notes' })
  await button(page, 'Add More notes').click()
  await notes(page).pressSequentially('Never shout')
  // The crash is awaited from before it is caused. The navigation itself can't succeed, so its
  // error is swallowed and only the event counts.
  const crashed = page.waitForEvent('crash')
  page.goto('chrome://crash').catch(() => {})
  await crashed
  // A crashed page can't be used any more, so the notes are looked for in a new window.
  const again = await studio.open()
  await openStyle(again)
  await button(again, 'More').click()
  await expect.poll(() => notes(again).inputValue()).toBe('Never shout')
})

test('files picked for a brief are there after a reload, and one that is being exported is asked about', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  const picks = page.getByRole('list', { name: 'Attached files' }).getByText('prices.txt')
  await attach(page, { name: 'prices.txt', mimeType: 'text/plain', buffer: Buffer.from('Soup 5 €') })
  await picks.waitFor()
  expect(await reload(page)).toBe(false)
  await picks.waitFor()

  await makeDesign(page, 'A short video for our harbour run, with music')
  await button(page, 'File').click()
  await button(page, 'Export MP4').click()
  // The export has to be running at the moment of the reload, or there would be nothing to ask
  // about.
  await page
    .getByText(/^Exporting…/)
    .first()
    .waitFor()
  expect(await reload(page)).toBe(true)
  await page.getByText('The window closed before “Harbour run” had been exported.').waitFor()
  // The picked file belonged to the brief that has been sent since, so it must not turn up again.
  // The message above has shown that the window is loaded, which is why one look is enough.
  expect(await picks.count()).toBe(0)
})
