import type { StreamedOutput } from '../contract'

/** What `fetch` and others reject with when their signal has fired. */
export const isAbortError = (error: unknown): error is Error => error instanceof Error && error.name === 'AbortError'

export const isAsyncIterable = (value: unknown): value is StreamedOutput => {
  if (typeof value !== 'object' || value === null) return false
  const { next, return: end, throw: fail, [Symbol.asyncIterator]: iterate } = value as Partial<StreamedOutput>
  return [next, end, fail, iterate].every((part) => typeof part === 'function')
}
