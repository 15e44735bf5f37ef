import { useLayoutEffect, useState } from 'react'
import { useStableCallback } from '../react/useStableCallback'
import { DismissTimer } from './DismissTimer'

/** Calls the action once the delay has passed, not counting the time in which it is paused. Another `times` begins anew. */
export function useDismissTimer(
  action: (() => void) | undefined,
  delay: number | undefined,
  times?: number,
): Pick<DismissTimer, 'pause' | 'resume'> {
  const run = useStableCallback(() => action?.())
  const [timer] = useState(() => new DismissTimer(run))
  const hasAction = Boolean(action)
  useLayoutEffect(() => {
    timer.restart(hasAction ? delay : undefined)
    return () => timer.stop()
  }, [timer, delay, hasAction, times])
  return timer
}
