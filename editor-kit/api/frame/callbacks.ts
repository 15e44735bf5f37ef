import type { PersistenceCallback } from 'editor-kit/module'

const logError = (error: unknown): void => console.error(error)

/** What the callback throws goes to the handler and no further. */
export function guardCallback<Given extends unknown[]>(
  callback: (...given: Given) => void,
  onError: (error: unknown) => void = logError,
): (...given: Given) => void {
  return (...given) => {
    try {
      callback(...given)
    } catch (error) {
      onError(error)
    }
  }
}

export const guardProgressCallback = <Given extends unknown[]>(
  callback: ((...given: Given) => void) | null | undefined,
): ((...given: Given) => void) | undefined => (callback ? guardCallback(callback) : undefined)

/** Stores a resource that may not be saved under its present address, and answers the address to write instead. */
export type PersistResource = (uri: string, contentHash: string) => string | Promise<string>

export function adaptPersistenceCallback(persist: PersistResource): PersistenceCallback {
  return async (uri, contentHash, done) => {
    let persistedUri: string
    try {
      persistedUri = await persist(uri, contentHash)
    } catch (error) {
      return done(uri, undefined, failureText(error))
    }
    done(uri, persistedUri, undefined)
  }
}

function failureText(error: unknown): string {
  try {
    const { message } = Object(error) as { message?: unknown }
    return typeof message === 'string' && message ? message : String(error)
  } catch {
    return 'the callback failed'
  }
}
