import { useStableCallback } from 'basics/react'
import type { EventSource } from 'editor-kit/engine'
import { useLayoutEffect, useState } from 'react'
import { DismissTimer } from './DismissTimer'

/** Calls the action once the delay has passed, not counting the time in which it is paused. Each `retold` begins anew. */
export function useDismissTimer(
  action: (() => void) | undefined,
  delay: number | undefined,
  retold?: EventSource,
): Pick<DismissTimer, 'pause' | 'resume'> {
  const run = useStableCallback(() => action?.())
  const [timer] = useState(() => new DismissTimer(run))
  const hasAction = Boolean(action)
  useLayoutEffect(() => {
    const begin = () => timer.restart(hasAction ? delay : undefined)
    begin()
    const stopListening = retold?.(begin)
    return () => {
      stopListening?.()
      timer.stop()
    }
  }, [timer, delay, hasAction, retold])
  return timer
}
