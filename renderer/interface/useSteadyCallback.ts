import { useCallback, useLayoutEffect, useRef } from 'react'

/**
 * A function that stays the same while what it does follows the latest render, so that rows which got it need not be drawn
 * again. For what a person does, not for use while rendering.
 */
export function useSteadyCallback<Arguments extends unknown[], Answer>(
  callback: (...args: Arguments) => Answer,
): (...args: Arguments) => Answer {
  const latest = useRef(callback)
  useLayoutEffect(() => {
    latest.current = callback
  })
  return useCallback((...args) => latest.current(...args), [])
}
