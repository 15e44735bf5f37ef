/*
 * Times how soon the studio's host is up, then opens the built window in a browser to measure its
 * first paint, its frames at rest and the editor files it requests, and lastly weighs its scripts
 * on disk. Each result is a ratio beside a limit. The browser measures share one running studio
 * but open pages of their own, while the script weighing needs only the folder that the build
 * returns.
 */
import { mkdtemp, readFile, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { Browser } from 'playwright'
import type { Figure } from 'tools/bench'
import { buildStudio } from 'tools/build'
import { endHost, startHost } from 'tools/testing/startHost'
import { median } from './measuring/least'
import { withStudio } from './measuring/withStudio'

const rounds = 5
/** Milliseconds for which a page at rest is looked at. */
const restTime = 4000

/** How soon the studio answers, and how soon its window shows something. */
export default async function measure(): Promise<readonly Figure[]> {
  // Awaited before the build and the browser start, so that neither takes time from the host while
  // it is timed.
  const seconds = await secondsToFirstAnswer()
  const { window } = await buildStudio()
  const figures = await withStudio(async (context, address) => {
    // The browser is handed on instead of the context, since the measures open contexts and pages
    // of their own.
    const browser = context.browser()!
    const paints = { empty: [] as number[], window: [] as number[] }
    // In turn, so that a busy moment meets both.
    for (let round = 0; round < rounds; round++) {
      // The file name is appended directly, so the address has to end with a slash.
      paints.empty.push(await firstPaint(browser, `${address}emptyPage.html`))
      paints.window.push(await firstPaint(browser, address))
    }
    return [
      {
        name: 'First frame of the window, to that of an empty page',
        ratio: median(paints.window) / median(paints.empty),
        limit: 2,
      },
      {
        name: 'Frames a second that the start page draws one second after it has opened',
        ratio: await framesAtRest(browser, address),
        limit: 3,
      },
      {
        name: 'Files of the editor that come with the window',
        ratio: await filesLoadedWithoutDesign(browser, address),
        limit: 0,
      },
    ]
  }, 'emptyPage')
  return [
    { name: 'Seconds until an unchanged studio answers', ratio: seconds, limit: 2 },
    ...figures,
    { name: 'Kilobytes of the scripts that the first view waits for', ratio: await firstScripts(window), limit: 180 },
  ]
}

async function secondsToFirstAnswer(): Promise<number> {
  const data = await mkdtemp(join(tmpdir(), 'brisel-bench-'))
  const once = async () => {
    const start = performance.now()
    const host = await startHost(['--data', data])
    // The clock stops before the host is ended, so shutting down isn't counted.
    const seconds = (performance.now() - start) / 1000
    await endHost(host.process, 'SIGTERM')
    return seconds
  }
  // This start meets an empty data folder and its time is dropped. The second start finds the
  // folder as the first one left it, and only that one counts.
  await once()
  const seconds = await once()
  await rm(data, { recursive: true, force: true })
  return seconds
}

/** What the page names and whatever that imports at once, in kilobytes as they travel. */
async function firstScripts(folder: string): Promise<number> {
  const page = await readFile(join(folder, 'index.html'), 'utf8')
  // Names are kept relative to the build folder, such as `assets/main.js`. The set holds each
  // once, so scripts that import each other can't keep the loop going.
  const files = new Set([...page.matchAll(/"\.\/(assets\/[^"]+\.js)"/g)].map(([, file]) => file!))
  let bytes = 0
  // Files that are added on the way are visited, too.
  for (const file of files) {
    const script = await readFile(join(folder, file), 'utf8')
    bytes += gzipSync(script).length
    // Matches `from "./a.js"` and `import "./a.js"`, but not `import("./a.js")`: the parenthesis
    // keeps scripts that are loaded on demand out of the sum.
    for (const [, imported] of script.matchAll(/(?:\bfrom|\bimport)\s*["']\.\/([^"']+\.js)["']/g))
      files.add(`assets/${imported}`)
  }
  return bytes / 1000
}

/** Milliseconds from the navigation to the first thing drawn, with nothing cached. */
async function firstPaint(browser: Browser, address: string): Promise<number> {
  // A new context starts with an empty cache, so no round gains from the one before.
  const context = await browser.newContext()
  const page = await context.newPage()
  // Goes on as soon as the navigation is committed, without waiting for the load.
  await page.goto(address, { waitUntil: 'commit' })
  const time = await page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // The paint may come before or after this observer is set up. `buffered` also delivers an
        // entry that was recorded earlier, so the promise resolves either way.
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
  // Frames per second over the resting time: 12 frames in 4 seconds give 3.
  return traceEvents.filter(({ name }) => name === 'DrawFrame').length / (restTime / 1000)
}

async function filesLoadedWithoutDesign(browser: Browser, address: string): Promise<number> {
  const page = await browser.newPage()
  const loaded: string[] = []
  // Listens before the navigation, or the first requests would be missed.
  page.on('request', (request) => loaded.push(request.url()))
  await page.goto(address, { waitUntil: 'networkidle' })
  await page.close()
  return loaded.filter((url) => /\/assets\/(core\/|surface-|emoji\/)/.test(url)).length
}
