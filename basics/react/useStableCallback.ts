import { useCallback, useInsertionEffect, useRef } from 'react'

type Callback = (...args: never[]) => unknown

/**
 * A function that is the same for the component's whole life and calls the latest callback, so that listeners and memoised values
 * can hold it. Without a callback there is no function either.
 */
export function useStableCallback<Given extends Callback | null | undefined>(callback: Given): Given {
  const latest = useRef(callback)
  // Before any layout effect, so that those of children already call the newest one.
  useInsertionEffect(() => {
    latest.current = callback
  })
  const stable = useCallback((...args: never[]) => latest.current?.(...args), [])
  return (callback ? stable : callback) as Given
}
