import { join } from 'node:path'
import type { Page } from 'playwright'
import { staticFiles } from '../platform/static-files'
import type { Figure } from '../tools/bench'
import { kitStyleSheets } from '../tools/kit-styles/kitStyles'
import { projectRoot } from '../tools/typescript/areas.mjs'
import type { open } from './browser/editorObject'
import { withPage } from './browser/runInPage'

const few = 10
const many = 100

/** How soon an editor is there, and what is left of it when it has gone. */
export default async function measure(): Promise<Figure[]> {
  const files: Record<string, string | Uint8Array> = {}
  for (const file of [...staticFiles, ...kitStyleSheets]) {
    if ('from' in file) files[file.address] = file.from
    else if ('make' in file) files[file.address] = await file.make()
  }
  return withPage(
    join(projectRoot, 'benchmarks/browser/editorObject.ts'),
    async (page) => {
      const { editor, engine } = await page.evaluate<Awaited<ReturnType<typeof open>>>('benchmark.open()')
      await page.evaluate(`benchmark.leave(${few})`)
      const early = await bytesInUse(page)
      await page.evaluate(`benchmark.leave(${many - few})`)
      return [
        {
          name: 'From creating an editor to its first painted page, to its engine alone',
          ratio: editor / engine,
          limit: 1.5,
        },
        {
          name: `Memory in use after ${many} editors, to that after ${few}`,
          ratio: (await bytesInUse(page)) / early,
          limit: 1.1,
        },
      ]
    },
    files,
  )
}

/** Of the page's scripts, with what their buffers hold. */
async function bytesInUse(page: Page): Promise<number> {
  await page.waitForTimeout(1000)
  const session = await page.context().newCDPSession(page)
  // Finalizers free what the first round lets go.
  for (let round = 0; round < 3; round++) await session.send('HeapProfiler.collectGarbage')
  const usage = (await session.send('Runtime.getHeapUsage')) as { usedSize: number; backingStorageSize?: number }
  await session.detach()
  return usage.usedSize + (usage.backingStorageSize ?? 0)
}
