/*
 * Checks how loading fails: which error comes out, what was fetched before it and whether a
 * started engine is deleted. The first test replaces the engine module with a fake that records
 * what it is given, while the second starts a real engine and lets its role be refused.
 */
import { EditorAPI } from 'editor-kit/api'
import type { ModuleOptions, NativeEngine, Role } from 'editor-kit/module'
import { afterEach, expect, test, vi } from 'vitest'
import { normalizeEngineConfig } from '../configuration/normalizeEngineConfig'
import * as behind from '../engineModule'
import { loadEngine } from './loadEngine'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('in the desktop shell the page fetches the data package, and the module takes it in its own size only', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const config = normalizeEngineConfig({ baseURL: 'https://host.test/assets' })
  const packageName = expect.stringMatching(/^https:\/\/host\.test\/assets\/core\/.*\.data$/)
  const fetch = vi.fn(async () => new Response(new Uint8Array(4)))
  vi.stubGlobal('fetch', fetch)
  const asked: unknown[] = []
  // The fake asks for an unknown name, then for the right name and size, then for a wrong size.
  // Outside the shell there is no function to call, so it reaches its own error.
  vi.spyOn(behind, 'engineModule').mockResolvedValue(async ({ locateFile, getPreloadedPackage }: ModuleOptions) => {
    const name = locateFile('trelvo.data', '')
    asked.push(getPreloadedPackage?.('other.data', 4), getPreloadedPackage?.(name, 4)?.byteLength)
    getPreloadedPackage?.(name, 5)
    throw new Error('The module fetches for itself.')
  })
  const failure = () => loadEngine(undefined, config).catch(({ originalError }) => originalError.message)

  expect(await failure()).toBe('The module fetches for itself.')
  expect(fetch).not.toHaveBeenCalled()

  // The shell is detected anew at each load, so changing the user agent between two loads is
  // enough.
  vi.stubGlobal('navigator', { userAgent: 'Mozilla/5.0 Brisel/1.0' })
  expect(await failure()).toMatch(/^Attempt to get preloaded package of unknown name or size: https:.*\.data 5$/)
  expect(fetch.mock.calls).toEqual([[packageName, { credentials: 'same-origin' }]])
  // The first two entries come from the load outside the shell; in the shell the unknown name
  // gives undefined and the right one its 4 bytes.
  expect(asked).toEqual([undefined, undefined, undefined, 4])

  fetch.mockResolvedValue(new Response(null, { status: 404, statusText: 'Not Found' }))
  expect(await failure()).toBe('HTTP 404: Not Found for data file')
})

test('an engine that refuses its first settings is ended', async () => {
  const setRole = vi.spyOn(EditorAPI.prototype, 'setRole')
  const config = normalizeEngineConfig({ baseURL: behind.scriptAssets, role: 'Nobody' as Role })
  await expect(loadEngine(undefined, config)).rejects.toThrow('There is no role "Nobody".')
  // A failed load returns no engine, so the test finds it through the editor on which setRole was
  // called.
  const [editor] = setRole.mock.contexts as [EditorAPI]
  const engine = Reflect.get(editor, 'engine') as NativeEngine
  expect(engine.isDeleted()).toBe(true)
})
