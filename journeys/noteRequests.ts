import type { Page } from 'playwright'

/** Notes from now on what the window asks of its host. Gives the channels in order, those named only. */
export async function noteRequests(page: Page, ...channels: readonly string[]): Promise<() => Promise<string[]>> {
  await page.evaluate(() => {
    const bridge = window.brisel!
    const { invoke } = bridge
    const asked: string[] = []
    Object.assign(window, { asked })
    bridge.invoke = (channel, payload) => {
      const { operation } = (payload ?? {}) as { readonly operation?: string }
      asked.push(operation ? `${channel} ${operation}` : channel)
      return invoke(channel, payload)
    }
  })
  return async () => {
    const asked = await page.evaluate(() => (window as unknown as { readonly asked: string[] }).asked)
    return asked.filter((channel) => channels.includes(channel))
  }
}
