/*
 * Checks when an import shows its loading dialog and how it ends, with a made-up engine whose
 * `load` each test supplies. Fake timers let the delay before the dialog pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { importSceneFromFile } from './importSceneFromFile'

const dialog = { updateProgress: vi.fn(), showError: vi.fn(), close: vi.fn() }
const showLoadingDialog = vi.fn((_options: { readonly onAbort: () => void }) => dialog)

type Load = (address: string, options: { readonly abortSignal: AbortSignal }) => Promise<void>

function importWith(load: Load): Promise<void> {
  const utils = { loadFile: async () => new File(['scene'], 'a.scene'), showLoadingDialog }
  const editor = { getSetting: () => false }
  return importSceneFromFile({ engine: { editor, scene: { load } }, utils } as never, '.scene')
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  // Forgets the calls but keeps the implementation, so `showLoadingDialog` still returns `dialog`
  // in the next test.
  vi.clearAllMocks()
})

test('a quick import shows nothing, and a failed one always its reason', async () => {
  await importWith(async () => {})
  expect(showLoadingDialog).not.toHaveBeenCalled()
  // This fails before the delay is over, so the dialog opens just for the error.
  await expect(importWith(() => Promise.reject(new Error('damaged')))).rejects.toThrow('damaged')
  expect(dialog.showError).toHaveBeenCalledOnce()
})

test('a person who gives an import up ends the reading, and is told of no failure', async () => {
  const ended = importWith(
    (_, { abortSignal }) =>
      new Promise((_, reject) => abortSignal.addEventListener('abort', () => reject(abortSignal.reason))),
  )
  // Attached before the clock moves, so that the rejection has a handler when it comes.
  const outcome = expect(ended).rejects.toThrow(/abort/i)
  // Reaches the delay of 300 ms, after which the dialog exists and can be aborted.
  await vi.advanceTimersByTimeAsync(300)
  showLoadingDialog.mock.lastCall![0].onAbort()
  await outcome
  expect([dialog.close.mock.calls.length, dialog.showError.mock.calls.length]).toEqual([1, 0])
})
