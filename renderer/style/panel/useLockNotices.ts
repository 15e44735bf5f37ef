import { useLayoutEffect, useRef } from 'react'
import { useFlag } from './useFlag'

const arrivalTime = 400
const waitNoteTime = 2000

/** What a person sees of the agent's work on the style: a note when they press too early, and the sheet's arrival when it is done. */
export function useLockNotices(isLocked: boolean) {
  const [isWaitNoted, noteWait, forgetWait] = useFlag(waitNoteTime)
  const [isArriving, arrive] = useFlag(arrivalTime)
  const wasLocked = useRef(isLocked)
  useLayoutEffect(() => {
    const isReleased = wasLocked.current && !isLocked
    wasLocked.current = isLocked
    if (!isReleased) return
    forgetWait()
    arrive()
  }, [isLocked, forgetWait, arrive])
  return { isWaitNoted, noteWait, isArriving }
}
