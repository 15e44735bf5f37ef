import type { Page } from 'playwright'
import type { Figure } from 'tools/bench'
import { withPage } from './measuring/withPage'

const few = 10
const many = 40

/** How soon an editor is there, and what is left of it when it has gone. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/editorObject')>('editorObject', async ({ page, call }) => {
    const { editor, engine } = await call('timeOpening')
    await call('leave', few)
    const early = await bytesInUse(page)
    await call('leave', many - few)
    return [
      {
        name: 'From creating an editor to its first painted page, to its engine alone',
        ratio: editor / engine,
        limit: 1.5,
      },
      {
        name: `Memory in use after ${many} editors, to that after ${few}`,
        ratio: (await bytesInUse(page)) / early,
        limit: 1.03,
      },
    ]
  })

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
