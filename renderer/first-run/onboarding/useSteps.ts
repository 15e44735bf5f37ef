import { itemAt } from 'basics/lists'
import { useEffect, useRef, useState } from 'react'
import { firstRunEvents, type Step, silentEvents, steps } from './steps'

export interface Steps {
  readonly step: Step
  /** The person has seen this step before, so it comes without an entrance. */
  readonly still: boolean
  /** A request of this step is on its way. */
  readonly busy: boolean
  readonly events: typeof firstRunEvents
  /** Leaves the step forward. */
  readonly complete: (skipped: boolean) => void
  readonly back: () => void
  /** Runs one request at a time; true when it succeeded, nothing when it was dropped because another one still runs. */
  readonly request: (send: () => Promise<unknown> | undefined) => Promise<boolean | undefined>
}

/** The way through the steps and what is counted of it. */
export function useSteps(replay: boolean): Steps {
  const [index, setIndex] = useState(0)
  const step = itemAt(steps, index)
  const [still, setStill] = useState(false)
  const [busy, setBusy] = useState(false)
  const visited = useRef(new Set([0]))
  const running = useRef(false)
  const events = replay ? silentEvents : firstRunEvents

  // biome-ignore lint/correctness/useExhaustiveDependencies: the first run begins once
  useEffect(() => events.viewed('welcome', true), [])

  const enter = (next: number) => {
    const seen = visited.current.has(next)
    visited.current.add(next)
    setStill(seen)
    events.viewed(itemAt(steps, next), !seen)
    setIndex(next)
  }

  return {
    step,
    still,
    busy,
    events,
    complete: (skipped) => {
      events.completed(step, skipped)
      enter(index + 1)
    },
    back: () => enter(index - 1),
    request: async (send) => {
      if (running.current) return undefined
      running.current = true
      setBusy(true)
      try {
        await send()
        return true
      } catch {
        // The window's error line has said why.
        return false
      } finally {
        running.current = false
        setBusy(false)
      }
    },
  }
}
