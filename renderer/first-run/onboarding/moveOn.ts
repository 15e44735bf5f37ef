import { useSteadyValue } from 'basics/react'
import { useEffect, useEffectEvent, useRef } from 'react'
import type { Account } from 'renderer/bridge'
import type { Step } from './steps'
import type { Steps } from './useSteps'

/** Takes a person who signs in here to the next step. One who came signed in presses "Get started" instead. */
export function useSignInMovesOn({ signedIn, checked }: Account, { step, complete }: Steps): void {
  const wasSignedOut = useRef(false)
  const moveOn = useEffectEvent(() => {
    if (!wasSignedOut.current || step !== 'welcome') return
    wasSignedOut.current = false
    complete(false)
  })
  useEffect(() => {
    if (signedIn) moveOn()
    else if (checked) wasSignedOut.current = true
  }, [signedIn, checked])
}

type Finish = (skipped: boolean) => void

/** Ends the first run once. When the request for it fails, the person can try again, but it is counted only once. */
export function useFinish({ events, request }: Steps, onFinish: () => Promise<unknown> | undefined): Finish {
  const state = useRef<'open' | 'counted' | 'finished'>('open')
  return async (skipped) => {
    if (state.current === 'finished') return
    if (state.current === 'open') events.finished(skipped)
    state.current = 'finished'
    if (!(await request(onFinish))) state.current = 'counted'
  }
}

/** An agent that gets connected while its step shows is all that was still missing. */
export function useNewAgentFinishes(ready: readonly string[], { step }: Steps, finish: Finish): void {
  const before = useRef<readonly string[]>(undefined)
  const agents = useSteadyValue(ready)
  const finishNow = useEffectEvent(finish)
  useEffect(() => {
    const known = before.current
    before.current = step === 'agent' ? agents : undefined
    if (step === 'agent' && known && agents.some((id) => !known.includes(id))) finishNow(false)
  }, [step, agents])
}

/** The second half of a double press finds the next step under the pointer, or the workspace, and is not meant for it. */
export function useWholePresses({ step }: Steps): void {
  const shown = useRef<Step>(undefined)
  shown.current = step
  useEffect(() => {
    let begunAt = shown.current
    const hear = (event: MouseEvent) => {
      if (event.detail < 2) begunAt = shown.current
      if (!begunAt) window.removeEventListener('click', hear, true)
      if (begunAt === shown.current) return
      event.preventDefault()
      event.stopPropagation()
    }
    window.addEventListener('click', hear, true)
    // The listener goes with the first press on the workspace.
    return () => {
      shown.current = undefined
    }
  }, [])
}
