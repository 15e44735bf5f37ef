import { execFileSync } from 'node:child_process'
import { join } from 'node:path'
import type { Page } from 'playwright'
import { staticFiles } from '../platform/static-files'
import type { Figure } from '../tools/bench'
import { bundleScript } from '../tools/bundle-script'
import { projectRoot } from '../tools/typescript/areas.mjs'
import type { ExportTimes } from './browser/movieExport'
import { withPage } from './browser/runInPage'

const short = 10
const long = 40

/** Movies are written as fast as they can be encoded, and nothing else waits for them. */
export default async function measure(): Promise<Figure[]> {
  const files = await Promise.all(
    staticFiles.map(async (file) => {
      if ('from' in file) return [file.address, file.from] as const
      return [
        file.address,
        'make' in file ? await file.make() : await bundleScript(file.bundle, file.isModule),
      ] as const
    }),
  )
  return withPage(
    join(projectRoot, 'benchmarks/browser/movieExport.ts'),
    async (page) => {
      const ratios: number[] = []
      for (let round = 0; round < 3; round++) {
        const { exported } = await exportMovie(page, short)
        ratios.push(exported / (await page.evaluate<number>(`benchmark.encodeAlone(${short})`)))
      }
      const [brief, lengthy] = [await exportMovie(page, short), await exportMovie(page, long)]
      return [
        {
          name: `A movie of ${short} seconds, to encoding the same frames alone`,
          ratio: Math.min(...ratios),
          limit: 2,
        },
        { name: 'Frames of the window at rest, to those during an export', ratio: lengthy.window, limit: 1.2 },
        {
          name: `Memory for a movie of ${long} seconds, to one of ${short}`,
          ratio: lengthy.memory / brief.memory,
          limit: 1.1,
        },
      ]
    },
    Object.fromEntries(files),
  )
}

/** With the most memory that the page and its workers had meanwhile. */
async function exportMovie(page: Page, seconds: number): Promise<ExportTimes & { readonly memory: number }> {
  await page.requestGC()
  const browser = await page.context().browser()!.newBrowserCDPSession()
  const { processInfo } = await browser.send('SystemInfo.getProcessInfo')
  const pages = processInfo.filter(({ type }) => type === 'renderer').map(({ id }) => String(id))
  let most = 0
  const timer = setInterval(() => {
    const kilobytes = execFileSync('ps', ['-o', 'rss=', '-p', pages.join()], { encoding: 'utf8' }).trim().split(/\s+/)
    most = Math.max(most, 1024 * kilobytes.reduce((sum, value) => sum + Number(value), 0))
  }, 250)
  try {
    const times = await page.evaluate<ExportTimes>(`benchmark.exportMovie(${seconds})`)
    return { ...times, memory: most }
  } finally {
    clearInterval(timer)
  }
}
