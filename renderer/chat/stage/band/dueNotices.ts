/** Notices of the stage that come or go by the clock. */
import { useEffect, useState } from 'react'
import type { Generation, Time } from 'renderer/bridge'
import { retryNoticeEnd } from 'renderer/rules'
import { planningDueAt } from './stageStatus'

/** Whether the agent can be taken to plan the layout now. */
export function usePlanningDue(generation: Generation | null | undefined, active: boolean): boolean {
  const due = planningDueAt(generation, active)
  const isAhead = useIsAhead(due)
  return due !== undefined && !isAhead
}

/** Whether to say that a failed generation is being tried again. */
export const useRetryNoticeDue = (generation: Generation | null | undefined, active: boolean): boolean =>
  useIsAhead(retryNoticeEnd(generation, active))

/** Whether a time still lies ahead. The caller renders again once it has come. */
function useIsAhead(time: Time | undefined): boolean {
  const [reached, setReached] = useState<Time>()
  const isAhead = time !== undefined && time !== reached && Date.now() < time
  useEffect(() => {
    if (!isAhead) return
    const timer = setTimeout(() => setReached(time), time - Date.now())
    return () => clearTimeout(timer)
  }, [isAhead, time])
  return isAhead
}
