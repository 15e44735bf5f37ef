/*
 * Connects a test window with the agent and starts designs in it by creating one and sending its
 * first message.
 */
import type { HostSettings } from '..'
import type { TestWindow } from './TestWindow'
import { openTestWindow } from './testHost'

/** Windows that talk with the agent, for tests. */

export const modelKey = 'claude:sonnet'

export async function begin(window: TestWindow, text: string, designMode?: 'manual') {
  // Without a mode the spread adds nothing, so the payload has no `designMode` key at all.
  const design = await window.invoke('create', { title: text, ...(designMode && { designMode }) })
  const { id, workingTabId: tabId } = design
  await window.invoke('send', { id, tabId, revision: 0, text, modelKey })
  return { id, tabId: tabId! }
}

export async function windowWithAgent(settings?: Partial<HostSettings>): Promise<TestWindow> {
  return connectAgent(await openTestWindow(settings))
}

export async function connectAgent(window: TestWindow): Promise<TestWindow> {
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  // The connection counts as ready once any model is listed, not `modelKey` in particular.
  await window.until(({ providers }) => providers.models.length > 0)
  return window
}
