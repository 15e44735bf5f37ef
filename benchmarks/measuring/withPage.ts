/*
 * Lets a measurement that runs in Node call the exports of a page in Chromium. A request goes to
 * the built pages first, then to the served files, and ends in 404 when neither answers. Server
 * and browser last for one call of `withPage`, while the built pages are shared with later calls.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { chromium, type Page } from 'playwright'
import type { Figure } from 'tools/bench'
import { requireChromium } from 'tools/chromium'
import { answerServedFile } from 'tools/served-files'
import { allPages, answerFrom } from './pages'

/** Calls what a page's module exports. */
type Call<Module> = <Name extends keyof Module & string>(
  name: Name,
  ...given: Module[Name] extends (...given: infer Given) => unknown ? Given : never
) => Promise<Module[Name] extends (...given: never) => infer Answer ? Awaited<Answer> : never>

export interface OpenPage<Module> {
  readonly page: Page
  readonly call: Call<Module>
}

/**
 * Opens `pages/NAME` in a browser of its own, beside everything that the studio's window loads by address, and more such pages when
 * asked to: `withPage<typeof import('./pages/NAME')>('NAME', …)`.
 */
export async function withPage<Module>(
  name: string,
  measure: (opened: OpenPage<Module>, openAnother: () => Promise<OpenPage<Module>>) => Promise<readonly Figure[]>,
): Promise<readonly Figure[]> {
  const pages = await allPages()
  const server = createServer(async (request, response) => {
    if (!answerFrom(pages, request, response) && !(await answerServedFile(request.url ?? '/', response)))
      response.writeHead(404).end()
  })
  // With port 0 the system picks a free one, which `open` can read once listening has begun.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const browser = await chromium.launch({ executablePath: requireChromium() })
  const open = async () => {
    const page = await browser.newPage({ viewport: { width: 1600, height: 1000 } })
    await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/${name}.html`)
    return { page, call: callsTo<Module>(page) }
  }
  try {
    // Without `await` here, browser and server would be closed while `measure` is still at work.
    return await measure(await open(), open)
  } finally {
    await browser.close()
    server.close()
  }
}

export function callsTo<Module>(page: Page): Call<Module> {
  // The inner function runs in the page, where nothing from around it exists, so name and
  // arguments are handed over as data.
  const call = (name: string, ...given: readonly unknown[]) =>
    page.evaluate(
      ({ name, given }) =>
        (window as unknown as { benchmark: Record<string, (...given: readonly unknown[]) => unknown> }).benchmark[
          name
        ]!(...given),
      { name, given },
    )
  return call as Call<Module>
}
