/*
 * Builds and hosts the studio for a benchmark and times how soon a design appears. `withStudio`
 * owns the host, the browser and a temporary data folder, and lends `use` a context and an address
 * that last only until its promise settles. `openWindow` makes a page from these, in which
 * `openDesign` clicks.
 */
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { type BrowserContext, chromium, type Page } from 'playwright'
import { buildStudio } from '../../tools/build'
import { requireChromium } from '../../tools/chromium'

/** Runs the built studio with its samples, and gives what `use` finds out in its windows. */
export async function withStudio<Answer>(
  use: (context: BrowserContext, address: string) => Promise<Answer>,
): Promise<Answer> {
  const built = await buildStudio()
  const data = await mkdtemp(join(tmpdir(), 'brisel-bench-'))
  // The host module comes out of the build, so it can only be imported at run time; the cast gives
  // it its types.
  const { builtPages, settingsFrom, startHost } = (await import(
    pathToFileURL(built.host).href
  )) as typeof import('platform/host')
  const host = await startHost({
    ...settingsFrom({}, data),
    sampleFolder: join(dirname(built.host), 'samples'),
    pages: builtPages(built.window, built.startUpScript),
  })
  const browser = await chromium.launch({ executablePath: requireChromium() })
  try {
    const context = await browser.newContext({
      viewport: { width: 1400, height: 900 },
      reducedMotion: 'reduce',
      bypassCSP: true,
    })
    return await use(context, host.address)
  } finally {
    // The browser goes first, then the host, and the data folder once neither is running.
    await browser.close()
    await host.close()
    await rm(data, { recursive: true, force: true })
  }
}

export async function openWindow(context: BrowserContext, address: string): Promise<Page> {
  const page = await context.newPage()
  await page.goto(address, { waitUntil: 'networkidle' })
  return page
}

/** From the click on a design's chat to its painted page: milliseconds, measured in the page itself. */
export async function openDesign(page: Page, name: string): Promise<number> {
  // The name is read as a pattern and may match just a part of the button's label; the first match
  // is taken.
  const chat = page.getByRole('button', { name: new RegExp(name) }).first()
  await chat.waitFor()
  return chat.evaluate(
    (button: HTMLElement) =>
      new Promise<number>((resolve) => {
        const start = performance.now()
        const look = () => {
          const isThere = document.querySelector('.brisel-editor-surface[aria-busy="false"]')
          // Looks once a frame. When the surface is no longer busy, one more frame passes before
          // the time is taken.
          requestAnimationFrame(isThere ? () => resolve(performance.now() - start) : look)
        }
        button.click()
        look()
      }),
  )
}
