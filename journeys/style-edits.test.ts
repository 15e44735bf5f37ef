/*
 * Types fifty edits into a style over a delayed WebSocket, with a refused rename and a restart of
 * the host among them, and then compares two windows. The first window uses the slow line; the
 * second connects without the delay and shows what the host has stored. sheetOf reduces a sheet to
 * its labels and inline styles, so that the two can be compared as lists.
 */
import type { Page } from 'playwright'
import { button } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { startStudio } from './startStudio'

/** Lets everything between the window and its host take a while. */
const slowDown = (page: Page, milliseconds: number) =>
  page.routeWebSocket(/\/line$/, (window) => {
    const host = window.connectToServer()
    const later = (send: (message: string | Buffer) => void) => (message: string | Buffer) =>
      void setTimeout(() => send(message), milliseconds)
    // Both directions wait equally long, so messages keep their order; at 60 ms, a question and
    // its answer take about 120 ms longer.
    window.onMessage(later((message) => host.send(message)))
    host.onMessage(later((message) => window.send(message)))
  })

async function openStyle(page: Page): Promise<void> {
  await page.getByRole('navigation').getByRole('button', { name: 'Styles' }).click()
  await page.getByRole('main').getByText('Tidewater', { exact: true }).first().click()
  await page.getByRole('group', { name: 'Palette' }).waitFor()
}

/** What the sheet says and how it draws it, once nothing is on its way any more. */
async function sheetOf(page: Page): Promise<readonly string[]> {
  const panel = page.locator('.style-panel')
  let shown: readonly string[] = []
  const isQuiet = async () => {
    // Quiet means that this reading equals the one of the round before and that the panel is not
    // busy 700 ms later, so a filled sheet needs at least two rounds.
    const before = shown.join('\n')
    shown = await panel.locator('.sc').evaluate((sheet) =>
      [...sheet.querySelectorAll('[aria-label], [style]:not(.sc-label, [style=""])')].map((element) =>
        [element.getAttribute('aria-label'), element.getAttribute('style')]
          .join(' ')
          // Each run of the host has addresses of its own.
          .replace(/http\S+?\/brisel\//g, ''),
      ),
    )
    await page.waitForTimeout(700)
    return shown.join('\n') === before && (await panel.getAttribute('aria-busy')) === 'false'
  }
  await expect.poll(isQuiet, { timeout: 30_000 }).toBe(true)
  return shown
}

test('fifty quick edits on a slow line, one refused and the host gone in between: the sheet shows what is stored', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await slowDown(page, 60)
  // A route catches sockets that are opened after it was set, so the page has to connect anew.
  await page.reload()
  await openStyle(page)
  const size = page.getByRole('textbox', { name: 'Size', exact: true })
  const edit = async (role: string, times: number) => {
    await page.locator(`#text-${role}`).click({ position: { x: 4, y: 4 } })
    await size.focus()
    // Steps 0, 3, 6 and so on go down and the others up: nine presses are three down and six up,
    // three up in all.
    for (let step = 0; step < times; step++) await page.keyboard.press(step % 3 ? 'ArrowUp' : 'ArrowDown')
  }
  const rename = async (name: string) => {
    await button(page, /^Edit Tide #/).click()
    await page.getByRole('textbox', { name: 'Name' }).fill(name)
    await page.keyboard.press('Enter')
  }
  const failure = (text: string) => page.getByRole('alert').filter({ hasText: text }).first().waitFor()

  const shows = async (name: string) => expect.poll(() => page.getByRole('button', { name }).count()).toBe(1)

  await edit('display', 20)
  await rename('Deep water')
  await edit('heading', 9)
  await shows('Edit Heading 2.15×')

  // The window takes any name; the host has a limit.
  await rename('Deep '.repeat(60))
  await failure('This change can’t be made to a style.')
  await edit('lead', 14)
  // Not awaited yet, so that the next seven presses are made while the host is being stopped and
  // started.
  const gone = studio.restart()
  await edit('display', 7)
  await gone
  await failure('Brisel is not running.')

  await page.keyboard.press('Escape')
  const other = await studio.open()
  await openStyle(other)
  const stored = await sheetOf(other)
  // The first window may still be looking for its host.
  await expect.poll(() => sheetOf(page), { timeout: 60_000 }).toEqual(stored)
  // The stored name has to be the one from before the refused rename, which was 300 characters
  // long.
  await other.locator('[title="Deep water #17616B"]').waitFor()
})
