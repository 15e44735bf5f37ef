import { useEffect, useReducer } from 'react'
import type { Generation } from 'renderer/bridge'
import { retryNoticeEnd } from 'renderer/rules'

/** For a few seconds after a generation failed, its status says that it is tried again. */
export function useRetryNoticeDue(generation: Generation | null | undefined, active: boolean): boolean {
  const [, renderAgain] = useReducer((count: number) => count + 1, 0)
  const end = retryNoticeEnd(generation, active)
  useEffect(() => {
    const left = (end ?? 0) - Date.now()
    if (left <= 0) return
    const timer = setTimeout(renderAgain, left)
    return () => clearTimeout(timer)
  }, [end])
  return end !== undefined && Date.now() < end
}
