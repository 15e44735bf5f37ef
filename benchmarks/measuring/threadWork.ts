import type { Page } from 'playwright'

/** Gives the seconds for which a page's main thread works for a task, or its scripts alone: what else the machine does doesn't count. */
export async function countThreadWork(
  page: Page,
  kind: 'TaskDuration' | 'ScriptDuration' = 'TaskDuration',
): Promise<(task: () => Promise<unknown>) => Promise<number>> {
  const tools = await page.context().newCDPSession(page)
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' })
  const soFar = async () => {
    const { metrics } = await tools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === kind)!.value
  }
  return async (task) => {
    const before = await soFar()
    await task()
    return (await soFar()) - before
  }
}
