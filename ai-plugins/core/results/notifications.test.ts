/*
 * Checks that a failure still reaches the person when the provider's own notification throws.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { afterEach, expect, test, vi } from 'vitest'
import type { GenerationProvider } from '../contract'
import { handleGenerationError } from './handleGenerationError'

afterEach(() => vi.restoreAllMocks())

test('a failure is told also where the provider fails to say how', () => {
  // Muted because both the failure and the broken declaration are logged.
  vi.spyOn(console, 'error').mockReturnValue()
  const showNotification = vi.fn()
  const trelvo = { ui: { showNotification } } as unknown as EditorObject
  const message = () => {
    throw new Error('No words')
  }
  // `show` must be true, or `message` would never be called. It throws before the notice goes out,
  // so only the fallback is counted.
  const provider = { output: { notification: { error: { show: true, message } } } } as unknown as GenerationProvider
  handleGenerationError(new Error('No more credits'), { trelvo, provider })
  expect(showNotification).toHaveBeenCalledExactlyOnceWith({ type: 'error', message: 'No more credits' })
})
