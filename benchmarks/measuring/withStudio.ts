import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { PageSource } from 'platform/host'
import { type BrowserContext, chromium, type Page } from 'playwright'
import type { Figure } from 'tools/bench'
import { requireChromium } from 'tools/chromium'
import { startBuiltStudio } from 'tools/startBuiltStudio'
import { answerFrom, type BuiltPages, buildPages } from './pages'

/**
 * Runs the built studio with its samples, to measure its windows. `guest` names a module of `pages/` that they are compared with:
 * `NAME.html` is the studio's page with this module in place of the studio's own.
 */
export async function withStudio(
  measure: (context: BrowserContext, address: string) => Promise<readonly Figure[]>,
  guest?: string,
): Promise<readonly Figure[]> {
  const data = await mkdtemp(join(tmpdir(), 'brisel-bench-'))
  const guests = guest === undefined ? undefined : await buildPages([guest])
  const host = await startBuiltStudio({}, data, (studio) => (guests ? withGuests(studio, guests) : studio))
  const browser = await chromium.launch({ executablePath: requireChromium() })
  try {
    const context = await browser.newContext({ viewport: { width: 1400, height: 900 }, reducedMotion: 'reduce' })
    return await measure(context, host.address)
  } finally {
    await browser.close()
    await host.close()
    await rm(data, { recursive: true, force: true })
  }
}

function withGuests(studio: PageSource, guests: BuiltPages): PageSource {
  return {
    ...studio,
    async page(path) {
      const guest = path.endsWith('.html') ? guests.get(path) : undefined
      if (guest === undefined) return studio.page(path)
      const own = /<(?:script|link)[^>]*(?:src|href)="\.\/assets[^>]*>(?:<\/script>)?/g
      return (await studio.page('/'))?.replace(own, '').replace('</head>', `${guest}</head>`)
    },
    file: async (request, response) => answerFrom(guests, request, response) || studio.file(request, response),
  }
}

export async function openWindow(context: BrowserContext, address: string): Promise<Page> {
  const page = await context.newPage()
  await page.goto(address, { waitUntil: 'networkidle' })
  return page
}

/** From the click on a design's chat to its painted page: milliseconds, measured in the page itself. */
export async function openDesign(page: Page, name: string): Promise<number> {
  const chat = page.getByRole('button', { name: new RegExp(name) }).first()
  await chat.waitFor()
  return chat.evaluate(
    (button: HTMLElement) =>
      new Promise<number>((resolve) => {
        const start = performance.now()
        const look = () => {
          const isThere = document.querySelector('.brisel-editor-surface[aria-busy="false"]')
          requestAnimationFrame(isThere ? () => resolve(performance.now() - start) : look)
        }
        button.click()
        look()
      }),
  )
}
