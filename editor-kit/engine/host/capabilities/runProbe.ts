import { tryOrUndefined } from 'editor-kit/api'
import type { RunClock } from '../clock/RunClock'

export interface ProbeResult {
  readonly supported: boolean
  /** Only for whoever debugs a probe. */
  readonly reason?: string
}

export const supported: ProbeResult = { supported: true }
export const unsupported = (reason: string): ProbeResult => ({ supported: false, reason })

const probeMilliseconds = 3000

/** Gives a probe its time limit and makes sure that whatever it opened is closed, however it ends. It never fails. */
export function runProbe(
  clock: RunClock,
  body: (finishProbe: (result: ProbeResult) => void, addCleanup: (cleanUp: () => void) => void) => unknown,
): Promise<ProbeResult> {
  return new Promise((resolve) => {
    if (clock.stopped) {
      resolve(unsupported('the run has ended'))
      return
    }
    const cleanups: (() => void)[] = []
    let finished = false
    const addCleanup = (cleanUp: () => void) => {
      if (finished) tryOrUndefined(cleanUp)
      else cleanups.push(cleanUp)
    }
    const finishProbe = (result: ProbeResult) => {
      if (finished) return
      finished = true
      cancelDeadline()
      // The outcome doesn't depend on them.
      for (const cleanUp of cleanups) tryOrUndefined(cleanUp)
      resolve(result)
    }
    const cancelDeadline = clock.deadline(probeMilliseconds, () => finishProbe(unsupported('timed out')))
    const fail = (error: unknown) => finishProbe(unsupported(String(error)))
    // A body that throws ends the probe like one that rejects.
    new Promise((run) => run(body(finishProbe, addCleanup))).catch(fail)
  })
}
