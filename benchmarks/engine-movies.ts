/*
 * Exports movies in a browser page and compares their time, the frames the window still gets and
 * their memory. Time is set against encoding alone, frames against a window at rest, and memory
 * against a shorter movie. Each export goes through one helper that samples the memory of the
 * browser's renderer processes while it runs.
 */
import { execFileSync } from 'node:child_process'
import type { Figure } from 'tools/bench'
import { type OpenPage, withPage } from './measuring/withPage'
import type { ExportTimes } from './pages/movieExport'

const short = 10
const long = 40

type MovieExport = typeof import('./pages/movieExport')

/** Movies are written as fast as they can be encoded, and nothing else waits for them. */
export default (): Promise<readonly Figure[]> =>
  withPage<MovieExport>('movieExport', async (opened) => {
    const ratios: number[] = []
    // Each round pairs an export with an encoding of the same length, and the least of the three
    // ratios is reported, so one disturbed round doesn't count.
    for (let round = 0; round < 3; round++) {
      const { exported } = await exportMovie(opened, short)
      ratios.push(exported / (await opened.call('encodeAlone', short)))
    }
    const framesAtRest = await opened.call('framesAtRest')
    // The long export starts only when the short one has ended. Run together, each would count the
    // other's memory, as both sample the same processes.
    const [brief, lengthy] = [await exportMovie(opened, short), await exportMovie(opened, long)]
    return [
      {
        name: `A movie of ${short} seconds, to encoding the same frames alone`,
        ratio: Math.min(...ratios),
        limit: 2,
      },
      {
        name: 'Frames of the window at rest, to those during an export',
        ratio: framesAtRest / lengthy.frames,
        limit: 1.2,
      },
      {
        name: `Memory for a movie of ${long} seconds, to one of ${short}`,
        ratio: lengthy.memory / brief.memory,
        limit: 1.1,
      },
    ]
  })

/** With the most memory that the page and its workers had meanwhile. */
async function exportMovie(
  { page, call }: OpenPage<MovieExport>,
  seconds: number,
): Promise<ExportTimes & { readonly memory: number }> {
  // Garbage of an earlier export is collected first, so that it doesn't count towards this one.
  await page.requestGC()
  const browser = await page.context().browser()!.newBrowserCDPSession()
  const { processInfo } = await browser.send('SystemInfo.getProcessInfo')
  // The process ids are read once, before the export, and every sample asks for the same ones.
  const pages = processInfo.filter(({ type }) => type === 'renderer').map(({ id }) => String(id))
  let most = 0
  const timer = setInterval(() => {
    // ps prints one number of kilobytes per process. For 2048 and 1024 the sum is 3072, which
    // makes 3,145,728 bytes.
    const kilobytes = execFileSync('ps', ['-o', 'rss=', '-p', pages.join()], { encoding: 'utf8' }).trim().split(/\s+/)
    most = Math.max(most, 1024 * kilobytes.reduce((sum, value) => sum + Number(value), 0))
  }, 250)
  try {
    // The order matters: the export is awaited while the object is being built, and most is read
    // only afterwards. Placed first, memory would be 0.
    return { ...(await call('exportMovie', seconds)), memory: most }
  } finally {
    clearInterval(timer)
  }
}
