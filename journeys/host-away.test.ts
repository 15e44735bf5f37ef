/*
 * Takes the host away from a window at awkward moments and checks that the window says so and
 * recovers. The first test kills it before a brief is sent, the second while the editor's code is
 * being fetched, and the third serves the built page with no host behind it. Kill and restart are
 * called on the same studio and the page isn't reloaded, so recovery has to come from the window
 * itself.
 */
import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { buildStudio } from 'tools/build'
import { requireChromium } from 'tools/chromium'
import { button, editorIsFree } from 'tools/testing/inStudio'
import { expect, onTestFinished, test } from 'vitest'
import { startStudio } from './startStudio'

const notRunning = 'Brisel is not running. Start it again, then reload this window.'

test('a window whose host has gone says so, and goes on with the next one', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await page.getByLabel('Design brief').fill('A poster for a jazz night')
  // Lets the first loading finish, so that what fails later fails because of the kill and not by
  // chance.
  await page.waitForLoadState('networkidle')
  await studio.kill()
  await page.getByRole('button', { name: 'Create with agent' }).click()
  await page.getByText(notRunning).waitFor({ timeout: 20_000 })

  // Pictures that are first needed now can't be loaded yet.
  await button(page, /^Model and mode/).click()
  const mark = page.locator('.provider-mark[data-provider=codex]')
  // The picture can't be fetched, so the letter stands in its place.
  await expect.poll(() => mark.textContent()).toBe('C')
  const picture = page.locator('#lost')
  // A second picture, put in from outside the studio's own components, shows that lost images in
  // general are fetched again.
  await page.evaluate(() =>
    document.body.insertAdjacentHTML('beforeend', '<img id="lost" src="./brand/brisel-icon.svg">'),
  )

  await studio.restart()
  await page.getByText(notRunning).waitFor({ state: 'hidden', timeout: 20_000 })
  // An image that hasn't loaded has a natural width of 0. The mark has to turn from a letter into
  // an image first, and until then the value is undefined and the poll goes on.
  for (const lost of [mark, picture])
    await expect.poll(() => lost.evaluate((image) => (image as HTMLImageElement).naturalWidth)).toBeGreaterThan(0)
  await picture.evaluate((image) => image.remove())
  // Closes the menu that was opened for the mark.
  await page.keyboard.press('Escape')
  // The brief is still there, and the same button works.
  await expect
    .poll(
      async () => {
        // The button may be covered, disabled or already gone, so a failed click is swallowed and
        // the poll looks at the result instead. It presses again until the design is finished.
        await page
          .getByRole('button', { name: 'Create with agent' })
          .click({ timeout: 1000 })
          .catch(() => {})
        return page.getByText('Suggested next').isVisible()
      },
      { timeout: 60_000 },
    )
    .toBe(true)
})

test('a design opens all the same when its host goes away while the editor’s code comes', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  await page.waitForLoadState('networkidle')
  // Starts waiting before the click, or the request could go out unnoticed.
  const coming = page.waitForRequest(/\/assets\/surface-.+\.js$/)
  await button(page, /Plum bread/)
    .first()
    .click()
  await coming
  // Who is still asking for the design gets no answer, and has to press once more.
  await button(page, /^Back to/).waitFor()
  await studio.kill()
  await studio.restart()
  await editorIsFree(page)
})

test('the page alone, without any host, says so', async () => {
  const { window } = await buildStudio()
  // A bare file server: `/` gives index.html, and whatever isn't a built file gets a 404,
  // including anything the page would ask of a host.
  const server = createServer(async ({ url = '/' }, response) => {
    const type = url.endsWith('.js') ? 'text/javascript' : url.endsWith('.css') ? 'text/css' : 'text/html'
    const file = await readFile(join(window, url === '/' ? 'index.html' : url)).catch(() => undefined)
    response.writeHead(file ? 200 : 404, { 'Content-Type': type }).end(file)
  }).listen(0, '127.0.0.1')
  const browser = await chromium.launch({ executablePath: requireChromium() })
  // Registered before the page is used, so it also runs when the test fails. The browser goes
  // first, since its open connections would keep the server from closing.
  onTestFinished(async () => {
    await browser.close()
    server.close()
  })
  const page = await browser.newPage()
  // Port 0 lets the system pick a free port, so the real number has to be read from the server.
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`)
  await page.getByText(notRunning).waitFor({ timeout: 20_000 })
})
