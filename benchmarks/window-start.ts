import { spawn } from 'node:child_process'
import { cp, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { gzipSync } from 'node:zlib'
import { type Browser, chromium } from 'playwright'
import type { Figure } from '../tools/bench'
import { buildStudio } from '../tools/build'
import { requireChromium } from '../tools/chromium'
import { projectRoot } from '../tools/typescript/areas.mjs'
import { windowConfig } from '../tools/window-config'

const rounds = 9
/** Milliseconds for which a page at rest is looked at. */
const restTime = 4000

/** How soon the studio answers, and how soon its window shows something. */
export default async function measure(): Promise<Figure[]> {
  const built = await buildStudio()
  const folder = await mkdtemp(join(tmpdir(), 'brisel-bench-'))
  const browser = await chromium.launch({ executablePath: requireChromium() })
  try {
    const seconds = await secondsToFirstAnswer(folder)
    await cp(built.window, join(folder, 'window'), { recursive: true })
    await addEmptyPage(join(folder, 'window'))
    const { builtPages, settingsFrom, startHost } = (await import(
      pathToFileURL(built.host).href
    )) as typeof import('platform/host')
    const host = await startHost({
      ...settingsFrom({}, join(folder, 'data')),
      pages: builtPages(join(folder, 'window'), built.startUpScript),
    })
    const paints = { empty: [] as number[], window: [] as number[] }
    // In turn, so that a busy moment meets both.
    for (let round = 0; round < rounds; round++) {
      paints.empty.push(await firstPaint(browser, `${host.address}empty.html`))
      paints.window.push(await firstPaint(browser, host.address))
    }
    const engineFiles = await filesLoadedWithoutDesign(browser, host.address)
    const restless = await framesAtRest(browser, host.address)
    await host.close()
    return [
      { name: 'Seconds until an unchanged studio answers', ratio: seconds, limit: 2 },
      {
        name: 'First frame of the window, to that of an empty page',
        ratio: median(paints.window) / median(paints.empty),
        limit: 2,
      },
      { name: 'Frames a second that the start page draws one second after it has opened', ratio: restless, limit: 3 },
      { name: 'Files of the editor that come with the window', ratio: engineFiles, limit: 0 },
      {
        name: 'Kilobytes of the scripts that the first view waits for',
        ratio: await firstScripts(built.window),
        limit: 180,
      },
    ]
  } finally {
    await browser.close()
    await rm(folder, { recursive: true, force: true })
  }
}

async function secondsToFirstAnswer(folder: string): Promise<number> {
  const args = ['tools/run.mjs', 'start', '--no-open', '--data', join(folder, 'started')]
  const once = async () => {
    const start = performance.now()
    const child = spawn(process.execPath, args, { cwd: projectRoot, stdio: ['ignore', 'pipe', 'inherit'] })
    for await (const line of child.stdout) {
      const address = /^http:\S+$/m.exec(String(line))?.[0]
      if (address) break
    }
    const seconds = (performance.now() - start) / 1000
    child.kill()
    await new Promise((resolve) => child.once('exit', resolve))
    return seconds
  }
  await once()
  return once()
}

async function addEmptyPage(folder: string): Promise<void> {
  const { build } = await import('vite')
  const config = windowConfig()
  await build({
    ...config,
    publicDir: false,
    plugins: [],
    define: { 'process.env.NODE_ENV': '"production"' },
    build: {
      ...config.build,
      outDir: folder,
      emptyOutDir: false,
      lib: { entry: join(projectRoot, 'benchmarks', 'browser', 'emptyPage.tsx'), formats: ['es'], fileName: 'empty' },
    },
  })
  const page = await readFile(join(folder, 'index.html'), 'utf8')
  const ownFiles = /<(?:script|link)[^>]*(?:src|href)="\.\/assets[^>]*>(?:<\/script>)?/g
  const empty = page.replace(ownFiles, '').replace('</head>', '<script type="module" src="./empty.js"></script></head>')
  await writeFile(join(folder, 'empty.html'), empty)
}

/** What the page names and whatever that imports at once, in kilobytes as they travel. */
async function firstScripts(folder: string): Promise<number> {
  const page = await readFile(join(folder, 'index.html'), 'utf8')
  const files = new Set([...page.matchAll(/"\.\/(assets\/[^"]+\.js)"/g)].map(([, file]) => file))
  let bytes = 0
  // Files that are added on the way are visited, too.
  for (const file of files) {
    const script = await readFile(join(folder, file), 'utf8')
    bytes += gzipSync(script).length
    for (const [, imported] of script.matchAll(/(?:\bfrom|\bimport)\s*["']\.\/([^"']+\.js)["']/g))
      files.add(`assets/${imported}`)
  }
  return bytes / 1000
}

/** Milliseconds from the navigation to the first thing drawn, with nothing cached. */
async function firstPaint(browser: Browser, address: string): Promise<number> {
  const context = await browser.newContext()
  const page = await context.newPage()
  await page.goto(address, { waitUntil: 'commit' })
  const time = await page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        new PerformanceObserver((list) => {
          for (const { name, startTime } of list.getEntries()) if (name === 'first-contentful-paint') resolve(startTime)
        }).observe({ type: 'paint', buffered: true })
      }),
  )
  await context.close()
  return time
}

/** With a brief in its field, so that no examples are typed there. What is left is the cursor. */
async function framesAtRest(browser: Browser, address: string): Promise<number> {
  const page = await browser.newPage()
  await page.goto(address)
  await page.getByLabel('Design brief').fill('A poster')
  await page.waitForTimeout(1000)
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline.frame'] })
  await page.waitForTimeout(restTime)
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: { name: string }[] }
  await page.close()
  return traceEvents.filter(({ name }) => name === 'DrawFrame').length / (restTime / 1000)
}

async function filesLoadedWithoutDesign(browser: Browser, address: string): Promise<number> {
  const page = await browser.newPage()
  const loaded: string[] = []
  page.on('request', (request) => loaded.push(request.url()))
  await page.goto(address, { waitUntil: 'networkidle' })
  await page.close()
  return loaded.filter((url) => /\/assets\/(core\/|surface-|emoji\/)/.test(url)).length
}

const median = (values: readonly number[]) => [...values].sort((a, b) => a - b)[values.length >> 1]
