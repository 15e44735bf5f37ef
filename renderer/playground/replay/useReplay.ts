import { messageOf } from 'basics/words'
import { type SetupId, setupFacts, setupIdOf } from 'configurations'
import { useEffect, useEffectEvent, useState } from 'react'
import { type FlowReplay, invoke } from 'renderer/bridge'

/** A design whose run was recorded. */
interface ReplayEntry {
  readonly id: string
  readonly setup: SetupId | undefined
}

export interface LoadedReplay extends Omit<FlowReplay, 'setup'> {
  readonly setup: SetupId | undefined
}

/** Records may give a setup by its letter. One that the catalogue lacks is looked up in vain where it is needed. */
const namedSetup = (setup: string | null | undefined): SetupId | undefined =>
  setup ? (setupIdOf(setup) ?? (setup as SetupId)) : undefined

export const isVideoSetup = (setup: SetupId | undefined): boolean => !!setup && setupFacts[setup]?.kind === 'film'

/** Asked for again when an agent has begun or ended: what it has built can be replayed. Without an answer there is nothing new. */
export function useReplayEntries(runningJobs: string): readonly ReplayEntry[] {
  const [entries, setEntries] = useState<readonly ReplayEntry[]>([])
  useEffect(() => {
    let isCurrent = true
    invoke('flowReplays').then(
      (found) => isCurrent && setEntries(found.map(({ id, setup }) => ({ id, setup: namedSetup(setup) }))),
      () => {},
    )
    return () => {
      isCurrent = false
    }
  }, [runningJobs])
  return entries
}

interface Loading {
  readonly id?: string
  readonly replay?: LoadedReplay
  readonly failure?: string
}

/** The recorded run of a design, or why there is none. Another version reads it anew: an agent may still be adding to it. */
export function useReplay(
  id: string | undefined,
  version: number,
  onFailure: (message: string) => void,
): Omit<Loading, 'id'> {
  const [loading, setLoading] = useState<Loading>({})
  const fail = useEffectEvent((message: string) => {
    setLoading({ id, failure: message })
    onFailure(message)
  })
  useEffect(() => {
    setLoading((loaded) => (loaded.id === id ? loaded : {}))
    if (!id) return
    let isCurrent = true
    invoke('flowReplay', { id }).then(
      (replay) => isCurrent && setLoading({ id, replay: { ...replay, setup: namedSetup(replay.setup) } }),
      (error) => isCurrent && fail(messageOf(error)),
    )
    return () => {
      isCurrent = false
    }
  }, [id, version])
  return loading.id === id ? loading : {}
}
