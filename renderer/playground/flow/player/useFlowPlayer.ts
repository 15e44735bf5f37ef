/*
 * Keeps a playback position for a list of steps and moves it on while it is playing and seen. The
 * position is stored with the steps and the replay id it belongs to, so a change of either is
 * noticed during render and answered before anything is returned. Timer ticks and user actions
 * pass through the same reducer.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { PreviewStep } from '../steps/PreviewStep'
import { flowPlayerReducer, type PlayerAction, type PlayerState, tickInterval } from './flowPlayer'

export interface FlowPlayback {
  readonly steps: readonly PreviewStep[]
  readonly state: PlayerState
  readonly step: PreviewStep | undefined
  readonly act: (action: PlayerAction) => void
  /** Stops at a step, or at the last one. */
  readonly stopAt: (index: number) => void
}

const atStart: PlayerState = { index: 0, playing: false }

/** Plays the steps of a replay while somebody looks. Another replay begins anew; other steps of the same one go on in their phase. */
export function useFlowPlayer(
  steps: readonly PreviewStep[],
  replayId: string | undefined,
  isSeen: boolean,
): FlowPlayback {
  const [played, setPlayed] = useState({ steps, replayId, state: atStart })
  let { state } = played
  if (played.replayId !== replayId) state = atStart
  else if (played.steps !== steps && played.steps.length > 0)
    state = flowPlayerReducer(state, { type: 'rebuild', previous: played.steps }, steps)
  // Setting state while rendering makes React render again at once; the stored inputs then equal
  // the arguments, so this runs once per change.
  if (played.replayId !== replayId || played.steps !== steps) setPlayed({ steps, replayId, state })

  const change = (next: (state: PlayerState) => PlayerState) =>
    setPlayed((latest) => ({ ...latest, state: next(latest.state) }))
  const act = (action: PlayerAction) => change((latest) => flowPlayerReducer(latest, action, steps))
  const tick = useEffectEvent(() => act({ type: 'tick' }))
  useEffect(() => {
    if (!state.playing || !isSeen) return
    const timer = setTimeout(() => tick(), tickInterval)
    return () => clearTimeout(timer)
  }, [state, steps, isSeen])

  // With no steps this is 0 instead of -1, and `step` comes out undefined.
  const last = Math.max(0, steps.length - 1)
  return {
    steps,
    state,
    step: steps[Math.min(state.index, last)],
    act,
    stopAt: (index) => change(() => ({ index: Math.min(index, last), playing: false })),
  }
}
