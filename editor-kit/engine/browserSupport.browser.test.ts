/*
 * Checks the support questions in a real browser by breaking one global at a time: first each must
 * pass untouched, then fail for the expected reason.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { assertWebCodecs, supportsBrowser, supportsVideoDecode } from './browserSupport'

afterEach(() => vi.restoreAllMocks())

test('a web view without Lab colours, or without WebAssembly, can not run the engine', () => {
  expect(supportsBrowser()).toBe(true)
  const supports = vi.spyOn(CSS, 'supports').mockImplementation((declaration) => !declaration.startsWith('color'))
  expect(supportsBrowser()).toBe(false)
  // Restored here so that the next failure can only come from WebAssembly.
  supports.mockRestore()
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(WebAssembly, 'Module').mockImplementation(() => {
    throw new WebAssembly.CompileError('forbidden by the policy')
  })
  // The call has to come first in the array, since it produces the logged error that is counted
  // after it.
  expect([supportsBrowser(), log.mock.calls.length]).toEqual([false, 1])
})

test('missing codecs are named', () => {
  expect(supportsVideoDecode()).toBe(true)
  const { VideoEncoder, AudioEncoder } = window
  // Deleted rather than set to undefined, because the check uses the "in" operator.
  Reflect.deleteProperty(window, 'VideoEncoder')
  Reflect.deleteProperty(window, 'AudioEncoder')
  try {
    const missing = 'Missing VideoEncoder in the window global\nMissing AudioEncoder in the window global'
    expect(assertWebCodecs).toThrow(missing)
    expect(supportsVideoDecode()).toBe(false)
  } finally {
    Object.assign(window, { VideoEncoder, AudioEncoder })
  }
})
