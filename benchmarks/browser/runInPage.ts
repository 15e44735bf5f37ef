import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'
import { chromium, type Page } from 'playwright'
import { build, type Rolldown } from 'vite'
import { requireChromium } from '../../tools/chromium'
import { projectRoot } from '../../tools/typescript/areas.mjs'
import { windowConfig } from '../../tools/window-config'

const types: Readonly<Record<string, string>> = {
  '': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.wasm': 'application/wasm',
}

/** Builds a module as the window is built, calls its default export in a page, and gives what that answers. */
export const runInPage = <Answer>(entry: string): Promise<Answer> =>
  withPage(entry, (page) => page.evaluate('benchmark()'))

/**
 * Builds a module as the window is built and opens a page in which its default export is called `benchmark`, and more of them when
 * asked to. `files` lie beside the page, by their names there: paths in the checkout, or bytes.
 */
export async function withPage<Answer>(
  entry: string,
  use: (page: Page, openAnother: () => Promise<Page>) => Promise<Answer>,
  files: Readonly<Record<string, string | Uint8Array>> = {},
): Promise<Answer> {
  const { script, styles, workers } = await buildForPage(entry)
  const server = createServer(async ({ url = '/' }, response) => {
    const name = url.slice(1)
    const file = name === '' ? new TextEncoder().encode('<!doctype html>') : (workers[name] ?? files[name])
    if (!file) response.statusCode = 404
    response.setHeader('Content-Type', types[extname(name)] ?? 'application/octet-stream')
    response.end(typeof file === 'string' ? await readFile(join(projectRoot, file)) : file)
  })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const browser = await chromium.launch({ executablePath: requireChromium() })
  const open = async () => {
    const page = await browser.newPage({ viewport: { width: 1600, height: 1000 } })
    await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`)
    if (styles) await page.addStyleTag({ content: styles })
    await page.addScriptTag({ content: script })
    return page
  }
  try {
    return await use(await open(), open)
  } finally {
    await browser.close()
    server.close()
  }
}

interface BuiltPage {
  readonly script: string
  readonly styles: string
  /** By their addresses below the page. */
  readonly workers: Readonly<Record<string, Uint8Array>>
}

/** A module with all that it imports, as the window is built. A page that runs the script has its default export as `benchmark`. */
export async function buildForPage(entry: string): Promise<BuiltPage> {
  const outputs = (await build({
    ...windowConfig(),
    publicDir: false,
    // The figures are what counts.
    logLevel: 'error',
    // The script is no module, so it lies where the page does.
    define: { 'process.env.NODE_ENV': '"production"', 'import.meta.url': 'document.baseURI' },
    build: { write: false, target: 'es2023', lib: { entry, formats: ['iife'], name: 'benchmark', fileName: 'page' } },
  })) as Rolldown.RolldownOutput[]
  const built = outputs.flatMap(({ output }) => output)
  const script = built.map((file) => (file.type === 'chunk' ? file.code : '')).join('\n')
  const assets = built.filter((file) => file.type === 'asset')
  const styles = assets.filter(({ fileName }) => fileName.endsWith('.css')).map(({ source }) => String(source))
  const workers = assets.filter(({ fileName }) => fileName.endsWith('.js'))
  return {
    script,
    styles: styles.join('\n'),
    workers: Object.fromEntries(workers.map(({ fileName, source }) => [fileName, Buffer.from(source)])),
  }
}
