/*
 * Wraps the browser's eye dropper so that a cancel or a failure gives undefined instead of a
 * rejection. While it is open `isActive` is true, and taking the component away aborts it.
 */
import { useCallback, useEffect, useRef, useState } from 'react'

interface Pick {
  readonly sRGBHex: string
}

interface PickOptions {
  readonly signal?: AbortSignal
}

declare global {
  interface Window {
    /** Not every web view has one. */
    readonly EyeDropper?: new () => { open(options?: PickOptions): Promise<Pick> }
  }
}

/**
 * Names of failures that count as a cancel and so leave `error` unset.
 */
const cancelled = ['NotAllowedError', 'AbortError']

/** Picks a colour anywhere on the screen. */
export function useEyeDropper() {
  const [isSupported] = useState(() => window.EyeDropper !== undefined)
  const [isActive, setActive] = useState(false)
  const [error, setError] = useState<Error>()
  const picking = useRef<AbortController>(undefined)
  useEffect(() => () => picking.current?.abort(), [])

  const openEyeDropper = useCallback(async ({ signal }: PickOptions = {}): Promise<Pick | undefined> => {
    if (!window.EyeDropper) {
      setError(new Error('Eye dropper not supported in this browser'))
      return undefined
    }
    const own = (picking.current = new AbortController())
    setError(undefined)
    setActive(true)
    try {
      // A caller's signal takes the place of the own one, and ending the picking is then up to the
      // caller. The `await` is needed for a rejection to reach the `catch` below.
      return await new window.EyeDropper().open({ signal: signal ?? own.signal })
    } catch (failure) {
      if (!cancelled.includes((failure as Error).name)) setError(failure as Error)
      return undefined
    } finally {
      picking.current = undefined
      setActive(false)
    }
  }, [])

  return { openEyeDropper, isSupported, isActive, error }
}
