/*
 * Keeps one debounce for the life of a component, so the time of the last call survives its
 * renders.
 */
import { useEffect, useState } from 'react'
import { AcceleratingDebounce, type DebounceOptions } from './AcceleratingDebounce'

/** Puts off a search, say, until the person pauses. */
export function useAcceleratingDebounce(options: DebounceOptions = {}) {
  const [calls] = useState(() => new AcceleratingDebounce())
  // Unmounting takes back a call that is still waiting.
  useEffect(() => calls.clear, [calls])
  return {
    isReady: calls.isReady,
    clear: calls.clear,
    debounce: (callback: () => void) => calls.schedule(callback, options),
  }
}
