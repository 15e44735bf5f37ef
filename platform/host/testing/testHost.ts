/*
 * Starts a host inside the test's own process, on empty pages and a temporary folder unless told
 * otherwise, and opens windows on it. Folder and host are cleared away when the test finishes, so
 * callers needn't do it.
 */
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { onTestFinished } from 'vitest'
import { type HostSettings, type RunningHost, startHost } from '..'
import { TestWindow } from './TestWindow'

export async function testFolder(): Promise<string> {
  const folder = await mkdtemp(join(tmpdir(), 'brisel-host-'))
  onTestFinished(() => rm(folder, { recursive: true, force: true }))
  return folder
}

export const emptyPages: HostSettings['pages'] = {
  page: async (path) => (path === '/' ? '<!doctype html><script src="window.js"></script>' : undefined),
  file: async () => false,
  startUpScript: async () => '',
}

/** A host of the test's own, with an agent that doesn't wait. */
export async function startTestHost(settings: Partial<HostSettings> = {}): Promise<RunningHost> {
  // A folder is made only if none is given. It is passed again after the spread, so an explicit
  // undefined in the settings can't displace it.
  const dataFolder = settings.dataFolder ?? (await testFolder())
  const host = await startHost({
    port: 0,
    speed: 0,
    profile: 'new',
    pages: emptyPages,
    ...settings,
    dataFolder,
  })
  onTestFinished(() => host.close())
  return host
}

export async function openTestWindow(settings?: Partial<HostSettings>): Promise<TestWindow> {
  const host = await startTestHost(settings)
  const window = await TestWindow.open(host)
  // Awaited so that the window has heard from the host before a test uses it.
  await window.invoke('snapshot')
  return window
}
