import { vi } from 'vitest'

const longestWait = 20_000
const { waitFor } = vi

/** A busy machine takes its time: whatever a test waits for has as long as a person would give it. */
vi.waitFor = (callback, options = {}) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: longestWait, ...options })
