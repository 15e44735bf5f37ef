import { useEffect, useEffectEvent, useRef } from 'react'
import type { Account } from 'renderer/bridge'
import type { Steps } from './useSteps'

/** Takes a person who signs in here to the next step. One who came signed in presses "Get started" instead. */
export function useSignInMovesOn({ signedIn, checked }: Account, { step, complete }: Steps): void {
  const wasSignedOut = useRef(false)
  useEffect(() => {
    if (checked && !signedIn) {
      wasSignedOut.current = true
    } else if (signedIn && wasSignedOut.current && step === 'welcome') {
      wasSignedOut.current = false
      complete(false)
    }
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
  useEffect(() => {
    const known = before.current
    before.current = step === 'agent' ? ready : undefined
    if (step === 'agent' && known && ready.some((id) => !known.includes(id))) finish(false)
  }, [step, ready.join()])
}

/** The second half of a double press finds the next step under the pointer, and is no answer to it. */
export function useWholePresses({ step }: Steps): void {
  const begunAt = useRef(step)
  const hear = useEffectEvent((event: MouseEvent) => {
    if (event.detail < 2) begunAt.current = step
    if (begunAt.current === step) return
    event.preventDefault()
    event.stopPropagation()
  })
  useEffect(() => {
    const listener = (event: MouseEvent) => hear(event)
    window.addEventListener('click', listener, true)
    return () => window.removeEventListener('click', listener, true)
  }, [])
}
