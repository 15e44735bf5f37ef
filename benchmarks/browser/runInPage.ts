import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { chromium, type Page } from 'playwright'
import { build, type Rolldown } from 'vite'
import { requireChromium } from '../../tools/chromium'
import { projectRoot } from '../../tools/typescript/areas.mjs'
import { windowConfig } from '../../tools/window-config'

/** Nobody listens there: the browser gets its answers here. */
const pageAddress = 'http://localhost/'

/** Builds a module as the window is built, calls its default export in a page, and gives what that answers. */
export const runInPage = <Answer>(entry: string): Promise<Answer> =>
  withPage(entry, (page) => page.evaluate('benchmark()'))

/**
 * Builds a module as the window is built and opens a page in which its default export is called `benchmark`. `files` of the
 * checkout lie beside the page, by their names there.
 */
export async function withPage<Answer>(
  entry: string,
  use: (page: Page) => Promise<Answer>,
  files: Readonly<Record<string, string>> = {},
): Promise<Answer> {
  const outputs = (await build({
    ...windowConfig(),
    publicDir: false,
    define: { 'process.env.NODE_ENV': '"production"' },
    build: { write: false, target: 'es2023', lib: { entry, formats: ['iife'], name: 'benchmark', fileName: 'page' } },
  })) as Rolldown.RolldownOutput[]
  const built = outputs.flatMap(({ output }) => output)
  const textOf = (type: '.js' | '.css') =>
    built
      .filter(({ fileName }) => fileName.endsWith(type))
      .map((file) => (file.type === 'chunk' ? file.code : String(file.source)))
      .join('\n')

  const browser = await chromium.launch({ executablePath: requireChromium() })
  try {
    const page = await browser.newPage({ viewport: { width: 1600, height: 1000 } })
    await page.route(`${pageAddress}**`, async (route) => {
      const name = route.request().url().slice(pageAddress.length)
      const file = files[name]
      if (file) await route.fulfill({ body: await readFile(join(projectRoot, file)) })
      else if (name === '') await route.fulfill({ contentType: 'text/html', body: '<!doctype html>' })
      else await route.abort()
    })
    await page.goto(pageAddress)
    const styles = textOf('.css')
    if (styles) await page.addStyleTag({ content: styles })
    await page.addScriptTag({ content: textOf('.js') })
    return await use(page)
  } finally {
    await browser.close()
  }
}
