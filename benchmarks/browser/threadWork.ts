import type { Page } from 'playwright'

/** Answers how many seconds a page's main thread, or its scripts, have worked so far: what else the machine does doesn't count. */
export async function countThreadWork(
  page: Page,
  kind: 'TaskDuration' | 'ScriptDuration' = 'TaskDuration',
): Promise<() => Promise<number>> {
  const tools = await page.context().newCDPSession(page)
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' })
  return async () => {
    const { metrics } = await tools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === kind)!.value
  }
}
